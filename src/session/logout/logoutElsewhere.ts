import { platform } from '@/core/device/platform';
import { AppEventBus } from '@/core/eventBus';
import type { AppStore } from '@/core/store/createAppStore';
import { userSelectors } from '../user/selectors';
import { logoutActions } from './actions';

/** Writing it raises an event in the other tabs of this browser. */
const KEY = 'logged-out-elsewhere';

export function tellOtherTabs(): void {
  if (platform.isWeb()) localStorage.setItem(KEY, String(Date.now()));
}

/** Signs out here when another tab has. */
export function listenForLogoutElsewhere({ getState, dispatch }: AppStore): void {
  if (platform.isDevice()) return;
  window.addEventListener('storage', ({ key }) => {
    if (key !== KEY) return;
    AppEventBus.emit(KEY);
    // Whoever is just signing in has nothing to do with the session that has ended.
    if (userSelectors.getId(getState())) dispatch(logoutActions.userLogout(true, false, true));
  });
}
