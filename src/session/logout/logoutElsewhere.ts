import { platform } from '@/core/device/platform';
import { AppEventBus } from '@/core/eventBus';
import type { AppStore } from '@/core/store/createAppStore';
import { recall } from '@/core/texts/remembered';
import { trackingPlan } from '@/core/tracking/trackingPlan';
import { userSelectors } from '../user/selectors';
import { logoutActions } from './actions';

declare module '@/core/eventBus' {
  interface AppEvents {
    /** The learner has signed out, in this tab or in another. */
    logout: undefined;
    'logged-out-elsewhere': undefined;
  }
}

/** Writing it raises an event in the other tabs of this browser. */
const KEY = 'logged-out-elsewhere';

/** The time of the last sign-out when this page loaded. */
const lastBefore = recall(KEY);

export function tellOtherTabs(): void {
  if (platform.isWeb()) localStorage.setItem(KEY, String(Date.now()));
}

/** Signs out here when another tab has. */
export function listenForLogoutElsewhere({ getState, dispatch }: AppStore): void {
  if (platform.isDevice()) return;
  const follow = () => {
    AppEventBus.emit(KEY);
    // Not for a learner who is just signing in: another session has ended.
    if (!userSelectors.getId(getState())) return;
    // The tabs share who their events are about, and this one would write it back with the next.
    trackingPlan.reset();
    dispatch(logoutActions.userLogout(true, false, 'elsewhere'));
  };
  window.addEventListener('storage', ({ key }) => key === KEY && follow());
  // Another tab may have signed out while this one was starting.
  if (recall(KEY) !== lastBefore) follow();
}
