/*
 * Tracks documents that open, by listening for `updateDocumentsUnlock`.
 */
import { takeEvery } from '@/core/store/effects';
import { appTracker, trackingPlan } from '@/core/tracking/tracking';
import { documentActions } from './actions';

/** Each lock that has really opened, once. */
function documentUnlockedTrackingWorkflow({ payload }: ReturnType<typeof documentActions.updateDocumentsUnlock>) {
  // Of three items, one still locked, one open before and one newly open, only the last is
  // reported, to both `appTracker` and `trackingPlan`.
  for (const { id, title } of payload.payload.filter((item) => item.unlocked && !item.wasUnlocked)) {
    appTracker.trackEvent({ type: 'event', name: 'document-unlocked', id, value: title });
    trackingPlan.documentUnlocked({ id });
  }
}

export function* documentWatchers() {
  yield* takeEvery(documentActions.updateDocumentsUnlock, documentUnlockedTrackingWorkflow);
}
