/*
 * Declares the request that registers the current user for a group training session. The caller
 * gives only the session id; the user id is read from the state when the request is built.
 */
import { endpoints } from '@/core/requests/endpoints';
import { load } from '@/core/requests/loads';
import { userSelectors } from '@/session/user/selectors';

export const groupTrainingActions = {
  ...load(
    'registerGroupTrainingSession',
    'REGISTER_GROUP_TRAINING_SESSION',
    (sessionId: string) => ({ sessionId }),
    ({ sessionId }, state) => ({
      method: 'POST',
      uri: endpoints.groupTrainingSession(sessionId),
      data: { appUserId: userSelectors.getId(state) },
      onlyNewest: true,
    }),
  ),
};
