/*
 * Lays out the older wide menu: the logo, a link for each item of useNavItems, then the bell and
 * the icons of the current view. The items' paths serve as keys, so no two items may share one.
 */
import { NavNotificationBell } from '@/messaging/notifications/NavNotificationBell';
import * as styles from './DesktopNav.css';
import { DesktopNavItem } from './DesktopNavItem';
import { HomeLogo } from './HomeLogo';
import { useNavItems } from './useNavItems';
import { ViewHeadIcons } from './ViewHeadIcons';

/** On wide windows: every destination by name. */
export function DesktopNav() {
  const items = useNavItems();
  return (
    <nav className={styles.bar} data-testid="app-nav">
      <div className={styles.content} data-testid="desktop-nav-content">
        <HomeLogo />
        <div className={styles.items}>
          {items.map((item) => (
            <DesktopNavItem key={item.path} {...item} />
          ))}
        </div>
        <NavNotificationBell />
        <ViewHeadIcons />
      </div>
    </nav>
  );
}
