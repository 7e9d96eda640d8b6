/*
 * Declares the addresses of discussions and threads and their starting state, and leaves
 * everything else to a module that is imported on demand.
 */
import { feature } from '@/core/feature';
import { initialDiscussionsState } from './state';

const addresses = {
  discussion: '/discussion/:id',
  thread: '/discussion/:discussionId/post/:postId',
} as const;

declare module '@/core/router/routes' {
  interface Addresses extends Readonly<typeof addresses> {}
}

export const discussionFeature = feature({
  addresses,
  slices: { courseware: { discussions: initialDiscussionsState } },
  late: () => import('./late'),
});
