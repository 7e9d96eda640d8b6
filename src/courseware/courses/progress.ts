import { type DateText, now, unlockProgress, withFields } from '../progress';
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
  /** Only this app sets it: lessons were completed here that the back end may not have counted yet. */
  isBehind?: boolean;
};

export type CoursesProgress = Record<string, CourseProgress>;

const completion = ['completed', 'completedDate', 'lessonsCompleted', 'score', 'percentageCompleted'] as const;

const reached = ({ completed, percentageCompleted = 0 }: CourseProgress) => Number(completed) + percentageCompleted;

/** What the back end says. As long as it may lack lessons that were completed here, the further of the two holds. */
const mergeCourseProgress = (client: CourseProgress, server: CourseProgress): CourseProgress =>
  server.isBehind && reached(client) > reached(server) ? withFields(server, client, completion) : server;

const changed = (course: Course, changes: Partial<Course>): Record<string, Course> => ({
  [course.id]: { ...course, ...changes },
});

/** Each gives the changed records by id; the caller writes them over its own. */
export const courseProgressUpdaters = {
  mergeCourseProgress,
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
