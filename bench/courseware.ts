/*
 * Times reducers and selectors directly on a state kept in memory, with no page around them. A
 * made-up learner's progress and courses are folded into that state through the same root reducer
 * that the measures call. The state lives in one variable that `act` replaces, so the measures
 * share it and each starts from what the one before left behind. What comes back is text without
 * budgets.
 */
import '../src/core/testing/englishTexts';
import { loadLateFeatures } from '@/app/loadFeatures';
import { rootReducer } from '@/app/rootReducer';
import { navigationActions } from '@/core/router/actions';
import type { Action } from '@/core/store/actions';
import type { RootState } from '@/core/store/state';
import { courseActions } from '@/courseware/courses/actions';
import type { CourseProgress } from '@/courseware/courses/progress';
import { courseSelectors } from '@/courseware/courses/selectors';
import type { Course } from '@/courseware/courses/state';
import { lessonActions } from '@/courseware/lessons/actions';
import type { LessonProgress } from '@/courseware/lessons/progress';
import { lessonSelectors } from '@/courseware/lessons/selectors';
import type { LessonSummary } from '@/courseware/lessons/state';
import { median } from './pages';

const COURSES = 2000;
const LESSONS_IN_A_COURSE = 10;
const ROUNDS = 30;

const planning = { startDateTime: '2020-01-01T00:00:00Z', endDateTime: '2099-01-01T00:00:00Z' };
const done = { unlocked: true, opened: true, completed: true, completedDate: '2026-01-01T00:00:00Z' };

const courseIds = Array.from({ length: COURSES }, (_, i) => `course-${i}`);
const lessonIdsOf = (courseId: string) =>
  Array.from({ length: LESSONS_IN_A_COURSE }, (_, i) => `${courseId}-lesson-${i}`);

const course = (id: string) =>
  ({
    id,
    title: id,
    lessonSummaries: lessonIdsOf(id).map(
      (lessonId) => ({ typeName: 'LessonSummary', lessonId, planning, prerequisites: [] }) as unknown as LessonSummary,
    ),
  }) as unknown as Course;

const synced = (courseId: string) =>
  courseActions.fetchSyncCourseSuccess({ courseId, withLoading: true }, { courseInfo: course(courseId) });

/** A learner of a large organisation who has opened every course once. */
function largeOrganisation(): RootState {
  const lessonIds = courseIds.flatMap(lessonIdsOf);
  const actions: Action[] = [
    lessonActions.fetchLessonsProgressSuccess(
      { ids: lessonIds },
      lessonIds.map((lessonId): LessonProgress => ({ lessonId, ...done })),
    ),
    courseActions.fetchCoursesProgressSuccess(
      { ids: courseIds },
      {
        totalCount: COURSES,
        items: courseIds.map(
          (courseId): CourseProgress => ({ courseId, ...done, completed: false, lessonsCompleted: 3 }),
        ),
      },
    ),
    ...courseIds.map(synced),
  ];
  // The first call gets no state and so brings the reducer's initial one; the 2,002 actions then
  // build on it one after another: two for progress and one for each of the 2,000 courses.
  return actions.reduce(rootReducer, rootReducer(undefined, { type: 'START' } as Action));
}

function time(run: () => unknown, prepare?: () => void): string {
  // `prepare` runs before the clock starts, so its cost stays out of the result. With 30 rounds
  // the median is the mean of the 15th and 16th fastest, which keeps a few slow warm-up rounds
  // from counting.
  const times = Array.from({ length: ROUNDS }, () => {
    prepare?.();
    const begun = performance.now();
    run();
    return performance.now() - begun;
  });
  return `${median(times).toFixed(2)} ms`;
}

/** How long the store keeps a slow frame waiting, with 2,000 courses and 20,000 lessons in it. */
export async function courseware() {
  await loadLateFeatures();
  let state = largeOrganisation();
  const act = (action: Action) => {
    state = rootReducer(state, action);
  };
  const [first = ''] = courseIds;
  act(navigationActions.setCourseId(first, {}));
  /** Without it, all answers but the first come from a cache. */
  const learnSomething = () => {
    act(lessonActions.updateLessonCompleted(`${first}-lesson-2`, 80));
    // `synced` builds a new course object on each call, so what the store receives is new by
    // identity although its content is the same.
    act(synced(first));
  };
  // Reads `state` when it is called, not when it is defined, and so sees what `act` has just put
  // there.
  const readRows = () =>
    lessonSelectors
      .getMemoizedLessonsSummariesWithProgress(state, first, false)
      .map((row) => lessonSelectors.getProgressToCompletionStatus(row, row.progress, first, state));
  // The first three measures change the state in `prepare`, outside the time. The last two pass
  // none, as the change is part of what they time, including the building of the action in the
  // last.
  return {
    'the status of every course': time(
      () => courseIds.map((id) => courseSelectors.getCourseStatus(id, planning, state)),
      learnSomething,
    ),
    'the rows of a course': time(readRows, learnSomething),
    'the completion of every course': time(
      () =>
        Object.values(courseSelectors.getCourses(state)).map(({ lessonSummaries }) =>
          lessonSelectors.getCourseCompletion(lessonSummaries)(state),
        ),
      learnSomething,
    ),
    'a lesson completed, until the rows show it': time(() => {
      act(lessonActions.updateLessonCompleted(`${first}-lesson-1`, 80));
      readRows();
    }),
    'a course synced': time(() => act(synced(first))),
  };
}
