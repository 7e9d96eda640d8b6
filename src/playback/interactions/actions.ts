import { actionCreator } from '@/core/store/actions';

/** After a lesson: everything that the learner did in it goes to the back end before the app moves on. */
export const interactionActions = {
  sendAttemptAndEmptyQueue: actionCreator('SEND_ATTEMPT_AND_EMPTY_QUEUE'),
  sendAttemptAndEmptyQueueSuccess: actionCreator('SEND_ATTEMPT_AND_EMPTY_QUEUE_SUCCESS'),
  sendAttemptAndEmptyQueueFailure: actionCreator('SEND_ATTEMPT_AND_EMPTY_QUEUE_FAILURE'),
};
