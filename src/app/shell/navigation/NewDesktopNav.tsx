/*
 * Lays out the newer wide menu: logo and home link, search, bell and profile. It takes only two
 * entries from the shared list of useNavItems and finds them by their path. An entry that is not
 * in the list leaves its place empty.
 */
import { useSelector } from 'react-redux';
import { routeUrls } from '@/core/router/routes';
import { Avatar } from '@/design/feedback/Avatar';
import { UserIcon } from '@/design/icons/icons';
import { NavNotificationBell } from '@/messaging/notifications/NavNotificationBell';
import { userSelectors } from '@/session/user/selectors';
import * as styles from './DesktopNav.css';
import { DesktopNavItem } from './DesktopNavItem';
import { HomeLogo } from './HomeLogo';
import { NavLink } from './NavLink';
import { SearchBox } from './SearchBox';
import { useNavItems } from './useNavItems';

/**
 * The learner's name labels both the link and the picture. The plain user icon is passed along
 * only when there is no name.
 */
function ProfileLink({ path }: { path: string }) {
  const avatarUrl = useSelector(userSelectors.getAvatarUrl);
  const name = userSelectors.getUserFriendlyName(useSelector(userSelectors.getUser));
  return (
    <NavLink to={path} className={styles.profile} aria-label={name}>
      <Avatar size="md" src={avatarUrl} alt={name}>
        {!name && <UserIcon size="md" color="textMuted" />}
      </Avatar>
    </NavLink>
  );
}

/** On wide windows: the search has a place of its own, and the profile leads to the rest. */
export function NewDesktopNav() {
  const items = useNavItems();
  // The items are recognised by comparing URLs, so useNavItems has to build its paths in the same
  // form as routeUrls does.
  const home = items.find(({ path }) => path === routeUrls.home.create({}));
  const profile = items.find(({ path }) => path === routeUrls.profile.create({}));
  // The logo stands inside the check for home, so without a home item it is missing too.
  return (
    <nav className={styles.bar} data-testid="app-desktop-nav">
      <div className={styles.content}>
        {home && (
          <div className={styles.items}>
            <HomeLogo />
            <DesktopNavItem {...home} />
          </div>
        )}
        <SearchBox />
        <NavNotificationBell />
        {profile && <ProfileLink path={profile.path} />}
      </div>
    </nav>
  );
}
