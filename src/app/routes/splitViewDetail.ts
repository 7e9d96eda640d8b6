import { splitViewLayoutActions } from '@/core/router/actions';
import type { RouteName } from '@/core/router/routes';
import { select, takeLatest } from '@/core/store/effects';
import type { RootState } from '@/core/store/state';
import { collectionSelectors } from '@/courseware/collections/selectors';
import { courseSelectors } from '@/courseware/courses/selectors';
import { lessonHelpers } from '@/courseware/lessons/helpers';
import { playlistSelectors } from '@/courseware/playlists/selectors';
import { assessmentSelectors } from '@/social/assessments/selectors';
import { discussionSelectors } from '@/social/discussions/selectors';
import { observationSelectors } from '@/social/observations/selectors';

/** Opens what belongs beside each route, if the store holds anything. */
const openDefaultDetail: { [Name in RouteName]?: (id: string, state: RootState) => void } = {
  course(id, state) {
    const item = courseSelectors.getLastOpenedForCourse(id)(state);
    if (!item) return;
    if ('lessonId' in item) lessonHelpers.navigate(item.lessonId, item.lessonType);
    else __router.navigate('briefcaseDocument', { id, documentId: item.id });
  },
  assignment(id, state) {
    const postId = assessmentSelectors.getPostForAssignment(id)(state);
    if (postId) __router.navigate('submission', { assessmentId: id, postId });
  },
  discussion(id, state) {
    const postId = discussionSelectors.getPostForDiscussion(id)(state);
    if (postId) __router.navigate('thread', { discussionId: id, postId });
  },
  observation(id, state) {
    const submissionId = observationSelectors.getSubmissionIdforObservation(id)(state);
    if (submissionId) __router.navigate('observationFeedback', { observationId: id, submissionId });
  },
  courseCollection(id, state) {
    const course = collectionSelectors.getCourseForCollection(id)(state);
    if (course) __router.navigate('course', { id: course.courseId, query: { collectionId: id } }, true);
  },
  playlist(id, state) {
    const course = playlistSelectors.getCourseForPlaylist(id)(state);
    if (course) __router.navigate('course', { id: course.courseId, query: { playlistId: id } }, true);
  },
};

/** A route has opened in the main pane. What the learner has chosen beside it, or asked for, stays. */
export function* mainNavigateSaga({
  payload: { route, params },
}: ReturnType<typeof splitViewLayoutActions.mainNavigate>) {
  if (!__router.getDetail() && 'id' in params) openDefaultDetail[route]?.(params.id, yield* select());
}

export function* splitViewDetailWatchers() {
  yield* takeLatest(splitViewLayoutActions.mainNavigate, mainNavigateSaga);
}
