import { call, put } from '@/core/store/effects';
import { interactionQueue } from '@/core/tracking/interactionQueue';
import { lessonActions } from './actions';
import { readLessonCopy } from './copies';

/** Before a lesson opens: what this device holds of it, and of what the learner has done there. */
export function* recallLesson(lessonId: string) {
  yield* readLessonCopy(lessonId);
  yield* call(interactionQueue.whenRead);
  yield* put(lessonActions.recallLesson(lessonId));
}
