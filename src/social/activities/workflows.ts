import { put, select } from '@/core/store/effects';
import { courseActions } from '@/courseware/courses/actions';
import { getCourse } from '@/courseware/courses/records';
import { lessonActions } from '@/courseware/lessons/actions';
import { recordsOf } from '@/courseware/lessons/activities';
import type { ActivityType } from '@/courseware/lessons/state';
import { explainActivityLock } from '@/courseware/lessons/workflows';
import { closureOf } from '@/courseware/lockedDialog/closures';

/** An activity that was opened by its address: its course gives it its colours, and the way back. */
export function* syncCourse({ payload: { courseId } }: { payload: { courseId: string } }) {
  if (!getCourse(courseId, yield* select())) yield* put(courseActions.fetchSyncCourse(courseId));
}

/** Notes that the learner has opened an activity. If it is locked, it says so beside its course, or a dialog does. */
export const markAsOpened = (type: ActivityType) =>
  function* activityLoaded({ id }: { id: string }) {
    const activity = recordsOf[type](id, yield* select());
    if (activity) yield* put(lessonActions.updateLessonOpened(id, activity.courseVersionNumber));
    if (closureOf.activity(id, type)(yield* select())) __router.moveBesideOwner();
    yield* explainActivityLock(id, type);
  };
