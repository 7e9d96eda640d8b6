/*
 * Fetches the custom achievements again when a lesson is finished; `takeLatest` drops a handler
 * still running when the next one starts.
 */
import { put, takeLatest } from '@/core/store/effects';
import { lessonActions } from '@/courseware/lessons/actions';
import { customAchievementActions } from './actions';

/** A lesson may have brought one. */
function* fetchAfterLesson() {
  yield* put(customAchievementActions.fetchCustomAchievementsList());
}

export function* customAchievementWatchers() {
  yield* takeLatest(lessonActions.finishedPellumLesson, fetchAfterLesson);
}
