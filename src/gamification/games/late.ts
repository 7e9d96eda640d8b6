/*
 * Holds what the game loads on demand: its reducer, its watchers and the routes of its screens.
 * Entering the game asks for its data and the star balance on every load, while the two lists of
 * prizes ask only as long as nothing is known. The locked screens for the claim and the
 * congratulations have no load of their own.
 */
import { lazyWithRetry } from '@/core/lazyWithRetry';
import { route } from '@/core/router/records';
import { put, select } from '@/core/store/effects';
import { titled, to, toProfile, withNewNavbar } from '@/session/routeParts';
import { starActions } from '../stars/actions';
import { gameActions } from './actions';
import { ClaimScreen } from './claim/claimScreen';
import { gameReducer } from './reducer';
import { gameWatchers } from './workflows';

export const reducers = { game: gameReducer };

export const watchers = [gameWatchers];

/** On the way from the star bar, they are there already. */
function* loadPrizes() {
  // The first successful reply sets `isKnown`, and the reducer never clears it. After a failure it
  // is still false, so the next load asks again.
  if (!(yield* select(({ game }) => game.isKnown))) yield* put(gameActions.fetchGameData());
}

export const routes = [
  route('game', {
    component: lazyWithRetry(() => import('./Game'), 'Game'),
    stackIndex: withNewNavbar(1, 0),
    viewLayout: titled('game.title'),
    parent: toProfile,
    *load() {
      yield* put(gameActions.fetchGameData());
      yield* put(starActions.fetchStarBalance());
    },
  }),
  route('pastWinners', {
    component: lazyWithRetry(() => import('./prizes/PastWinners'), 'PastWinners'),
    stackIndex: 1,
    viewLayout: titled('past-winners.title'),
    parent: to('game'),
    load: loadPrizes,
  }),
  route('upcomingPrizes', {
    component: lazyWithRetry(() => import('./prizes/UpcomingPrizes'), 'UpcomingPrizes'),
    stackIndex: 1,
    viewLayout: titled('upcoming-prizes.title'),
    parent: to('game'),
    load: loadPrizes,
  }),
  route('claim', { component: ClaimScreen, stackIndex: 0, locked: true }),
  route('congratulations', {
    component: lazyWithRetry(() => import('./claim/Congratulations'), 'Congratulations'),
    stackIndex: 0,
    locked: true,
  }),
] as const;
