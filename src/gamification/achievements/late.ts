import { route } from '@/core/router/records';
import { Upcoming } from '@/design/feedback/Upcoming';
import { titled, to } from '@/session/routeParts';
import { customAchievementsReducer } from './reducer';
import { customAchievementWatchers } from './workflows';

export const reducers = { customAchievements: customAchievementsReducer };

export const watchers = [customAchievementWatchers];

export const routes = [
  route('achievements', {
    component: Upcoming,
    stackIndex: 1,
    viewLayout: titled('achievements.title'),
    parent: to('profile'),
  }),
] as const;
