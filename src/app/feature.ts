import { feature } from '@/core/feature';

/** What the app itself does for a signed-in learner. */
export const appFeature = feature({ early: () => import('./early'), late: () => import('./late') });
