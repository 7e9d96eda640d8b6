import { lazyWithRetry } from '@/core/lazyWithRetry';
import { route } from '@/core/router/records';
import { put } from '@/core/store/effects';
import { titled } from '@/session/routeParts';
import { customAchievementActions } from '../achievements/actions';

export const routes = [
  route('profile', {
    component: lazyWithRetry(() => import('./Profile'), 'Profile'),
    stackIndex: 0,
    viewLayout: titled('profile.title'),
    isAlwaysOpen: true,
    *load() {
      yield* put(customAchievementActions.fetchCustomAchievementsList());
    },
  }),
] as const;
