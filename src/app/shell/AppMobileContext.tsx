import { createContext, type ReactNode, useContext, useMemo, useState } from 'react';
import { useSelector } from 'react-redux';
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
});

export function AppMobileContextProvider({ children }: { children: ReactNode }) {
  const [isAppMenuOpen, setIsAppMenuOpen] = useState(false);
  const shell = useMemo(
    () => ({
      locked: false,
      hasBackButton: false,
      // There are no menus yet.
      hideNavigation: true,
      isAppMenuOpen,
      setIsAppMenuOpen,
      onGoBack: () => __router.goBack(),
    }),
    [isAppMenuOpen],
  );
  return <AppMobileContext value={shell}>{children}</AppMobileContext>;
}

/** A route keeps its own head while it moves out and the next one moves in. */
export function RouteShellProvider({ routeName, children }: { routeName: RouteName; children: ReactNode }) {
  const shell = useContext(AppMobileContext);
  const hasBackButton = useSelector(routeLayoutSelectors.getHasBackButton(routeName));
  const locked = routeLayoutSelectors.getIsLocked(routeName);
  const own = useMemo(() => ({ ...shell, locked, hasBackButton }), [shell, locked, hasBackButton]);
  return <AppMobileContext value={own}>{children}</AppMobileContext>;
}
