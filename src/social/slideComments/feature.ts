/*
 * Declares slide comments as a feature: its two addresses, the first state of its slice, and two
 * dynamic imports that fetch the remaining code on demand.
 */
import { feature } from '@/core/feature';
import { initialSocialLearningState } from './state';

const addresses = {
  socialLearning: '/social/:lessonId',
  socialLearningSlide: '/social/:lessonId/:slideId',
} as const;

declare module '@/core/router/routes' {
  interface Addresses extends Readonly<typeof addresses> {}
}

export const slideCommentFeature = feature({
  addresses,
  slices: { social_learning: initialSocialLearningState },
  early: () => import('./early'),
  late: () => import('./late'),
});
