import { timeLimit } from '@slides/utilities';
import { APP_VERSION, appConfig } from '@/core/config/appConfig';
import { isNetworkOnline } from '@/core/device/network';
import { platform } from '@/core/device/platform';
import { Monitoring } from '@/core/monitoring/monitoring';
import { isRefusal, type RequestFailure } from '@/core/requests/errors';
import { type AuthToken, httpFetch, joinApiUrl } from '@/core/requests/httpClient';
import { requestSession } from '@/core/requests/requestSession';
import { __store } from '@/core/store/createAppStore';
import { type InteractionQueueElement, interactionStore, type QueueOwner } from './interactionStore';
import { interactionKindOf, withoutSecrets } from './records';

const BATCH_SIZE = 20;
const IDLE = 5000;
const REQUEST_TIME = 60_000;
const FIRST_WAIT = 1000;
const LONGEST_WAIT = 10_000;
/**
 * After so many refusals a record is dropped. One refusal is not enough, since it may be a short outage; but no record
 * may block the others for long.
 */
const REFUSALS = 3;

/** Nobody, while nobody is signed in. */
export function getOwner(): QueueOwner | undefined {
  const state = __store.getState?.();
  if (!state) return undefined;
  const [userId, applicationId] = [requestSession.getId(state), requestSession.getApplicationId(state)];
  return userId && applicationId ? { userId, applicationId } : undefined;
}

export const getQueueToken = (): AuthToken | undefined => requestSession.getToken?.(__store.getState());

/**
 * Brings the ids of the records that the back end has taken. A reply without a list doesn't come from the back end, but
 * for example from a public network that wants a sign-in: it counts as a lost connection.
 */
export async function postRecords(batch: InteractionQueueElement[], token: AuthToken): Promise<string[]> {
  const records = batch.map(({ toPost }) => ({ endpoint: interactionKindOf(toPost), ...toPost }));
  const taken = await httpFetch<string[]>(
    'POST',
    joinApiUrl(appConfig.QUOBB_API, 'api/Interactions/batch'),
    token,
    records,
    undefined,
    { Platform: platform.get(), AppVersion: APP_VERSION },
    false,
    globalThis.__l10n?.language,
    timeLimit(REQUEST_TIME),
  );
  if (!Array.isArray(taken)) throw new Error('The reply names no records');
  return taken;
}

let failures = 0;
let size = BATCH_SIZE;

const growing = (count: number) => FIRST_WAIT * 1.5 ** count;

/** Goes to the end of the line for a while; the third refusal is the last. */
async function refuse({ id }: InteractionQueueElement, failure?: RequestFailure): Promise<void> {
  const element = await interactionStore.updateElement(id, (current) => ({
    ...current,
    serverErrors: current.serverErrors + 1,
    startedWorking: 0,
    notBefore: Date.now() + 10 * growing(current.serverErrors),
  }));
  if (!element || element.serverErrors < REFUSALS) return;
  const { userId, applicationId, toPost, serverErrors } = element;
  Monitoring.captureEvent('dropping interaction due to too many server errors', 'critical', {
    category: 'synchronisation',
    issue: 'interaction-triggered-server-error',
    clientId: id,
    userId,
    applicationId,
    serverErrors,
    toPost: withoutSecrets(toPost),
    errorStatus: failure?.statusCode ?? 0,
    errorResponse: failure?.errorResponse,
  });
  await interactionStore.remove([id]);
}

/** Brings the time until the next try. */
async function handleFailure(batch: InteractionQueueElement[], failure: RequestFailure): Promise<number> {
  const { statusCode = 0 } = failure;
  const [first, ...others] = batch;
  // Some record in it may be the cause: smaller batches find it.
  if (statusCode >= 400) size = Math.ceil(batch.length / 2);
  if (isRefusal(statusCode)) {
    if (first && !others.length) await refuse(first, failure);
    else await interactionStore.release(batch.map(({ id }) => id));
    return 0;
  }
  if (first && !others.length && statusCode >= 500) {
    const notBefore = Date.now() + 10 * growing(failures);
    await interactionStore.updateElement(first.id, (element) => ({ ...element, startedWorking: 0, notBefore }));
  } else {
    await interactionStore.release(batch.map(({ id }) => id));
  }
  const wait = growing(failures);
  Monitoring.captureEvent('timed out or failed to send batch', 'warning', {
    interactionIds: batch.map(({ id }) => id),
    errorCode: statusCode,
    currentNumTries: failures,
  });
  if (wait < LONGEST_WAIT) failures += 1;
  return wait;
}

/** Sends one batch, and brings the time until the next. */
async function sendBatch(isAlone: boolean): Promise<number> {
  const owner = getOwner();
  const token = owner && getQueueToken();
  if (!isNetworkOnline() || !owner || !token) return IDLE;
  const batch = await interactionStore.takeBatch(size, owner, isAlone);
  if (!batch.length) return IDLE;
  let accepted: string[];
  try {
    accepted = await postRecords(batch, token);
  } catch (error) {
    return handleFailure(batch, error as RequestFailure);
  }
  await interactionStore.remove(accepted);
  // The back end answered properly but did not list these records: it has refused them.
  for (const element of batch) if (!accepted.includes(element.id)) await refuse(element);
  failures = 0;
  size = Math.min(BATCH_SIZE, 2 * size);
  for (const listener of afterSending) listener(accepted);
  return 0;
}

type SentListener = (ids: string[]) => void;

const afterSending = new Set<SentListener>();

/** All tabs of a browser share one queue, and take turns where the browser lets them. A turn ends with its page. */
const inTurn = (send: (isAlone: boolean) => Promise<number>): Promise<number> =>
  globalThis.navigator?.locks ? navigator.locks.request('interaction-sender', () => send(true)) : send(false);

let timer: ReturnType<typeof setTimeout> | undefined;
let isSending = false;
let isWanted = false;

async function pass(): Promise<void> {
  if (isSending) {
    isWanted = true;
    return;
  }
  isSending = true;
  let wait = IDLE;
  try {
    wait = await inTurn(sendBatch);
  } catch (error) {
    Monitoring.captureException(error);
  }
  isSending = false;
  interactionSender.sendIn(isWanted ? 0 : wait);
  isWanted = false;
}

/** Brings the records to the back end, one batch after another, for as long as the app runs. */
export const interactionSender = {
  sendIn(milliseconds: number): void {
    clearTimeout(timer);
    timer = setTimeout(pass, milliseconds);
  },
  sendNow: () => void pass(),
  /** Calls back with what the back end has taken. */
  onSent: (listener: SentListener) => void afterSending.add(listener),
};
