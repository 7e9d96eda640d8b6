import { createContext, type ReactNode, useContext, useMemo, useState } from 'react';
import { useSelector } from 'react-redux';
import { configSelectors } from '@/core/config/selectors';
import { useIsMobile } from '@/core/layout/contexts';
import { useRouterLocation } from '@/core/router/hooks';
import type { ViewHeadIconKey } from '@/core/router/records';
import type { RouteName } from '@/core/router/routes';
import { routeLayoutSelectors } from '../routes/layoutSelectors';

type AppMobile = {
  /** The route shows neither menus nor a head. */
  locked: boolean;
  hasBackButton: boolean;
  hideNavigation: boolean;
  isAppMenuOpen: boolean;
  setIsAppMenuOpen: (isOpen: boolean) => void;
  onGoBack: () => void;
  /** The icons of the head and the top bar. */
  viewHeadComponents: readonly ViewHeadIconKey[];
};

const nothing = () => undefined;

/** What the parts of the shell know of each other. */
export const AppMobileContext = createContext<AppMobile>({
  locked: false,
  hasBackButton: false,
  hideNavigation: false,
  isAppMenuOpen: false,
  setIsAppMenuOpen: nothing,
  onGoBack: nothing,
  viewHeadComponents: [],
});

export function AppMobileContextProvider({ children }: { children: ReactNode }) {
  const { location } = useRouterLocation();
  // The menu belongs to the screen on which it was opened.
  const [menuLocation, setMenuLocation] = useState<typeof location>();
  const hideNavigation = useSelector(configSelectors.isRestricted);
  const isMobile = useIsMobile();
  // A wide window always shows its menu, so there is nothing to open.
  if (!isMobile && menuLocation) setMenuLocation(undefined);
  const isAppMenuOpen = menuLocation === location;
  const shell = useMemo(
    () => ({
      locked: false,
      hasBackButton: false,
      hideNavigation,
      isAppMenuOpen,
      setIsAppMenuOpen: (isOpen: boolean) => setMenuLocation(isOpen ? __router.getHistory().location : undefined),
      onGoBack: () => __router.goBack(),
      viewHeadComponents: [],
    }),
    [hideNavigation, isAppMenuOpen],
  );
  return <AppMobileContext value={shell}>{children}</AppMobileContext>;
}

/** A route keeps its own head while it moves out and the next one moves in. */
export function RouteShellProvider({ routeName, children }: { routeName: RouteName; children: ReactNode }) {
  const shell = useContext(AppMobileContext);
  const hasBackButton = useSelector(routeLayoutSelectors.getHasBackButton(routeName));
  const locked = useSelector(routeLayoutSelectors.getIsLocked(routeName));
  const viewHeadComponents = useSelector(routeLayoutSelectors.getViewHeadComponents(routeName));
  const own = useMemo(
    () => ({ ...shell, locked, hasBackButton, viewHeadComponents }),
    [shell, locked, hasBackButton, viewHeadComponents],
  );
  return <AppMobileContext value={own}>{children}</AppMobileContext>;
}
