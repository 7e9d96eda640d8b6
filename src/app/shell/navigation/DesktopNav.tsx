import * as styles from './DesktopNav.css';
import { HomeLogo } from './HomeLogo';
import { NavLink } from './NavLink';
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
          {items.map(({ path, title, active }) => (
            <NavLink
              key={path}
              to={path}
              className={active ? `active ${styles.item}` : styles.item}
              onClick={({ currentTarget }) => currentTarget.blur()}
            >
              {title}
            </NavLink>
          ))}
        </div>
        <ViewHeadIcons />
      </div>
    </nav>
  );
}
