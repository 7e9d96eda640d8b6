import { route } from '@/core/router/records';
import { put } from '@/core/store/effects';
import { Upcoming } from '@/design/feedback/Upcoming';
import { titled, to, toProfile, withNewNavbar } from '@/session/routeParts';
import { gameActions } from './actions';
import { gameReducer } from './reducer';
import { gameWatchers } from './workflows';

export const reducers = { game: gameReducer };

export const watchers = [gameWatchers];

export const routes = [
  route('game', {
    component: Upcoming,
    stackIndex: withNewNavbar(1, 0),
    viewLayout: titled('game.title'),
    parent: toProfile,
    *load() {
      yield* put(gameActions.fetchGameData());
    },
  }),
  route('pastWinners', {
    component: Upcoming,
    stackIndex: 1,
    viewLayout: titled('past-winners.title'),
    parent: to('game'),
  }),
  route('upcomingPrizes', {
    component: Upcoming,
    stackIndex: 1,
    viewLayout: titled('upcoming-prizes.title'),
    parent: to('game'),
  }),
  route('claim', { component: Upcoming, stackIndex: 0, locked: true }),
  route('congratulations', { component: Upcoming, stackIndex: 0, locked: true }),
] as const;
