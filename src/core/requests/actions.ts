import { type Action, actionCreator } from '@/core/store/actions';
import type { RequestData } from './encoding';
import type { KsErrorResponse } from './errors';

export enum RequestActionType {
  AUTHED_GET_REQUEST = 'AUTHED_GET_REQUEST',
  AUTHED_POST_REQUEST = 'AUTHED_POST_REQUEST',
  AUTHED_PUT_REQUEST = 'AUTHED_PUT_REQUEST',
  AUTHED_PATCH_REQUEST = 'AUTHED_PATCH_REQUEST',
  AUTHED_DELETE_REQUEST = 'AUTHED_DELETE_REQUEST',
  UNAUTHED_GET_REQUEST = 'UNAUTHED_GET_REQUEST',
  UNAUTHED_POST_REQUEST = 'UNAUTHED_POST_REQUEST',
}

export type RequestPayload<Success extends Action = Action, Failure extends Action = Action> = {
  /** A path of `endpoints`, or one that the feature builds itself. */
  uri: string;
  /** The type of an action, or the creator that turns the reply into one. */
  successAction: Success['type'] | ((reply: never) => Success);
  failureAction: Failure['type'] | ((error?: KsErrorResponse) => Failure);
  /** The query of a GET, the body of any other request. */
  data?: RequestData;
  headers?: Record<string, string>;
  /** False keeps the server's own message in place of the translated one for its code. */
  overrideErrorMessage?: boolean;
  /** Another base address than the data API's. */
  url?: string;
};

export type RequestAction<Success extends Action = Action, Failure extends Action = Action> = Action<
  RequestActionType,
  RequestPayload<Success, Failure>
>;

const requestCreator = (type: RequestActionType) => {
  const create = <Success extends Action, Failure extends Action>(
    payload: RequestPayload<Success, Failure>,
  ): RequestAction<Success, Failure> => ({ type, payload });
  return Object.assign(create, { type });
};

export const getAuthed = requestCreator(RequestActionType.AUTHED_GET_REQUEST);
export const postAuthed = requestCreator(RequestActionType.AUTHED_POST_REQUEST);
export const putAuthed = requestCreator(RequestActionType.AUTHED_PUT_REQUEST);
export const patchAuthed = requestCreator(RequestActionType.AUTHED_PATCH_REQUEST);
export const deleteAuthed = requestCreator(RequestActionType.AUTHED_DELETE_REQUEST);
export const getUnauthed = requestCreator(RequestActionType.UNAUTHED_GET_REQUEST);
export const postUnauthed = requestCreator(RequestActionType.UNAUTHED_POST_REQUEST);

export const requestCreators = [
  getAuthed,
  postAuthed,
  putAuthed,
  patchAuthed,
  deleteAuthed,
  getUnauthed,
  postUnauthed,
] as const;

/** Follows every request that was sent, whatever became of it. */
export const requestCompleted = actionCreator('REQUEST_COMPLETED');
