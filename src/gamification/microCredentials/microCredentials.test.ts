import { expect, test } from 'vitest';
import { startLearner } from '@/app/testing';
import { courseActions } from '@/courseware/courses/actions';
import { microCredentialActions } from './actions';

test.each([
  ['a learner on their own asks for the credential of a new course', 'noa@example.com', 'leading', false, true],
  ['one who had completed it before does not', 'noa@example.com', 'leading', true, false],
  ['a course without one has nothing to ask for', 'noa@example.com', 'service', false, false],
  ['others get none', 'ada@example.com', 'leading', false, false],
])('%s', async (_, like, courseId, wasCompletedBefore, isPolled) => {
  const { dispatch, getState, until, requests } = startLearner(like);
  dispatch(courseActions.fetchSyncCourse(courseId));
  await until('FETCH_SYNC_COURSE_COMPLETED');
  dispatch(courseActions.updateCourseCompleted(courseId, true, wasCompletedBefore, 100, 1, 1));
  expect(getState().courseware.microCredentials.polling).toEqual(isPolled ? { 'credential-leading': true } : {});
  expect(requests.includes('/api/app/micro-credentials/credential-leading')).toBe(isPolled);
});

test('only the newest credential is asked for, until it is there', async () => {
  const { dispatch, getState, until, requests } = startLearner('noa@example.com');
  dispatch(microCredentialActions.pollMicroCredential('credential-leading'));
  await until('FETCH_MICRO_CREDENTIAL_SUCCESS');
  dispatch(microCredentialActions.pollMicroCredential('credential-safety'));
  expect(getState().courseware.microCredentials.polling).toEqual({ 'credential-safety': true });
  await until('FETCH_MICRO_CREDENTIAL_SUCCESS');
  expect(getState().courseware.microCredentials.polling).toEqual({});
  expect(requests.filter((path) => path.includes('micro-credentials'))).toHaveLength(2);
});
