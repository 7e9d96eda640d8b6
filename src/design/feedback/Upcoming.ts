import { lazyWithRetry } from '@/core/lazyWithRetry';

/** Stands in for a screen that is still to come. */
export const Upcoming = lazyWithRetry(() => import('./UpcomingScreen'), 'UpcomingScreen');
