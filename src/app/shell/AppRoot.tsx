/*
 * Builds the frame of the app and starts what runs once beside it. The main route chooses the
 * layout for everything inside, while the location tells the outer error boundary which visit it
 * is on. `AppLayout` reads the shell context and so must stand within its provider; the dialogs
 * stand outside it and would get that context's default values.
 */
import { useEffect } from 'react';
import { appConfig } from '@/core/config/appConfig';
import { HostedWebviewUtils } from '@/core/hostingPage';
import { ImageUrlContext } from '@/core/images/imageUrls';
import { useMainRoute, useRouterLocation } from '@/core/router/hooks';
import { ErrorBoundary } from '@/design/feedback/ErrorBoundary';
import { passFocusOn } from '@/design/utilities/passFocusOn';
import { showFocusedWhole } from '@/design/utilities/showFocusedWhole';
import { ErrorBoundaryFallback } from '../errors/ErrorBoundaryFallback';
import { AppLayout } from './AppLayout';
import { AppMobileContextProvider } from './AppMobileContext';
import { DialogsRoot } from './dialogs/DialogsRoot';
import { loadAhead } from './loadAhead';
import { MobileLayoutProvider } from './MobileLayoutProvider';
import { RouteSwitch } from './RouteSwitch';

/** Records name their pictures by paths. */
const imageDelivery = { baseUrl: `${appConfig.CDN}images`, transformedHostnames: [] };

/** The top of the app: the screens, and whatever stands around them. */
export function AppRoot() {
  // Effects run in the order written, after the first commit: the hosting page hears `ready`
  // before anything is loaded ahead.
  useEffect(() => HostedWebviewUtils.triggerEvent('ready'), []);
  useEffect(loadAhead, []);
  useEffect(showFocusedWhole, []);
  useEffect(passFocusOn, []);
  const { location } = useRouterLocation();
  const { routeName } = useMainRoute();
  return (
    <ErrorBoundary fallback={ErrorBoundaryFallback} visit={location}>
      <ImageUrlContext value={imageDelivery}>
        <MobileLayoutProvider routeName={routeName}>
          <AppMobileContextProvider>
            <AppLayout>
              <RouteSwitch />
            </AppLayout>
          </AppMobileContextProvider>
          <DialogsRoot />
        </MobileLayoutProvider>
      </ImageUrlContext>
    </ErrorBoundary>
  );
}
