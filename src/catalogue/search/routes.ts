/*
 * Declares the single route of the search screen, whose component is imported lazily, so its code
 * loads apart from this list.
 */
import { lazyWithRetry } from '@/core/lazyWithRetry';
import { route } from '@/core/router/records';
import { titled } from '@/session/routeParts';
import { onPhonesOnly } from '../home/routes';

export const searchRoutes = [
  route('search', {
    component: lazyWithRetry(() => import('./Search'), 'Search'),
    stackIndex: 0,
    viewLayout: { ...titled('home.search'), getViewHeadType: () => onPhonesOnly },
  }),
] as const;
