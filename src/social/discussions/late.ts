import { navigationActions as did } from '@/core/router/actions';
import { route } from '@/core/router/records';
import { toCourseOf } from '@/courseware/courses/origin';
import { Upcoming } from '@/design/feedback/Upcoming';
import { beside } from '@/session/routeParts';
import { discussionSelectors } from './selectors';

export const routes = [
  route('discussion', {
    component: Upcoming,
    stackIndex: 3,
    locked: true,
    splitViewLayout: beside('course'),
    entered: ({ id }) => did.didNavigateToDiscussion(id),
    parent: toCourseOf((id, { courseware }) => courseware.discussions.discussions[id]),
    searchItemType: 'Discussion',
    detail({ id }, state) {
      const postId = discussionSelectors.getPostForDiscussion(id)(state);
      return postId ? { routeName: 'thread', params: { discussionId: id, postId } } : undefined;
    },
  }),
  route('thread', {
    component: Upcoming,
    stackIndex: 4,
    locked: true,
    splitViewLayout: beside('discussion'),
    entered: ({ postId, discussionId }) => did.didNavigateToThread(postId, discussionId),
    parent: ({ discussionId }) => ({ routeName: 'discussion', params: { id: discussionId } }),
  }),
] as const;
