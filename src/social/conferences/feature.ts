/*
 * Declares the addresses and the starting state of conferences, and leaves the reducer, watchers
 * and routes to a module that is imported on demand.
 */
import { feature } from '@/core/feature';
import { initialConferencesState } from './state';

const addresses = {
  conference: '/virtual-classroom/:id',
  oldConferenceRoute: '/conference/:conferenceId',
} as const;

declare module '@/core/router/routes' {
  interface Addresses extends Readonly<typeof addresses> {}
}

export const conferenceFeature = feature({
  addresses,
  slices: { courseware: { conferences: initialConferencesState } },
  late: () => import('./late'),
});
