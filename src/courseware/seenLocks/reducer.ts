/*
 * Remembers which lessons, courses and documents were locked when their unlock results last came
 * in. All three kinds share one map of ids, which wasUnlocked consults before it believes the
 * progress of an item.
 */
import { createReducer } from '@reduxjs/toolkit';
import { courseActions } from '../courses/actions';
import { documentActions } from '../documents/actions';
import { lessonActions } from '../lessons/actions';
import type { UnlockPayloadItem } from '../records';
import { initialSeenLocks, type SeenLocks } from './state';

function look({ ids }: SeenLocks, items: UnlockPayloadItem[]) {
  for (const { id, unlocked } of items) {
    // The id is removed, not set to false, because wasUnlocked asks only whether the key exists.
    if (unlocked) delete ids[id];
    else ids[id] = true;
  }
}

export const seenLocksReducer = createReducer(initialSeenLocks, (on) => {
  on.addCase(lessonActions.updateLessonsUnlock, (locks, { payload }) => look(locks, payload.items));
  on.addCase(courseActions.updateCoursesUnlock, (locks, { payload }) => look(locks, payload.items));
  // This action carries its list under `payload`, where the other two use `items`.
  on.addCase(documentActions.updateDocumentsUnlock, (locks, { payload }) => look(locks, payload.payload));
});
