import { appConfig } from '@/core/config/appConfig';
import { isNetworkOnline } from '@/core/device/network';
import { Monitoring } from '@/core/monitoring/monitoring';
import type { Action } from '@/core/store/actions';
import { call, put, type Step, select, takeEvery } from '@/core/store/effects';
import { type RequestAction, requestCompleted, requestCreators } from './actions';
import { askInBatches } from './batches';
import type { RequestData } from './encoding';
import type { KsErrorResponse, RequestFailure } from './errors';
import { type AuthToken, type HttpMethod, httpFetch } from './httpClient';
import { readOnce } from './reads';
import { requestSession } from './requestSession';
import { getServerErrorMessage } from './serverErrors';

const needsCredential = ({ type }: RequestAction) => type.startsWith('AUTHED');
const methodOf = ({ type }: RequestAction) => type.split('_')[1] as HttpMethod;
const addressOf = ({ payload: { uri, url = appConfig.QUOBB_API } }: RequestAction) => `${url}/${uri}`;

async function send(request: RequestAction, token?: AuthToken): Promise<{ reply?: unknown; failure?: RequestFailure }> {
  const { data, headers } = request.payload;
  const method = methodOf(request);
  const locale = globalThis.__contentLang ?? __l10n.language;
  const ask = (data?: RequestData) =>
    httpFetch(method, addressOf(request), token, data, undefined, headers, false, locale);
  try {
    const question = JSON.stringify([addressOf(request), data, headers, locale, token?.value]);
    return { reply: await (method === 'GET' ? readOnce(question, () => askInBatches(data, ask)) : ask(data)) };
  } catch (failure) {
    return { failure: failure as RequestFailure };
  }
}

/** Nobody waits for it any more. */
const isGivenUp = (failure?: RequestFailure) => (failure as Partial<Error> | undefined)?.name === 'AbortError';

/** Refusals and lost connections belong to normal life; a server that fails does not. */
function isReported(failure: RequestFailure): boolean {
  // Each browser has words of its own for a lost connection, but all throw the same kind of error.
  const isLineLost = failure instanceof TypeError;
  return isNetworkOnline() && !isLineLost && (!failure.statusCode || failure.statusCode >= 500);
}

function report(request: RequestAction, failure: RequestFailure, details: { tokenType?: string; time: string }): void {
  const { uri, data = {} } = request.payload;
  // What a learner signs in with is never reported.
  const isSecret = !needsCredential(request) || 'password' in data;
  Monitoring.captureEvent(`${methodOf(request)} /${uri} - failed`, 'error', {
    requestMethod: methodOf(request),
    url: addressOf(request),
    payload: isSecret ? {} : data,
    error: isSecret && failure.requestBody ? { ...failure, requestBody: undefined } : failure,
    errorResponse: failure.errorResponse,
    statusCode: failure.statusCode,
    message: failure.message,
    ...details,
  });
}

/** The learner reads the message for the code in their own language, unless the request wants the server's words. */
function toErrorResponse({ errorResponse, statusCode }: RequestFailure, translate = true): KsErrorResponse | undefined {
  if (!errorResponse) return undefined;
  const message = translate ? getServerErrorMessage(errorResponse.code) : errorResponse.message;
  return { ...errorResponse, message, statusCode: statusCode ?? errorResponse.statusCode };
}

function* tell<Value>(outcome: string | ((value: Value) => Action), value: Value) {
  const action = typeof outcome === 'function' ? outcome(value) : { type: outcome, payload: value };
  yield* put(action);
  return action;
}

/** A reply that the action or a reducer can't take is a failure: nobody waits for a success that never comes. */
function* tellSuccess({ payload: { uri, successAction, failureAction } }: RequestAction, reply: unknown) {
  try {
    return yield* tell(successAction, reply as never);
  } catch (error) {
    Monitoring.captureException(error, { uri });
    return yield* tell(failureAction, undefined);
  }
}

/** Carries out a request. Gives the action that told its outcome; a reply for a learner who is gone has none. */
export function* requestSaga(request: RequestAction): Step<Action | undefined> {
  const { uri, failureAction, overrideErrorMessage, isAnonymous } = request.payload;
  const userIdWhenRequestBegins = yield* select(requestSession.getId);
  const token = isAnonymous ? undefined : yield* select(requestSession.getToken);

  if (needsCredential(request) && !token) {
    const refused = yield* tell(failureAction, { type: 'Error', message: 'Unauthorized.' });
    // Where nobody is signed in there is nothing to end, least of all the session of another tab.
    if (userIdWhenRequestBegins) yield* put(requestSession.signOut());
    return refused;
  }

  try {
    const start = Date.now();
    const { reply, failure } = yield* call(send, request, token);
    if (isGivenUp(failure)) return undefined;
    const time = Date.now() - start;
    globalThis.__networkMonitor?.addNetworkLatency(time);
    if (failure) {
      if (isReported(failure)) report(request, failure, { tokenType: token?.type, time: `${time} ms` });
      return yield* tell(failureAction, toErrorResponse(failure, overrideErrorMessage));
    }
    const userIdWhenRequestCompletes = yield* select(requestSession.getId);
    if (needsCredential(request) && userIdWhenRequestBegins && userIdWhenRequestBegins !== userIdWhenRequestCompletes) {
      const details = { type: request.type, uri, userIdWhenRequestBegins, userIdWhenRequestCompletes };
      Monitoring.captureEvent('Received response for different user!', 'warning', details);
      return undefined;
    }
    return yield* tellSuccess(request, reply);
  } finally {
    yield* put(requestCompleted());
  }
}

/**
 * Sends a request and waits for what becomes of this very request: its success or its failure action, which the store
 * holds by then. Nothing, when the learner who asked is gone. A workflow that ends before hears no more of it, and neither
 * does the store.
 */
export function* sendRequest<Success extends Action, Failure extends Action>(request: RequestAction<Success, Failure>) {
  return (yield* call(requestSaga, request)) as Success | Failure | undefined;
}

export function* requestWatchers() {
  yield* takeEvery(requestCreators, requestSaga);
}
