import { route } from '@/core/router/records';
import { Upcoming } from '@/design/feedback/Upcoming';
import { titled, to, toProfile, withNewNavbar } from '@/session/routeParts';
import { leaderboardReducer } from './reducer';
import { leaderboardWatchers } from './workflows';

export const reducers = { leaderboards: leaderboardReducer };

export const watchers = [leaderboardWatchers];

export const routes = [
  route('leaderboards', {
    component: Upcoming,
    stackIndex: withNewNavbar(1, 0),
    viewLayout: titled('menu.item.leaderboards.title'),
    parent: toProfile,
  }),
  route('leaderboard', {
    component: Upcoming,
    stackIndex: withNewNavbar(2, 1),
    viewLayout: {},
    parent: to('leaderboards'),
  }),
] as const;
