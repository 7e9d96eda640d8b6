/*
 * Declares the profile's route, whose page is imported when it is needed and whose load step
 * requests the data for it.
 */
import { lazyWithRetry } from '@/core/lazyWithRetry';
import { route } from '@/core/router/records';
import { put, select } from '@/core/store/effects';
import { titled } from '@/session/routeParts';
import { customAchievementActions } from '../achievements/actions';
import { achievementFeature } from '../achievements/feature';
import { gameActions } from '../games/actions';
import { gameFeature } from '../games/feature';

export const routes = [
  route('profile', {
    component: lazyWithRetry(() => import('./Profile'), 'Profile'),
    stackIndex: 0,
    viewLayout: titled('profile.title'),
    isAlwaysOpen: true,
    needs: [achievementFeature, gameFeature],
    // The list of achievements is requested on each load, the game data only as long as the store
    // doesn't have it.
    *load() {
      yield* put(customAchievementActions.fetchCustomAchievementsList());
      if (!(yield* select(({ game }) => game.isKnown))) yield* put(gameActions.fetchGameData());
    },
  }),
] as const;
