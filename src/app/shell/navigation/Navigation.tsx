import { useSelector } from 'react-redux';
import { useIsMobile } from '@/core/layout/contexts';
import { userSelectors } from '@/session/user/selectors';
import { BottomNavBar } from './BottomNavBar';
import { DesktopNav } from './DesktopNav';
import { NewDesktopNav } from './NewDesktopNav';
import { SideMenu } from './SideMenu';

/** The menu that the organisation has chosen, for the room that there is. */
export function Navigation() {
  const isMobile = useIsMobile();
  const isNew = useSelector(userSelectors.hasNewNavbarEnabled);
  if (isMobile) return isNew ? <BottomNavBar /> : <SideMenu />;
  return isNew ? <NewDesktopNav /> : <DesktopNav />;
}
