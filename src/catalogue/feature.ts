/*
 * Registers the catalogue's addresses at once and leaves its routes behind a dynamic import, which
 * runs only when `early` is called.
 */
import { feature } from '@/core/feature';

const addresses = {
  home: '/home',
  homeSection: '/home/:sectionType',
  search: '/search',
  course: '/course/:id',
  playlist: '/path/:id',
  oldPlaylist: '/playlist/:id',
  courseCollection: '/course-collection/:id',
  briefcaseDocument: '/briefcase-document/:id/:documentId',
  lesson: '/lesson/:id',
  launchLesson: '/launch-lesson',
  peerAuthoringLesson: '/lesson/:id/peer-authoring/:slideId',
} as const;

declare module '@/core/router/routes' {
  // Merges the literal address patterns into the router's types, which is why `addresses` needs
  // `as const`: without it each pattern would widen to plain `string`.
  interface Addresses extends Readonly<typeof addresses> {}
}

/** The screens between home and a playing lesson. */
export const catalogueFeature = feature({
  addresses,
  early: () => import('./early'),
});
