/*
 * Declares the one route of the profile screen, whose component is fetched when it is first
 * needed.
 */
import { lazyWithRetry } from '@/core/lazyWithRetry';
import { route } from '@/core/router/records';
import { titled } from '../routeParts';

export const profileRoutes = [
  route('profile', {
    component: lazyWithRetry(() => import('./Profile'), 'Profile'),
    stackIndex: 0,
    viewLayout: titled('profile.title'),
    isAlwaysOpen: true,
  }),
] as const;
