import { createReducer } from '@reduxjs/toolkit';
import { courseActions } from '../courses/actions';
import { documentActions } from './actions';
import { initialDocumentsState } from './state';

export const documentsReducer = createReducer(initialDocumentsState, (on) => {
  on.addCase(courseActions.fetchSyncCourseSuccess, (state, { payload }) => {
    const { briefcaseDocuments = [], briefcaseDocumentsProgress = [] } = payload;
    for (const document of briefcaseDocuments) state.documents[document.id] = document;
    for (const progress of briefcaseDocumentsProgress) state.documentsProgress[progress.briefcaseDocumentId] = progress;
  });
  on.addCase(documentActions.updateDocumentsUnlock, ({ documentsProgress }, { payload }) => {
    for (const { id, unlocked } of payload.payload) {
      const progress = documentsProgress[id];
      if (progress) progress.unlocked = unlocked;
    }
  });
  on.addCase(documentActions.openDocument, ({ documentsProgress }, { payload }) => {
    const progress = documentsProgress[payload.documentId];
    if (progress) progress.opened = true;
  });
});
