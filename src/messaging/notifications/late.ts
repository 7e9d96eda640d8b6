/*
 * Defines the route of the notifications screen; loading this module also releases the feed's
 * code, which waits for that signal.
 */
import { lazyWithRetry } from '@/core/lazyWithRetry';
import { route } from '@/core/router/records';
import { titled } from '@/session/routeParts';
import { tellLateCode } from './lateCode';

tellLateCode();

export const routes = [
  route('notifications', {
    component: lazyWithRetry(() => import('./Notifications'), 'Notifications'),
    stackIndex: 1,
    viewLayout: titled('notifications.title'),
  }),
] as const;
