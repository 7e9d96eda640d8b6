/*
 * Applies fetched progress, opening, completion, unlocking and star rewards to the course records.
 * The updaters in progress.ts work out the changed records by id, and the cases write just those
 * over the stored ones. It needs only three fields of the courses state, so any holder of these
 * can be run through it. Opening, completing and rewarding do nothing for a course without a
 * stored record.
 */
import { createReducer } from '@reduxjs/toolkit';
import { recordOf } from '@/core/utilities';
import { starRewardActions } from '@/courseware/lessons/starRewards';
import { renewProgress, stored } from '../progress';
import { courseActions } from './actions';
import { type CourseProgress, courseProgressUpdaters } from './progress';
import type { CoursesState } from './state';

type CourseRecords = Pick<CoursesState, 'courses' | 'coursesProgress' | 'newIds'>;

const noRecords: CourseRecords = { courses: {}, coursesProgress: {}, newIds: {} };

/**
 * mergeCourseProgress settles each conflict. Say this device has a course completed at 1, which
 * counts as 2, and the server says not completed at 0.8: the device's completion fields hold if
 * the server's record is marked isBehind, otherwise the server's record does.
 */
const renew = ({ coursesProgress }: CourseRecords, progress: CourseProgress[]) =>
  renewProgress(coursesProgress, progress, 'courseId', courseProgressUpdaters.mergeCourseProgress);

/** What learners do on this device and elsewhere. The store's records and the offline copies follow it alike. */
export const courseRecordsReducer = createReducer(noRecords, (on) => {
  on.addCase(courseActions.fetchCoursesProgressSuccess, (state, { payload }) => renew(state, payload.items));
  on.addCase(courseActions.fetchSyncCourseSuccess, (state, { payload, askedFor: { courseId } }) => {
    const { courseInfo, courseProgress } = payload;
    if (courseProgress) renew(state, [courseProgress]);
    // Without courseInfo the id falls back to the requested one, so no new id is noted below.
    const { id = courseId } = courseInfo ?? {};
    // Asked for "a" and answered with "b", it notes newIds.a = "b", but only if courses already
    // holds "b". This reducer doesn't store the course itself, so that has to happen first.
    if (id !== courseId && recordOf(stored(state.courses), id)) state.newIds[courseId] = id;
  });
  on.addCase(courseActions.updateCourseOpened, ({ coursesProgress }, { payload: { courseId } }) => {
    const progress = recordOf(stored(coursesProgress), courseId);
    if (progress) Object.assign(coursesProgress, courseProgressUpdaters.openCourseProgress(progress, courseId));
  });
  on.addCase(courseActions.updateCourseCompleted, ({ coursesProgress }, { payload }) => {
    // The payload's wasCompletedBefore plays no part here. completedDate is written each time: the
    // present time if completed, null if not.
    const { courseId, completed, percentageCompleted, lessonsCompleted, lessonsUnlocked } = payload;
    const progress = recordOf(stored(coursesProgress), courseId);
    if (!progress) return;
    Object.assign(
      coursesProgress,
      courseProgressUpdaters.completeCourseProgress(
        progress,
        courseId,
        completed,
        percentageCompleted,
        lessonsCompleted,
        lessonsUnlocked,
      ),
    );
  });
  on.addCase(courseActions.updateCoursesUnlock, ({ coursesProgress }, { payload }) => {
    Object.assign(
      coursesProgress,
      courseProgressUpdaters.unlockCoursesProgress(stored(coursesProgress), payload.items),
    );
  });
  on.addCase(starRewardActions.rewardStarsFromSlide, ({ courses }, { payload: { courseId, lessonId, stars } }) => {
    const course = recordOf(stored(courses), courseId);
    // Only the named lesson's stars go down, and not below zero: 3 remaining less 5 gives 0.
    if (course) Object.assign(courses, courseProgressUpdaters.reduceRemainingStars(course, lessonId, stars));
  });
});
