import { configActions } from '@/core/config/actions';
import { configSelectors } from '@/core/config/selectors';
import { HostedWebviewUtils } from '@/core/hostingPage';
import { Monitoring } from '@/core/monitoring/monitoring';
import { call, put, race, select, takeLatest, waitForAction } from '@/core/store/effects';
import { interactionQueue, type WaitLimits } from '@/core/tracking/interactionQueue';
import { interactionActions } from './actions';

/**
 * No minimum: the result was sent when the closing card showed, so often nothing is left to wait for. Nobody waits here for
 * other records that the back end has refused before.
 */
const LIMITS: WaitLimits = { timeout: 30_000, minimum: 0, isBrief: true };

const steps = [
  { wait: interactionQueue.waitForAttemptToSend, failure: 'Failed to send attempt' },
  { wait: interactionQueue.waitForQueueEmpty, failure: 'Failed to empty queue' },
];

/** Says whether everything has arrived. */
function* waitUntilSent() {
  for (const { wait, failure } of steps) {
    try {
      yield* call(wait, LIMITS);
    } catch (err) {
      Monitoring.captureEvent(failure, 'error', { err });
      return false;
    }
  }
  HostedWebviewUtils.triggerEvent('syncCompleted');
  return true;
}

/** Without a connection there is nothing to wait for, nor once it has gone: the queue sends the records later. */
function* sendAttemptAndEmptyQueueWorkflow() {
  const isOnline = yield* select(configSelectors.isOnline);
  const outcome = isOnline
    ? yield* race({ isSent: call(waitUntilSent), isOffline: waitForAction(configActions.setOnline, { online: false }) })
    : undefined;
  const { sendAttemptAndEmptyQueueSuccess: succeed, sendAttemptAndEmptyQueueFailure: fail } = interactionActions;
  yield* put(outcome?.isSent === false ? fail() : succeed());
}

/** The learner is not kept for ever: the queue goes on sending by itself. */
function* sendAttemptRetryLimitWorkflow() {
  const { retries, maxRetries } = (yield* select()).interactions;
  if (retries <= maxRetries) return;
  Monitoring.captureEvent('Failed to sync attempt! Tried 3 times', 'critical', {});
  yield* put(interactionActions.sendAttemptAndEmptyQueueSuccess());
}

export function* interactionWatchers() {
  yield* takeLatest(interactionActions.sendAttemptAndEmptyQueue, sendAttemptAndEmptyQueueWorkflow);
  yield* takeLatest(interactionActions.sendAttemptAndEmptyQueueFailure, sendAttemptRetryLimitWorkflow);
}
