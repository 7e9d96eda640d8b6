/*
 * Keeps the micro-credentials received so far, which course leads to which, the one being polled
 * and the state of the earned list. Credentials from a single fetch, a list page or a course all
 * go through take. It also ends the polling, since the workflow's loop goes on only while the
 * entry in polling is there. The cases change an Immer draft, so assigning to it leaves the
 * previous state intact.
 */
import { createReducer } from '@reduxjs/toolkit';
import { describeFailure } from '@/core/requests/errors';
import { asList } from '@/core/requests/loads';
import { courseActions } from '@/courseware/courses/actions';
import type { MicroCredential } from '@/courseware/courses/state';
import { microCredentialActions } from './actions';
import { initialMicroCredentialsState, type MicroCredentialsState } from './state';

function take({ byId, polling }: MicroCredentialsState, credential: MicroCredential) {
  byId[credential.id] = credential;
  if (credential.earned) delete polling[credential.id];
}

export const microCredentialsReducer = createReducer(initialMicroCredentialsState, (on) => {
  on.addCase(microCredentialActions.pollMicroCredential, (state, { payload }) => {
    // A new map rather than a further key, so at most one credential is polled at a time.
    state.polling = { [payload.id]: true };
  });
  on.addCase(microCredentialActions.fetchMicroCredentialSuccess, (state, { payload }) => take(state, payload));

  on.addCase(microCredentialActions.fetchEarnedMicroCredentials, ({ earnedList }) => {
    earnedList.isLoading = true;
    earnedList.error = '';
  });
  on.addCase(microCredentialActions.fetchEarnedMicroCredentialsSuccess, (state, { payload, askedFor }) => {
    const items = asList(payload.items);
    for (const credential of items) take(state, credential);
    const { earnedList } = state;
    earnedList.isLoading = false;
    earnedList.totalCount = payload.totalCount;
    // An empty page leaves nextPage where it was, so the same page can be asked for again later.
    // Once page 1 has brought items, it is 2.
    if (items.length) earnedList.nextPage = askedFor.page + 1;
  });
  on.addCase(microCredentialActions.fetchEarnedMicroCredentialsFailure, ({ earnedList }, { payload }) => {
    // The pages that came before stay, and so do totalCount and nextPage.
    earnedList.isLoading = false;
    earnedList.error = describeFailure(payload).message;
  });

  on.addCase(courseActions.fetchSyncCourseSuccess, (state, { payload: { courseInfo } }) => {
    if (!courseInfo) return;
    const { id, microCredential } = courseInfo;
    // The course may have led to one before.
    delete state.byCourseId[id];
    // A course that no longer leads to a credential has lost its link by now, while the credential
    // itself stays in byId.
    if (!microCredential) return;
    take(state, microCredential);
    state.byCourseId[id] = microCredential.id;
  });
});
