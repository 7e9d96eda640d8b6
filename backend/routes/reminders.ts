/*
 * Builds one flat list when the module loads, with an entry for each lesson that carries the dates
 * and prerequisites of its course beside its own. The same list goes to each learner. A lesson
 * that names no platforms counts as available on both Android and iOS.
 */
import { findLesson } from '../courseware';
import { courses } from '../organisation/courses';
import { paths } from '../paths';

/** What learners may be reminded of: every lesson, course after course. */
const candidates = courses.flatMap(({ id: courseId, planning: course, prerequisites = [], lessons }) =>
  lessons.map(({ id, title, planning, platformsAvailable = [] }) => ({
    lessonId: id,
    lessonTitle: title,
    courseId,
    lessonStartDate: planning?.startDateTime,
    lessonEndDate: planning?.endDateTime,
    courseStartDate: course?.start,
    courseEndDate: course?.end,
    availableOnAndroid: !platformsAvailable.length || platformsAvailable.includes('Android'),
    availableOnIos: !platformsAvailable.length || platformsAvailable.includes('iOS'),
    lessonPrerequisites: findLesson(id)?.prerequisites ?? [],
    coursePrerequisites: prerequisites,
  })),
);

export const routes = paths(({ get }) => {
  get('lessonNotifications', () => candidates);
});
