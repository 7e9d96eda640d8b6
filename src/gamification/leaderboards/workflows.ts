import { put, select, takeLatest, waitForAction } from '@/core/store/effects';
import { courseActions } from '@/courseware/courses/actions';
import { getCourse } from '@/courseware/courses/records';
import { lessonActions } from '@/courseware/lessons/actions';
import { lessonSelectors } from '@/courseware/lessons/selectors';
import { leaderboardActions } from './actions';
import { leaderboardSelectors } from './selectors';

/** The ranking is there before the lesson begins, and shows the new score as soon as it has ended. */
function* fetchCourseLeaderboardWorkflow({
  payload: { courseId },
}: ReturnType<typeof lessonActions.fetchCourseLeaderboard>) {
  // A lesson that was opened by its address has just asked for its course.
  if (!getCourse(courseId, yield* select())) yield* waitForAction(courseActions.fetchSyncCourseCompleted, { courseId });
  const state = yield* select();
  const leaderboard = getCourse(courseId, state)?.leaderboard;
  if (!leaderboard?.isEnabled || leaderboardSelectors.isSelectedLeaderboard(courseId)(state)) return;
  yield* put(leaderboardActions.fetchLeaderboard(leaderboard.id));
}

/** Ranks the learners anew. Teams keep their places until the back end has counted the score. */
function* rankNewScoreWorkflow({ payload: { lessonId } }: ReturnType<typeof lessonActions.updateLessonCompleted>) {
  const state = yield* select();
  const courseId = lessonSelectors.getLessonCourseId(lessonId)(state);
  const learners = leaderboardSelectors.getNewScoreRankings(lessonId, state);
  if (!courseId || !learners || !leaderboardSelectors.isSelectedLeaderboard(courseId)(state)) return;
  const teams = state.leaderboards.selectedLeaderboard?.rankings.filter(({ type }) => type === 'group') ?? [];
  yield* put(leaderboardActions.setCourseLeaderboardRankings([...learners, ...teams]));
}

export function* leaderboardWatchers() {
  yield* takeLatest(lessonActions.fetchCourseLeaderboard, fetchCourseLeaderboardWorkflow);
  yield* takeLatest(lessonActions.updateLessonCompleted, rankNewScoreWorkflow);
}
