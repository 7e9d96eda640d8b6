/*
 * Declares the achievements route with `Upcoming` as its page, using the same layout, parent and
 * stack index as `late.ts`.
 */
import { route } from '@/core/router/records';
import { Upcoming } from '@/design/feedback/Upcoming';
import { titled, to } from '@/session/routeParts';

export const achievementRoutes = [
  route('achievements', {
    component: Upcoming,
    stackIndex: 1,
    viewLayout: titled('achievements.title'),
    parent: to('profile'),
  }),
] as const;
