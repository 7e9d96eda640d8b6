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
  expect(getState().courseware.microCredentials.polling).toEqual(isPolled ? { 'credential-leading': true } : {});
  expect(requests.includes('/api/app/micro-credentials/credential-leading')).toBe(isPolled);
});

test('one that is still to be issued is asked for again after a reload, and beside another', async () => {
  const { dispatch, getState, until, requests } = startLearner('noa@example.com');
  dispatch(courseActions.fetchSyncCourse('leading'));
  await until('FETCH_SYNC_COURSE_COMPLETED');
  const { coursesProgress } = getState().courseware.courses;
  const known = coursesProgress.leading as CourseProgress;
  dispatch(
    courseActions.fetchCoursesProgressSuccess(
      { ids: ['leading'] },
      { totalCount: 1, items: [{ ...known, completed: true, completedDate: new Date().toISOString() }] },
    ),
  );
  dispatch(courseActions.fetchSyncCourseCompleted('leading'));
  dispatch(microCredentialActions.pollMicroCredential('credential-safety'));
  await until('FETCH_MICRO_CREDENTIAL_SUCCESS');
  await vi.waitFor(() =>
    expect(getState().courseware.microCredentials.polling).toEqual({ 'credential-leading': true }),
  );
  const askedFor = requests.filter((path) => path.includes('micro-credentials'));
  expect(new Set(askedFor)).toHaveLength(2);
});
