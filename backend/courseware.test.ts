/*
 * Runs the back end's courseware replies through the app's own reducers and selectors, so that
 * both sides are tested against each other. Replies are fetched in process with `ask`, folded into
 * a state by `learned`, and judged by the selectors that compute the statuses. The requests share
 * one cloned learner, so what one test posts is still there for the tests after it.
 */
import { expect, test } from 'vitest';
import type { Action } from '@/core/store/actions';
import { courseActions } from '@/courseware/courses/actions';
import { coursesReducer } from '@/courseware/courses/reducer';
import { courseSelectors } from '@/courseware/courses/selectors';
import { lessonActions } from '@/courseware/lessons/actions';
import { lessonsReducer } from '@/courseware/lessons/reducer';
import { lessonSelectors } from '@/courseware/lessons/selectors';
import { playlistActions } from '@/courseware/playlists/actions';
import { playlistsReducer } from '@/courseware/playlists/reducer';
import { stateWith } from '@/courseware/testing';
import { cloneLearner, tokenOf } from './learners';
import { service } from './service';

const token = tokenOf(cloneLearner('ada@example.com'), 'CampusToken');

/**
 * With a body the request becomes a POST, without one it stays a GET. The credential travels in
 * the `token` header, which `recogniseLearner` reads where there is no bearer.
 */
async function ask(path: string, body?: object) {
  const request = { headers: { token }, ...(body && { method: 'POST', body: JSON.stringify(body) }) };
  return (await service.request(path, request)).json();
}

/**
 * Each reducer gets the whole list of actions, starting from its own initial state, and picks out
 * what concerns it.
 */
const learned = (...actions: Action[]) =>
  stateWith({
    courses: actions.reduce(coursesReducer, undefined),
    lessons: actions.reduce(lessonsReducer, undefined),
    playlists: actions.reduce(playlistsReducer, undefined),
  });

test('each lesson of the states course is in the state that its title names', async () => {
  const sync = await ask('/api/courses/lesson-states/sync');
  const summaries = sync.courseInfo.lessonSummaries;
  const ids = summaries.map(({ lessonId }: { lessonId: string }) => lessonId);
  const progress = await ask(`/api/lesson-progress?lessonIds=${ids.join('&lessonIds=')}`);
  const state = learned(
    courseActions.fetchSyncCourseSuccess({ courseId: 'lesson-states', withLoading: true }, sync),
    lessonActions.fetchLessonsProgressSuccess({ ids }, progress),
  );
  // The title starts with the expected status text, so a new sample lesson is covered as soon as
  // it is named after its state.
  for (const summary of summaries) {
    const { text } = lessonSelectors.getLessonStatus(summary, state, 'lesson-states');
    expect(`${summary.title} `).toMatch(new RegExp(`^${text}\\b`));
  }
});

test('what a learner has completed stays so with the next sync, by the rule of its course', async () => {
  const lesson = { entity: 'state-required', courseId: 'lesson-states', score: 100, successful: true };
  await ask('/api/Interactions/batch', [{ ClientId: 'a', type: 'attempt', attempt: 'b', ...lesson }]);
  const { courseProgress } = await ask('/api/courses/lesson-states/sync');
  expect(courseProgress).toMatchObject({ completed: true, percentageCompleted: 1 });
  // Exactly one date: the clone starts with none, and the single attempt above adds one.
  expect((await ask('/api/users/sync')).ks.lessonCompletedDates).toHaveLength(1);
});

// No request is needed here: the settings of the sample learner alone must lead to the limit. The
// lesson is unlocked, so that its lock can't come from prerequisites.
test('one sample learner has learned enough for today', () => {
  const { ks } = cloneLearner('uma@example.com').user;
  const { lessonCompletedDates } = ks;
  const progress = { lessonId: 'a', unlocked: true, opened: false, completed: false };
  const state = stateWith({ content: ks.content, lessonCompletedDates });
  expect(lessonSelectors.isLockedToday(progress, state)).toBe('limit');
});

test('the sample courses show every state of a course', async () => {
  const { items: collections } = await ask('/api/course-collections/sync');
  const ids = ['welcome', 'safety', 'service', 'till', 'sale', 'leading'];
  const progress = await ask(`/api/courseprogress/sync?courseIds=${ids.join('&courseIds=')}`);
  const playlists = ['first-month', 'refresher'];
  const state = learned(
    courseActions.fetchCoursesProgressSuccess({ ids }, progress),
    playlistActions.fetchPlaylistProgressesSuccess(
      { ids: playlists },
      await ask('/api/playlists/progress/sync', { ids: playlists }),
    ),
  );
  const summaries = collections.flatMap(
    ({ courses }: { courses: { courseId: string; planning: object }[] }) => courses,
  );
  // A status needs the planning from the collections and the progress from the state. A course
  // that stands in no collection has no summary, and the destructuring would throw.
  const statusOf = (id: string) => {
    const { planning } = summaries.find(({ courseId }: { courseId: string }) => courseId === id);
    return courseSelectors.getCourseStatus(id, planning, state);
  };
  expect(ids.map((id) => statusOf(id).id)).toEqual(['in-progress', 'complete', 'new', 'locked', 'locked', 'locked']);
  expect(statusOf('leading').lockedByPlaylists).toEqual(['first-month']);
});
