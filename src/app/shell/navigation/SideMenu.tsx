/*
 * Shows the menu of phones as a modal panel with a backdrop. The open flag lives in
 * AppMobileContext, and usePresence decides how long the panel stays rendered. OpenMenu gets both
 * the flag and the ref, so it can turn inert and play its closing while it is still there.
 */
import { type CSSProperties, useContext } from 'react';
import { useModalFocus } from '@/design/dialogs/useModalFocus';
import { usePresence } from '@/design/motion/usePresence';
import { classNames } from '@/design/primitives/styleProps';
import { AppMobileContext } from '../AppMobileContext';
import { NavLink } from './NavLink';
import * as styles from './SideMenu.css';
import { type NavItem, useNavItems } from './useNavItems';

type OpenMenuProps = {
  items: NavItem[];
  isOpen: boolean;
  close: () => void;
  /**
   * The ref from usePresence; it has to sit on the nav, which useModalFocus works with as well.
   */
  panel: React.RefObject<HTMLElement | null>;
};

function OpenMenu({ items, isOpen, close, panel }: OpenMenuProps) {
  // The key handler only hears keys pressed inside the nav. The tabIndex of -1 lets a script focus
  // the nav without making it a tab stop.
  const onKeyDown = useModalFocus(panel, isOpen, close);
  return (
    <>
      <div className={styles.backdrop} inert={!isOpen} onClick={close} aria-hidden data-testid="app-nav-backdrop" />
      <nav
        ref={panel}
        className={styles.menu}
        style={{ '--items': items.length } as CSSProperties}
        inert={!isOpen}
        tabIndex={-1}
        onKeyDown={onKeyDown}
        data-testid="app-nav"
      >
        {items.map(({ path, title, active }, i) => (
          <NavLink
            key={path}
            to={path}
            className={classNames(styles.item, active && 'active')}
            style={{ '--item': i } as CSSProperties}
            onClick={close}
          >
            {title}
          </NavLink>
        ))}
      </nav>
    </>
  );
}

/** On phones: slides in below the head of the screen, whose button opened it. */
export function SideMenu() {
  const { isAppMenuOpen, setIsAppMenuOpen } = useContext(AppMobileContext);
  const items = useNavItems();
  const { ref, isPresent } = usePresence<HTMLElement>(isAppMenuOpen);
  // Tests isPresent and not isAppMenuOpen, which would remove the menu before it could slide out.
  if (!isPresent) return null;
  return <OpenMenu items={items} isOpen={isAppMenuOpen} close={() => setIsAppMenuOpen(false)} panel={ref} />;
}
