import { useState } from 'react';
import { useStore } from 'react-redux';
import { configSelectors } from '@/core/config/selectors';
import { platform } from '@/core/device/platform';
import { lazyWithRetry } from '@/core/lazyWithRetry';
import type { RootState } from '@/core/store/state';
import { userSelectors } from '@/session/user/selectors';

const CustomSplashScreen = lazyWithRetry(() => import('./CustomSplashScreen'), 'CustomSplashScreen');

export const LAST_SPLASH_KEY = 'lastCustomSplashDate';

/** Phones greet at every start, browsers once a day. */
function isGreeted(state: RootState): boolean {
  if (!userSelectors.getToken(state) || !state.user.splashScreen?.enabled || !configSelectors.isOnline(state))
    return false;
  if (platform.isDevice()) return true;
  const lastDate = new Date(localStorage.getItem(LAST_SPLASH_KEY) ?? '');
  return lastDate.toDateString() !== new Date().toDateString();
}

/** Decides once, when the app starts: whoever signs in later is greeted the next time. */
export function CustomSplashGate() {
  const { getState } = useStore<RootState>();
  const [isShown] = useState(() => isGreeted(getState()));
  return isShown && <CustomSplashScreen />;
}
