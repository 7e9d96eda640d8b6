import { type DateText, type FieldGroup, mergeProgress, now, unlockProgress } from '../progress';
import type { Course } from './state';

export type CourseProgress = {
  courseId: string;
  unlocked: boolean;
  unlockedDate?: DateText;
  lessonsUnlocked?: number;
  opened: boolean;
  openedDate?: DateText;
  lessonsOpened?: number;
  completed: boolean;
  completedDate?: DateText;
  lessonsCompleted?: number;
  lessonsTotal?: number;
  score?: number;
  /** From 0 to 1. */
  percentageCompleted?: number;
};

export type CoursesProgress = Record<string, CourseProgress>;

const groups: FieldGroup<CourseProgress>[] = [
  { fields: ['opened', 'openedDate'], dates: ['openedDate'] },
  { fields: ['unlocked', 'unlockedDate', 'lessonsUnlocked'], dates: ['unlockedDate'] },
  {
    fields: ['completed', 'completedDate', 'lessonsCompleted', 'score', 'percentageCompleted'],
    dates: ['completedDate'],
  },
];

const changed = (course: Course, changes: Partial<Course>): Record<string, Course> => ({
  [course.id]: { ...course, ...changes },
});

/** Each gives the changed records by id; the caller writes them over its own. */
export const courseProgressUpdaters = {
  mergeCourseProgress: (client: CourseProgress, server: CourseProgress) => mergeProgress(client, server, groups),
  openCourseProgress: (progress: CourseProgress, courseId: string): CoursesProgress => ({
    [courseId]: { ...progress, opened: true, openedDate: now() },
  }),
  completeCourseProgress: (
    progress: CourseProgress,
    courseId: string,
    completed: boolean,
    percentageCompleted: number,
    lessonsCompleted: number,
    lessonsUnlocked: number,
  ): CoursesProgress => ({
    [courseId]: {
      ...progress,
      completed,
      completedDate: completed ? now() : null,
      percentageCompleted,
      lessonsCompleted,
      lessonsUnlocked,
    },
  }),
  unlockCoursesProgress: unlockProgress<CourseProgress>,
  reduceRemainingStars: (course: Course, lessonId: string, stars: number) =>
    changed(course, {
      lessonSummaries: course.lessonSummaries.map((summary) =>
        summary.lessonId === lessonId
          ? { ...summary, remainingStars: Math.max(0, summary.remainingStars - stars) }
          : summary,
      ),
    }),
  setCourseUserRating: (course: Course, userRating: number, userReview: string) =>
    changed(course, { userRating, userReview }),
  markCourseRatingPrompted: (course: Course) => changed(course, { hasBeenPromptRating: true }),
};
