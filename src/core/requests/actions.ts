import { type Action, actionCreator } from '@/core/store/actions';
import type { RequestData } from './encoding';
import type { Path } from './endpoints';
import type { KsErrorResponse } from './errors';

enum RequestActionType {
  AUTHED_GET_REQUEST = 'AUTHED_GET_REQUEST',
  AUTHED_POST_REQUEST = 'AUTHED_POST_REQUEST',
  AUTHED_PUT_REQUEST = 'AUTHED_PUT_REQUEST',
  AUTHED_PATCH_REQUEST = 'AUTHED_PATCH_REQUEST',
  AUTHED_DELETE_REQUEST = 'AUTHED_DELETE_REQUEST',
  UNAUTHED_GET_REQUEST = 'UNAUTHED_GET_REQUEST',
  UNAUTHED_POST_REQUEST = 'UNAUTHED_POST_REQUEST',
}

export type RequestPayload<Reply = never, Success extends Action = Action, Failure extends Action = Action> = {
  /** A path of `endpoints`, which knows its reply. */
  uri: Path<Reply>;
  successAction: (reply: Reply) => Success;
  failureAction: (error?: KsErrorResponse) => Failure;
  /** The query of a GET, the body of any other request. */
  data?: RequestData;
  headers?: Record<string, string>;
  /** False keeps the server's own message in place of the translated one for its code. */
  overrideErrorMessage?: boolean;
  /** Sends no credential. An expired one would be refused, whatever the request is about. */
  isAnonymous?: true;
  /** Another base address than the data API's. */
  url?: string;
};

export type RequestAction<Success extends Action = Action, Failure extends Action = Action> = Action<
  RequestActionType,
  Omit<RequestPayload<never, Success, Failure>, 'uri'> & { uri: string }
>;

const requestCreator = (type: RequestActionType) => {
  const create = <Reply, Success extends Action, Failure extends Action>(
    payload: RequestPayload<Reply, Success, Failure>,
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
