import { useEffect } from 'react';
import { HostedWebviewUtils } from '@/core/hostingPage';
import { useMainRoute } from '@/core/router/hooks';
import { AppMobileContextProvider } from './AppMobileContext';
import * as styles from './AppRoot.css';
import { DialogsRoot } from './dialogs/DialogsRoot';
import { MobileLayoutProvider } from './MobileLayoutProvider';
import { RouteSwitch } from './RouteSwitch';

/** The top of the app: the screens, and whatever stands around them. */
export function AppRoot() {
  useEffect(() => HostedWebviewUtils.triggerEvent('ready'), []);
  const { routeName } = useMainRoute();
  return (
    <MobileLayoutProvider routeName={routeName}>
      <AppMobileContextProvider>
        <div className={styles.layout} data-testid="shell">
          <RouteSwitch />
        </div>
      </AppMobileContextProvider>
      <DialogsRoot />
    </MobileLayoutProvider>
  );
}
