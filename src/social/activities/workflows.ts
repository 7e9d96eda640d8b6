import { put, select } from '@/core/store/effects';
import { courseActions } from '@/courseware/courses/actions';
import { getCourse } from '@/courseware/courses/records';
import { lessonActions } from '@/courseware/lessons/actions';
import { recordsOf } from '@/courseware/lessons/activities';
import type { ActivityType } from '@/courseware/lessons/state';
import { explainActivityLock } from '@/courseware/lessons/workflows';

/** An activity that was opened by its address: its course gives it its colours, and the way back. */
export function* syncCourse({ payload: { courseId } }: { payload: { courseId: string } }) {
  if (!getCourse(courseId, yield* select())) yield* put(courseActions.fetchSyncCourse(courseId));
}

/** Notes that the learner has opened an activity. If it is locked, a dialog says so. */
export const markAsOpened = (type: ActivityType) =>
  function* activityLoaded({ id }: { id: string }) {
    const activity = recordsOf[type](id, yield* select());
    if (activity) yield* put(lessonActions.updateLessonOpened(id, activity.courseVersionNumber));
    yield* explainActivityLock(id, type);
  };
