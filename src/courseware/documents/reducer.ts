import { createReducer } from '@reduxjs/toolkit';
import { recordOf } from '@/core/utilities';
import { courseActions } from '../courses/actions';
import { documentActions } from './actions';
import { initialDocumentsState } from './state';

export const documentsReducer = createReducer(initialDocumentsState, (on) => {
  on.addCase(courseActions.fetchSyncCourseSuccess, (state, { payload }) => {
    for (const document of payload.briefcaseDocuments ?? []) state.documents[document.id] = document;
    for (const progress of payload.briefcaseDocumentsProgress ?? [])
      state.documentsProgress[progress.briefcaseDocumentId] = progress;
  });
  on.addCase(documentActions.updateDocumentsUnlock, ({ documentsProgress }, { payload }) => {
    for (const { id, unlocked } of payload.payload) {
      const progress = recordOf(documentsProgress, id);
      if (progress) progress.unlocked = unlocked;
    }
  });
  on.addCase(documentActions.openDocument, ({ documentsProgress }, { payload }) => {
    const progress = recordOf(documentsProgress, payload.documentId);
    if (progress) progress.opened = true;
  });
});
