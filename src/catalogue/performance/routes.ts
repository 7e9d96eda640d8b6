/*
 * Declares the performance route with the `Upcoming` component and without a load or renew step of
 * its own.
 */
import { route } from '@/core/router/records';
import { Upcoming } from '@/design/feedback/Upcoming';
import { titled, toProfile, withNewNavbar } from '@/session/routeParts';

export const performanceRoutes = [
  route('performance', {
    component: Upcoming,
    stackIndex: withNewNavbar(1, 0),
    viewLayout: titled('performance.title'),
    parent: toProfile,
  }),
] as const;
