import { put, select } from '@/core/store/effects';
import { courseActions } from '@/courseware/courses/actions';
import { getCourse } from '@/courseware/courses/records';
import { lessonActions, lessonActivityActions } from '@/courseware/lessons/actions';
import type { ActivityType } from '@/courseware/lessons/state';

/** An activity that was opened by its address: its course gives it its colours, and the way back. */
export function* syncCourse({ payload: { courseId } }: { payload: { courseId: string } }) {
  if (!getCourse(courseId, yield* select())) yield* put(courseActions.fetchSyncCourse(courseId));
}

type Opened = { id: string; courseVersionNumber: number };

/** Notes that the learner has opened an activity. If it is locked, a dialog says so. */
export function* markAsOpened({ id, courseVersionNumber }: Opened, type: ActivityType) {
  yield* put(lessonActions.updateLessonOpened(id, courseVersionNumber));
  yield* put(lessonActivityActions.didOpenLessonActivity(id, type));
}
