/*
 * Shows the menu items as a row of icons and highlights the one that the current screen belongs
 * to. The route and the store's state go through findItem, which climbs from screen to parent
 * until it meets a path of the menu.
 */
import { useSelector } from 'react-redux';
import { keyboard } from '@/core/device/keyboard';
import { useMainRoute } from '@/core/router/hooks';
import { createUrl, type RouteMatch, routeUrls } from '@/core/router/routes';
import type { RootState } from '@/core/store/state';
import { findParentRoute } from '../../routes/parents';
import * as styles from './BottomNavBar.css';
import { NavLink } from './NavLink';
import { useNavItems } from './useNavItems';

/** The menu's item that a screen belongs to. Courses and the like belong to the home screen. */
function findItem(paths: string[], match: RouteMatch | undefined, state: RootState): string {
  if (!match) return routeUrls.home.create({});
  // Menu paths are compared without a query: '/a?b=1' has to match '/a'.
  const path = createUrl(match).replace(/\?.*/, '');
  // The climb ends at a path of the menu or when no parent is left, which gives home. A loop among
  // the parents would never end.
  return paths.includes(path) ? path : findItem(paths, findParentRoute(match, state), state);
}

/** On phones, in reach of the thumb. It makes room for the keyboard. */
export function BottomNavBar() {
  const items = useNavItems();
  const isTyping = keyboard.useKeyboardHeight() > 0;
  const match = useMainRoute();
  const paths = items.map(({ path }) => path);
  // The result is a string, so a change in the store redraws the bar only when another item
  // becomes highlighted.
  const highlighted = useSelector((state: RootState) => findItem(paths, match, state));
  // This return has to stay below the hooks, which must run in the same order on every render.
  if (isTyping) return null;
  return (
    <nav className={styles.bar} data-testid="app-bottom-nav">
      {items.map(({ path, title, icon: Icon, active }) => (
        <NavLink
          key={path}
          to={path}
          className={styles.item}
          aria-label={title}
          aria-current={(path === highlighted && (active ? 'page' : 'true')) || undefined}
        >
          {Icon && <Icon size="md" color={path === highlighted ? 'blue' : 'textMuted'} />}
        </NavLink>
      ))}
    </nav>
  );
}
