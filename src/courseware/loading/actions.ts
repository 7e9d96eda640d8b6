/*
 * Defines the pair of actions that switch the courseware's loading flag.
 */
import { actionCreator } from '@/core/store/actions';

export const coursewareLoadingActions = {
  startLoading: actionCreator('START_COURSEWARE_LOADING'),
  stopLoading: actionCreator('STOP_COURSEWARE_LOADING'),
};
