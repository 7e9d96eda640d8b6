/*
 * Keeps the documents and their progress in step with course syncs, unlocks and openings. A sync
 * replaces a course's documents, while the other two actions only change flags of progress that is
 * already stored. Assigning to the state is fine here because `createReducer` hands each case an
 * Immer draft.
 */
import { createReducer } from '@reduxjs/toolkit';
import { recordOf } from '@/core/utilities';
import { courseActions } from '../courses/actions';
import { documentActions } from './actions';
import { initialDocumentsState } from './state';

export const documentsReducer = createReducer(initialDocumentsState, (on) => {
  on.addCase(courseActions.fetchSyncCourseSuccess, ({ documents, documentsProgress }, { payload }) => {
    const { courseInfo, briefcaseDocuments, briefcaseDocumentsProgress } = payload;
    if (!courseInfo) return;
    // The whole list tells, too, what the course no longer has.
    for (const { id, courseId } of Object.values(documents)) if (courseId === courseInfo.id) delete documents[id];
    // This has to follow the deletion, or the new entries would go too. A missing list counts as
    // empty and leaves the course without documents.
    for (const document of briefcaseDocuments ?? []) documents[document.id] = document;
    for (const progress of briefcaseDocumentsProgress ?? []) {
      // Stored `opened: true` with an incoming `false` stays true; `unlocked` is taken as it
      // comes.
      const { briefcaseDocumentId: id, opened } = progress;
      // That it was opened here may still be on its way.
      documentsProgress[id] = { ...progress, opened: opened || Boolean(recordOf(documentsProgress, id)?.opened) };
    }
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
