/*
 * Runs the navigation reducer once per row on the same starting state and compares the whole
 * result. Each row names only the fields that should change, so a field that is cleared or
 * overwritten by mistake fails too.
 */
import { expect, test } from 'vitest';
import { navigationActions as did } from './actions';
import { navigationReducer } from './reducer';
import { initialNavigationState } from './state';

/**
 * Course, discussion and post are filled so that both clearing and keeping can be seen: opening
 * lesson "40" empties the discussion but leaves post "9" and course "12".
 */
const looking = {
  ...initialNavigationState,
  courseId: '12',
  course: { id: '12', from: { playlistId: '7' } },
  discussionId: '5',
  postId: '9',
};

test.each([
  ['another item of the course', did.didNavigateToLesson('40'), { lessonId: '40', discussionId: '' }],
  ['the same discussion', did.didNavigateToDiscussion('5'), {}],
  ['another discussion', did.didNavigateToDiscussion('6'), { discussionId: '6', postId: '' }],
  ['an assignment', did.didNavigateToAssessment('5'), { assessmentId: '5', discussionId: '', postId: '' }],
  ['a submission', did.didNavigateToSubmission('2', '1'), { assessmentId: '1', discussionId: '', postId: '2' }],
  ['a document', did.didNavigateToBriefcaseDocument('13', '3'), { documentId: '3', discussionId: '' }],
  ['a slide', did.didNavigateToSocialLearningSlide('40', '2'), { lessonId: '40', slideId: '2', discussionId: '' }],
  ['home', did.didNavigateToHome(), { course: { id: '', from: {} } }],
  ['an invitation', did.didNavigateToRegister('ab'), { inviteCode: 'ab' }],
])('looking at %s', (_, action, changes) => {
  expect(navigationReducer(looking, action)).toEqual({ ...looking, ...changes });
});
