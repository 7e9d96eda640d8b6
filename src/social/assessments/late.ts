/*
 * Supplies what assessments need once they are in use: the reducer, the watchers and the two
 * routes with their loading. On entry a route's `load` fetches what its screen shows, and `renew`
 * asks again for what may have changed. The assessment and its access come before a submission's
 * own data, because the store has to tell first whether the submission is open.
 */
import { lazyWithRetry } from '@/core/lazyWithRetry';
import { hasSucceeded, waitForOutcome } from '@/core/requests/loads';
import { navigationActions as did } from '@/core/router/actions';
import { route } from '@/core/router/records';
import { all, call, put, select } from '@/core/store/effects';
import type { RootState } from '@/core/store/state';
import { toCourseOf } from '@/courseware/courses/origin';
import { lessonActions } from '@/courseware/lessons/actions';
import { recordsOf } from '@/courseware/lessons/activities';
import { loadActivityAccess } from '@/courseware/lessons/workflows';
import { closureOf } from '@/courseware/lockedDialog/closures';
import { markAsOpened } from '../activities/workflows';
import { assessmentActions } from './actions';
import { assessmentsReducer } from './reducer';
import { assessmentSelectors } from './selectors';
import { assessmentWatchers } from './workflows';

// Runs on import, and has to, because markAsOpened and other code that goes by activity type find
// the assessment through this entry.
recordsOf.Assessment = (id, state) => assessmentSelectors.getAssessmentItem(id)(state);

export const reducers = { courseware: { assessments: assessmentsReducer } };

export const watchers = [assessmentWatchers];

/**
 * Gives false at once if the assessment or its progress fails to load, so access is looked into
 * only when there is a record to judge by.
 */
function* loadAssessment(id: string) {
  const outcome = yield* waitForOutcome(assessmentActions.fetchAssessmentWithProgress(id));
  return hasSucceeded(outcome) && (yield* loadActivityAccess(id, 'Assessment'));
}

/**
 * Sends three requests without waiting for their outcomes. It does not check whether the
 * submission is open; that is up to the caller.
 */
function* loadSubmission({ assessmentId, postId }: { assessmentId: string; postId: string }) {
  yield* put(assessmentActions.fetchFeedback(assessmentId, postId));
  yield* put(assessmentActions.fetchPostItem(assessmentId, postId));
  yield* put(assessmentActions.fetchPostComments(assessmentId, postId));
}

/** A submission is as closed as its list. What is closed isn't asked for. */
const isSubmissionOpen = (id: string, postId: string) => (state: RootState) =>
  Boolean(assessmentSelectors.getAssessmentItem(id)(state)) &&
  !closureOf.activity(id, 'Assessment')(state) &&
  !assessmentSelectors.isHidden(id, postId)(state);

const Submission = lazyWithRetry(() => import('./Submission'), 'Submission');

export const routes = [
  route('assignment', {
    component: lazyWithRetry(() => import('./Assessment'), 'Assessment'),
    stackIndex: 3,
    locked: true,
    splitViewLayout: {
      main: { toolbarBehaviour: 'transparent', getTitle: assessmentSelectors.getTitle },
      parents: ['course'],
      detailPlaceholder: lazyWithRetry(() => import('./SubmissionDetailPlaceholder'), 'SubmissionDetailPlaceholder'),
    },
    entered: ({ id }) => did.didNavigateToAssessment(id),
    *load({ id }) {
      // It is pressed next, and by then the line may be gone. What does not come is asked for again.
      Submission.preload().catch(() => undefined);
      // With the first page, since a wide window opens the newest post beside the list.
      const [hasCome] = yield* all([call(loadAssessment, id), waitForOutcome(assessmentActions.fetchPosts(id))]);
      // Only the assessment's result counts. The posts are waited for as well, but if they fail
      // the screen still opens and the list shows the failure.
      return hasCome;
    },
    loaded: markAsOpened('Assessment'),
    // Asks for progress twice over, once for the assessment itself and once for its entry among
    // the lessons, since these are separate requests.
    *renew({ id }) {
      yield* put(assessmentActions.fetchAssessmentProgress(id));
      yield* put(lessonActions.fetchLessonsProgress([id]));
      yield* put(assessmentActions.fetchPosts(id));
    },
    parent: toCourseOf((id, state) => assessmentSelectors.getAssessmentItem(id)(state)),
    searchItemType: 'Assignment',
    // Names the submission to open beside the list. A closed assessment or a list without a
    // fitting post gives undefined, and the space is left to the placeholder.
    detail({ id }, state) {
      const isClosed = closureOf.activity(id, 'Assessment')(state);
      const postId = isClosed ? undefined : assessmentSelectors.getPostForAssignment(id)(state);
      return postId ? { routeName: 'submission', params: { assessmentId: id, postId } } : undefined;
    },
  }),
  route('submission', {
    component: Submission,
    stackIndex: 4,
    locked: true,
    splitViewLayout: {
      main: { toolbarBehaviour: 'transparent', getTitle: assessmentSelectors.getSubmissionTitle },
      parents: ['assignment'],
    },
    entered: ({ postId, assessmentId }) => did.didNavigateToSubmission(postId, assessmentId),
    *load({ assessmentId, postId }) {
      const isKnown = yield* select(assessmentSelectors.getProgress(assessmentId));
      // Coming from the list, progress and assessment are in the store and an open submission goes
      // straight to its three requests. Opened by its address, nothing is known yet, so the
      // assessment is loaded first.
      if (!isKnown || !(yield* select(isSubmissionOpen(assessmentId, postId)))) {
        yield* loadAssessment(assessmentId);
        // Asked again because loading has changed the store. The store decides here, not the
        // result of loadAssessment: still closed, hidden or without a record means that nothing
        // more is fetched.
        if (!(yield* select(isSubmissionOpen(assessmentId, postId)))) return;
        yield* put(assessmentActions.fetchPosts(assessmentId));
      }
      yield* loadSubmission({ assessmentId, postId });
    },
    *renew(ids) {
      // It may have been graded.
      yield* put(assessmentActions.fetchAssessmentProgress(ids.assessmentId));
      // Feedback is among these requests, so a new grade and the words that go with it are renewed
      // together.
      yield* loadSubmission(ids);
    },
    // The same id goes by another name one level up: assessmentId here is the assignment route's
    // id.
    parent: ({ assessmentId }) => ({ routeName: 'assignment', params: { id: assessmentId } }),
  }),
] as const;
