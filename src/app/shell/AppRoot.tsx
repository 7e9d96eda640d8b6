import { useEffect } from 'react';
import { HostedWebviewUtils } from '@/core/hostingPage';
import { useMainRoute } from '@/core/router/hooks';
import { ErrorBoundary, ErrorBoundaryFallback } from '../errors/ErrorBoundary';
import { AppLayout } from './AppLayout';
import { AppMobileContextProvider } from './AppMobileContext';
import { DialogsRoot } from './dialogs/DialogsRoot';
import { loadAhead } from './loadAhead';
import { MobileLayoutProvider } from './MobileLayoutProvider';
import { RouteSwitch } from './RouteSwitch';

/** The top of the app: the screens, and whatever stands around them. */
export function AppRoot() {
  useEffect(() => HostedWebviewUtils.triggerEvent('ready'), []);
  useEffect(loadAhead, []);
  const { routeName } = useMainRoute();
  return (
    <ErrorBoundary fallback={ErrorBoundaryFallback}>
      <MobileLayoutProvider routeName={routeName}>
        <AppMobileContextProvider>
          <AppLayout>
            <RouteSwitch />
          </AppLayout>
        </AppMobileContextProvider>
        <DialogsRoot />
      </MobileLayoutProvider>
    </ErrorBoundary>
  );
}
