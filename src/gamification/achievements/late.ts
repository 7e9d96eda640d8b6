/*
 * Gathers the parts of the achievements feature that are loaded on demand: the reducer for its
 * slice, the watcher that fetches after lessons, and the route with the actual page.
 */
import { lazyWithRetry } from '@/core/lazyWithRetry';
import { route } from '@/core/router/records';
import { put } from '@/core/store/effects';
import { trackingPlan } from '@/core/tracking/tracking';
import { titled, to } from '@/session/routeParts';
import { customAchievementActions } from './actions';
import { customAchievementsReducer } from './reducer';
import { customAchievementWatchers } from './workflows';

export const reducers = { customAchievements: customAchievementsReducer };

export const watchers = [customAchievementWatchers];

export const routes = [
  route('achievements', {
    component: lazyWithRetry(() => import('./Achievements'), 'Achievements'),
    stackIndex: 1,
    viewLayout: titled('achievements.title'),
    parent: to('profile'),
    // `put` dispatches the request without waiting for the reply; progress shows in the slice's
    // `isLoading` and `error`.
    *load() {
      yield* put(customAchievementActions.fetchCustomAchievementsList());
    },
    loaded: () => trackingPlan.achievementsViewed(),
  }),
] as const;
