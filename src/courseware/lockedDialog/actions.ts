import { actionCreator } from '@/core/store/actions';
import type { ActivityType } from '../lessons/state';
import { type LockedDialogRedirectParams, stay } from './state';

/** Locked lessons and courses may be explained in place: then the texts change, and the dialog stays closed. */
export const lockedDialogActions = {
  openLockedDialog: actionCreator(
    'OPEN_LOCKED_DIALOG',
    (
      isOpen: boolean,
      title: string,
      contentText: string,
      redirectParams: LockedDialogRedirectParams = stay,
      acceptText?: string,
    ) => ({ isOpen, title, contentText, redirectParams, acceptText }),
  ),
  closeLockedDialog: actionCreator('CLOSE_LOCKED_DIALOG'),
  openLockedLesson: actionCreator(
    'OPEN_LOCKED_LESSON',
    (
      shouldOpenDialog: boolean,
      lockedLessonId: string,
      lessonType: ActivityType,
      redirectParams: LockedDialogRedirectParams,
    ) => ({ shouldOpenDialog, lockedLessonId, lessonType, redirectParams }),
  ),
  openLockedCourse: actionCreator(
    'OPEN_LOCKED_COURSE',
    (shouldOpenDialog: boolean, lockedCourseId: string, redirectParams: LockedDialogRedirectParams) => ({
      shouldOpenDialog,
      lockedCourseId,
      redirectParams,
    }),
  ),
  openLockedRapidRefresh: actionCreator('OPEN_LOCKED_RAPID_REFRESH', (courseId: string, session: number) => ({
    courseId,
    session,
  })),
  openLockedBriefcase: actionCreator('OPEN_LOCKED_BRIEFCASE', (lockedBriefcaseId: string) => ({ lockedBriefcaseId })),
};
