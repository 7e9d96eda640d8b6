import { navigationActions as did } from '@/core/router/actions';
import { route } from '@/core/router/records';
import { toCourseOf } from '@/courseware/courses/origin';
import { Upcoming } from '@/design/feedback/Upcoming';
import { beside } from '@/session/routeParts';
import { assessmentSelectors } from './selectors';

export const routes = [
  route('assignment', {
    component: Upcoming,
    stackIndex: 3,
    locked: true,
    splitViewLayout: beside('course'),
    entered: ({ id }) => did.didNavigateToAssessment(id),
    parent: toCourseOf((id, { courseware }) => courseware.assessments.assessments[id]),
    searchItemType: 'Assignment',
    detail({ id }, state) {
      const postId = assessmentSelectors.getPostForAssignment(id)(state);
      return postId ? { routeName: 'submission', params: { assessmentId: id, postId } } : undefined;
    },
  }),
  route('submission', {
    component: Upcoming,
    stackIndex: 4,
    locked: true,
    splitViewLayout: beside('assignment'),
    entered: ({ postId, assessmentId }) => did.didNavigateToSubmission(postId, assessmentId),
    parent: ({ assessmentId }) => ({ routeName: 'assignment', params: { id: assessmentId } }),
  }),
] as const;
