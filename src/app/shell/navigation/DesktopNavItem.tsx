import { classNames } from '@/design/primitives/styleProps';
import { Typography } from '@/design/primitives/Typography';
import * as styles from './DesktopNav.css';
import { NavLink } from './NavLink';
import type { NavItem } from './useNavItems';

/** A destination by name. */
export const DesktopNavItem = ({ path, title, active }: NavItem) => (
  <NavLink
    to={path}
    className={classNames(styles.item, active && 'active')}
    onClick={({ currentTarget }) => currentTarget.blur()}
  >
    <Typography variant="subtitle1" as="span" color="inherit" lineClamp={2}>
      {title}
    </Typography>
  </NavLink>
);
