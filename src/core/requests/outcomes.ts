import { createAction } from '@/core/store/actions';
import type { KsErrorResponse } from './errors';

/**
 * A creator for actions that tell how a load ended. What was asked for is its first argument and stands beside the
 * payload: whoever waits for one of several loads of a kind knows its own.
 */
export function outcomeCreator<T extends string, Asked, A extends unknown[], P>(
  type: T,
  payload: (askedFor: Asked, ...args: A) => P,
) {
  const creator = (askedFor: Asked, ...args: A) => ({ ...createAction(type, payload(askedFor, ...args)), askedFor });
  return Object.assign(creator, { type });
}

export const failureCreator = <T extends string>(type: T) =>
  outcomeCreator(type, (_askedFor: string | string[] | object, error?: KsErrorResponse) => error);
