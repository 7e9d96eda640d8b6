/*
 * Declares the content library as a feature: its addresses, the first state of its two slices, and
 * two modules behind dynamic imports.
 */
import { feature } from '@/core/feature';
import { initialAuthorProfileState } from '@/courseware/authorProfiles/state';
import { initialContentLibraryState } from '@/courseware/contentLibrary/state';

const addresses = {
  contentLibrary: '/content-library',
  contentLibrarySection: '/content-library/section/:sectionId',
  contentLibraryCourse: '/content-library/course/:courseId',
} as const;

/**
 * Merges the addresses into the router's own type, so they need writing only once.
 */
declare module '@/core/router/routes' {
  interface Addresses extends Readonly<typeof addresses> {}
}

export const contentLibraryFeature = feature({
  addresses,
  slices: { contentLibrary: initialContentLibraryState, authorProfile: initialAuthorProfileState },
  early: () => import('./early'),
  late: () => import('./late'),
});
