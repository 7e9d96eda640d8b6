/*
 * Checks the texts that learners read about progress on courses and lessons. Each case renders one
 * component against a store with a single course "c" and a single lesson "a", then compares the
 * whole text content. The cases differ just in the progress, lesson or summary they pass in, so a
 * change of wording or of order in these components shows up here.
 */
import { createStore } from '@reduxjs/toolkit';
import { render } from '@testing-library/react';
import type { ReactElement } from 'react';
import { Provider } from 'react-redux';
import { expect, test } from 'vitest';
import { initialRootState } from '@/app/rootReducer';
import type { RootState } from '@/core/store/state';
import type { CourseProgress } from '@/courseware/courses/progress';
import type { Course } from '@/courseware/courses/state';
import type { Lesson, LessonSummary } from '@/courseware/lessons/state';
import { CourseProgressSection } from './course/CourseDetails';
import { LessonCard } from './course/LessonCard';
import { LessonScoringCard } from './lesson/LessonScoringCard';

/**
 * Spread before the overrides of a case, so a case names only the flags that differ.
 */
const learnt = { unlocked: true, opened: true, completed: true };

/** What a learner reads who has one course with one lesson. */
function read(
  shown: ReactElement,
  {
    progress,
    lesson,
    lessonProgress,
  }: { progress?: Partial<CourseProgress>; lesson?: object; lessonProgress?: object } = {},
) {
  // The rest of the state is the app's own initial state, so selectors outside courses and lessons
  // find their usual shape.
  const { courseware, ...state } = initialRootState() as RootState;
  // Lesson "a" is listed in the completion criteria, which the "Mandatory" case below relies on.
  const course = { id: 'c', lessonSummaries: [], completionCriteria: { percentage: 67, lessonIds: ['a'] } };
  const courses = {
    ...courseware.courses,
    courses: { c: course as unknown as Course },
    coursesProgress: { c: { courseId: 'c', ...learnt, ...progress } },
  };
  const lessons = {
    ...courseware.lessons,
    lessons: { a: { id: 'a', courseId: 'c', ...lesson } as Lesson },
    lessonsProgress: { a: { lessonId: 'a', ...learnt, ...lessonProgress } },
  };
  // The reducer returns the same state for whatever is dispatched, so effects of the rendered
  // components cannot alter what is read.
  const store = createStore(() => ({ ...state, courseware: { ...courseware, courses, lessons } }));
  return render(<Provider store={store}>{shown}</Provider>).container.textContent;
}

// The percentage must not be rounded up to the pass mark: 2/3 is 66.67% and reads 66%, since 67%
// would look like a pass. Plain truncation fails as well: 0.57 * 100 is 56.99999999999999 in
// floating point, yet 57% is expected.
test.each([
  [2 / 3, false, '66%Pass 67% of your lessons to complete this course'],
  [0.57, false, '57%Pass 67% of your lessons to complete this course'],
  [0.67, true, '67%Well done! You’ve passed this course.'],
])('a course of which %d is done', (percentageCompleted, completed, text) => {
  // The component gets no more than the id; progress and criteria have to come from the store.
  const shown = <CourseProgressSection course={{ id: 'c' } as Course} />;
  expect(read(shown, { progress: { percentageCompleted, completed } })).toBe(text);
});

// The best score of 60 is above the minimum of 50 in both cases, but `completed` is false. The
// type of the slide decides which hint is shown.
test.each([
  ['a package', 'scorm', 'Part of this lesson still has to be completed.'],
  ['questions, since its pass mark was lowered', 'question', 'Score 50% or higher to complete this lesson.'],
])('a lesson that was not completed, though its score is good enough, for want of %s', (_, type, text) => {
  const configuration = { slides: [{ type, data: {} }], styleConfiguration: { minimumScore: 50 } };
  const lesson = { isScoringEnabled: true, configuration };
  const lessonProgress = { completed: false, bestScore: 60 };
  expect(read(<LessonScoringCard lessonId="a" />, { lesson, lessonProgress })).toBe(`60%${text}`);
});

// The score hint needs both a minimum above zero and scoring switched on; if either is missing,
// the hint is about finishing the slides. Without a best score the card reads 0%.
test.each([
  [50, true, '0%Score 50% or higher to complete this lesson.'],
  [50, false, '0%Finish all slides to complete this lesson.'],
  [0, true, '0%Finish all slides to complete this lesson.'],
])('a lesson with a minimum of %d, where scores count: %s', (minimumScore, isScoringEnabled, text) => {
  const lesson = { isScoringEnabled, configuration: { slides: [], styleConfiguration: { minimumScore } } };
  expect(read(<LessonScoringCard lessonId="a" />, { lesson, lessonProgress: { completed: false } })).toBe(text);
});

// The lesson is locked in both cases. Until it is completed, "Mandatory" follows the title "A";
// afterwards the title stands alone.
test.each([
  [false, 'AMandatory'],
  [true, 'A'],
])('a lesson that has closed, after it was passed: %s', (completed, text) => {
  const summary = { lessonId: 'a', title: 'A', totalStars: 0, lessonType: 'Lesson' } as LessonSummary;
  const shown = <LessonCard lessonSummary={summary} courseId="c" isSelected={false} onClick={() => undefined} />;
  expect(read(shown, { lessonProgress: { completed, unlocked: false } })).toBe(text);
});
