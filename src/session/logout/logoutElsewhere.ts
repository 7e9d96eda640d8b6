import { platform } from '@/core/device/platform';
import { AppEventBus } from '@/core/eventBus';
import type { AppStore } from '@/core/store/createAppStore';
import { recall } from '@/core/texts/remembered';
import { userSelectors } from '../user/selectors';
import { logoutActions } from './actions';

declare module '@/core/eventBus' {
  interface AppEvents {
    /** Whoever was here has signed out, in this tab or in another. */
    logout: undefined;
    'logged-out-elsewhere': undefined;
  }
}

/** Writing it raises an event in the other tabs of this browser. */
const KEY = 'logged-out-elsewhere';

/** The last sign-out before this page read who is signed in. */
const lastBefore = recall(KEY);

export function tellOtherTabs(): void {
  if (platform.isWeb()) localStorage.setItem(KEY, String(Date.now()));
}

/** Signs out here when another tab has. */
export function listenForLogoutElsewhere({ getState, dispatch }: AppStore): void {
  if (platform.isDevice()) return;
  const follow = () => {
    AppEventBus.emit(KEY);
    // Whoever is just signing in has nothing to do with the session that has ended.
    if (userSelectors.getId(getState())) dispatch(logoutActions.userLogout(true, false, 'elsewhere'));
  };
  window.addEventListener('storage', ({ key }) => key === KEY && follow());
  // A start takes its time on a slow connection.
  if (recall(KEY) !== lastBefore) follow();
}
