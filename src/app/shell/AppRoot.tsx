import { useEffect } from 'react';
import { HostedWebviewUtils } from '@/core/hostingPage';
import { AppMobileContextProvider } from './AppMobileContext';
import * as styles from './AppRoot.css';
import { DialogsRoot } from './dialogs/DialogsRoot';
import { RouteSwitch } from './RouteSwitch';

/** The top of the app: the screens, and whatever stands around them. */
export function AppRoot() {
  useEffect(() => HostedWebviewUtils.triggerEvent('ready'), []);
  return (
    <>
      <AppMobileContextProvider>
        <div className={styles.layout} data-testid="shell">
          <RouteSwitch />
        </div>
      </AppMobileContextProvider>
      <DialogsRoot />
    </>
  );
}
