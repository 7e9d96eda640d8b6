/*
 * Names the action that the start dispatches just before it opens the first route.
 */
import { actionCreator } from '@/core/store/actions';

export const APPLICATION_RESUME = 'APPLICATION_RESUME';

export const applicationResume = actionCreator(APPLICATION_RESUME);
