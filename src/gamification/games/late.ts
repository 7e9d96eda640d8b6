import { route } from '@/core/router/records';
import { Upcoming } from '@/design/feedback/Upcoming';
import { titled, to, toProfile, withNewNavbar } from '@/session/routeParts';

export const routes = [
  route('game', {
    component: Upcoming,
    stackIndex: withNewNavbar(1, 0),
    viewLayout: titled('game.title'),
    parent: toProfile,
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
