import { type ReactNode, useMemo, useSyncExternalStore } from 'react';
import { IsMobileContext } from '@/core/layout/contexts';
import type { RouteName } from '@/core/router/routes';
import { routeLayoutSelectors } from '../routes/layoutSelectors';

function followWindow(listener: () => void) {
  window.addEventListener('resize', listener);
  return () => window.removeEventListener('resize', listener);
}

/** Tells all below whether the window has room for more than one pane of this route. */
export function MobileLayoutProvider({ routeName, children }: { routeName: RouteName; children: ReactNode }) {
  const isMobile = useSyncExternalStore(followWindow, () => routeLayoutSelectors.getIsMobile(undefined, routeName));
  const layout = useMemo(() => ({ isMobile }), [isMobile]);
  return <IsMobileContext value={layout}>{children}</IsMobileContext>;
}
