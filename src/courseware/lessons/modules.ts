/*
 * Splits the lessons of a course into those in its listed modules and the rest, and groups the
 * first half by module. Both the rows with progress and the groups start from summariesOf, which
 * is memoized by the course object and the flag. A course that keeps its reference therefore keeps
 * its lists, and callers share them.
 */
import { shallowEqual } from 'react-redux';
import { createSelector, weakMapMemoize } from 'reselect';
import { Monitoring } from '@/core/monitoring/monitoring';
import type { RootState } from '@/core/store/state';
import { getCourse } from '../courses/records';
import type { Course, CourseModule } from '../courses/state';
import { withProgress } from './progress';
import { getLessonsProgress } from './records';
import type { LessonSummary } from './state';

export type LessonModuleGroup = { module: CourseModule; lessons: LessonSummary[] };

/** Those of a module that the course doesn't list stand with those that have none. */
const summariesOf = weakMapMemoize((course: Course | undefined, withModules: boolean) => {
  const listed = new Set(course?.modules?.map(({ id }) => id));
  // With only m1 listed and lessons in m1, in m2 and in none, `true` gives the first lesson and
  // `false` the other two.
  return (course?.lessonSummaries ?? []).filter(({ moduleId = '' }) => listed.has(moduleId) === withModules);
});

export const getLessonSummariesWithModules = (state: RootState, courseId: string): LessonSummary[] =>
  summariesOf(getCourse(courseId, state), true);

export const getLessonSummariesWithoutModules = (state: RootState, courseId: string): LessonSummary[] =>
  summariesOf(getCourse(courseId, state), false);

/** Stays the same list while only lessons of other courses change. */
const rowsOfCourse = (withModules: boolean) =>
  createSelector(
    [(state: RootState, courseId: string) => getCourse(courseId, state), getLessonsProgress],
    (course, progress) =>
      summariesOf(course, withModules).map((summary) => withProgress(summary, progress[summary.lessonId])),
    { memoizeOptions: { resultEqualityCheck: shallowEqual } },
  );

/**
 * The flag is no input of the selector, so each half needs one of its own. Its shallowEqual check
 * can succeed because withProgress returns the same row for the same summary and record.
 */
const rowsInModules = rowsOfCourse(true);
const otherRows = rowsOfCourse(false);

export const getMemoizedLessonsSummariesWithProgress = (
  state: RootState,
  courseId: string,
  withModules: boolean,
): LessonSummary[] => (withModules ? rowsInModules : otherRows)(state, courseId);

const report = (details: Record<string, unknown>) =>
  Monitoring.captureEvent("Lessons contain module that's not included in the course", 'warning', details);

/** The modules of a course with their lessons, in the order in which the course comes to them. */
export const modulesOf = weakMapMemoize((course?: Course): Map<string, LessonModuleGroup> => {
  const summaries = summariesOf(course, true);
  const modules = course?.modules ?? [];
  // Runs only when the groups are built, not when they come from the cache. Two lessons that name
  // the same unlisted module give two reports.
  for (const { moduleId } of summariesOf(course, false)) if (moduleId) report({ moduleId });

  // A Map keeps the order of insertion: lessons in m2, m1, m2 give the groups m2, then m1, with
  // both lessons in m2. A module without lessons gets no group.
  const groups = new Map<string, LessonModuleGroup>();
  for (const { moduleId = '' } of summaries) {
    const module = modules.find(({ id }) => id === moduleId);
    if (module && !groups.has(moduleId))
      groups.set(moduleId, { module, lessons: summaries.filter((lesson) => lesson.moduleId === moduleId) });
  }
  return groups;
});

export const getMemoizedModules = (state: RootState, courseId: string) => modulesOf(getCourse(courseId, state));
