/*
 * Drives a learner's store and checks when the credential of a course is asked for. The first
 * table covers a course that is completed during the visit, the second one that was completed
 * before it was opened. Both wait for the course to load first, since the link from course to
 * credential arrives with it.
 */
import { expect, test, vi } from 'vitest';
import { startLearner } from '@/app/testing';
import { courseActions } from '@/courseware/courses/actions';
import type { CourseProgress } from '@/courseware/courses/progress';
import { microCredentialActions } from './actions';

test.each([
  ['a learner on their own asks for the credential of a completed course', 'noa@example.com', 'leading', true, true],
  ['not before it is completed', 'noa@example.com', 'leading', false, false],
  ['a course without one has nothing to ask for', 'noa@example.com', 'service', true, false],
  ['others get none', 'ada@example.com', 'leading', true, false],
])('%s', async (_, like, courseId, isCompleted, isPolled) => {
  const { dispatch, getState, until, requests } = startLearner(like);
  dispatch(courseActions.fetchSyncCourse(courseId));
  await until('FETCH_SYNC_COURSE_COMPLETED');
  dispatch(courseActions.updateCourseCompleted(courseId, isCompleted, false, 1, 1, 1));
  // Nothing is awaited here: the polling entry and the first request have to be there as soon as
  // the dispatch returns.
  expect(getState().courseware.microCredentials.polling).toEqual(isPolled ? { 'credential-leading': true } : {});
  expect(requests.includes('/api/app/micro-credentials/credential-leading')).toBe(isPolled);
});

test.each([
  ['again and again, after a reload, too', 'now', () => new Date().toISOString(), 2],
  ['once a visit', 'long ago', () => '2024-03-01T09:00:00Z', 1],
])('one that is still to be issued is asked for %s where its course was completed %s', async (_, __, when, times) => {
  // Just setTimeout is faked, which holds the pause between two requests. Date stays real, so the
  // first row's date is truly now.
  vi.useFakeTimers({ toFake: ['setTimeout'] });
  const { dispatch, getState, until, requests } = startLearner('noa@example.com');
  dispatch(courseActions.fetchSyncCourse('leading'));
  await until('FETCH_SYNC_COURSE_COMPLETED');
  const known = getState().courseware.courses.coursesProgress.leading as CourseProgress;
  const progress = { ...known, completed: true, completedDate: when() };
  // The progress has to be in the store before the next action, because the workflow that answers
  // it reads completed and completedDate from there.
  dispatch(courseActions.fetchCoursesProgressSuccess({ ids: ['leading'] }, { totalCount: 1, items: [progress] }));
  dispatch(courseActions.fetchSyncCourseCompleted('leading'));
  await until('FETCH_MICRO_CREDENTIAL_SUCCESS');
  // A little longer than the pause of 2000 ms: a polled credential is asked for a second time, one
  // that is fetched once is not.
  await vi.advanceTimersByTimeAsync(2100);
  const askedFor = () => requests.filter((path) => path.endsWith('credential-leading'));
  expect(askedFor()).toHaveLength(times);
  // The next one takes its place.
  dispatch(microCredentialActions.pollMicroCredential('credential-safety'));
  await until('FETCH_MICRO_CREDENTIAL_SUCCESS');
  await vi.advanceTimersByTimeAsync(2100);
  // Another pause has gone by and the count still stands at 2 or 1, so the first loop has ended.
  expect(askedFor()).toHaveLength(times);
  vi.useRealTimers();
});
