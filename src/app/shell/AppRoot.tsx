import { AppMobileContextProvider } from './AppMobileContext';
import * as styles from './AppRoot.css';
import { RouteSwitch } from './RouteSwitch';

/** The top of the app: the screens, and whatever stands around them. */
export const AppRoot = () => (
  <AppMobileContextProvider>
    <div className={styles.layout} data-testid="shell">
      <RouteSwitch />
    </div>
  </AppMobileContextProvider>
);
