import { keyboard } from '@/core/device/keyboard';
import { routeUrls } from '@/core/router/routes';
import * as styles from './BottomNavBar.css';
import { NavLink } from './NavLink';
import { useNavItems } from './useNavItems';

/** On phones, in reach of the thumb. It makes room for the keyboard. */
export function BottomNavBar() {
  const items = useNavItems();
  const isTyping = keyboard.useKeyboardHeight() > 0;
  if (isTyping) return null;
  // Courses and the like belong to the home screen.
  const highlighted = items.find(({ active }) => active)?.path ?? routeUrls.home.create({});
  return (
    <nav className={styles.bar} data-testid="app-bottom-nav">
      {items.map(({ path, title, icon: Icon }) => (
        <NavLink key={path} to={path} className={styles.item} aria-label={title}>
          {Icon && <Icon size="md" color={path === highlighted ? 'blue' : 'textMuted'} />}
        </NavLink>
      ))}
    </nav>
  );
}
