/*
 * Links the logo to the home screen; the label names it, as the icon has no text.
 */
import { routeUrls } from '@/core/router/routes';
import { KsIcon } from '@/design/icons/icons';
import { logo } from './DesktopNav.css';
import { NavLink } from './NavLink';

export const HomeLogo = () => (
  <NavLink to={routeUrls.home.create({})} className={logo} aria-label="Kestova" data-testid="ks-logo">
    <KsIcon width={28} height={28} color="blue" />
  </NavLink>
);
