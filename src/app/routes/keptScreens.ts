import type { RouteName } from '@/core/router/routes';

/** Where learners come back to all the time: these screens stay built while they are elsewhere. */
const KEPT: readonly RouteName[] = ['home', 'search', 'profile'];

export const staysBuilt = (routeName?: RouteName) => Boolean(routeName && KEPT.includes(routeName));

/** Those that have been left and will only be shown again: nobody waits for what they load. */
export const keptScreens = new Set<RouteName>();
