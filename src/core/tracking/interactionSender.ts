import { timeLimit } from '@slides/utilities';
import { APP_VERSION, appConfig } from '@/core/config/appConfig';
import { isNetworkOnline } from '@/core/device/network';
import { platform } from '@/core/device/platform';
import { Monitoring } from '@/core/monitoring/monitoring';
import { isRefusal, type RequestFailure } from '@/core/requests/errors';
import { type AuthToken, httpFetch, joinApiUrl } from '@/core/requests/httpClient';
import { requestSession } from '@/core/requests/requestSession';
import { __store } from '@/core/store/createAppStore';
import type { InteractionQueueElement, InteractionStore, Lane, QueueOwner } from './interactionStore';
import { interactionKindOf, withoutSecrets } from './records';
import { whenAccepted } from './uncounted';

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
 * Brings the ids of the records that the back end has accepted. A reply without a list doesn't come from the back end, but
 * for example from a public network that wants a sign-in: it counts as a lost connection.
 */
export async function postRecords(batch: InteractionQueueElement[], token: AuthToken): Promise<string[]> {
  const records = batch.map(({ toPost }) => ({ endpoint: interactionKindOf(toPost), ...toPost, local: undefined }));
  const accepted = await httpFetch<string[]>(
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
  if (!Array.isArray(accepted)) throw new Error('The reply names no records');
  return accepted;
}

const growing = (count: number) => FIRST_WAIT * 1.5 ** count;

type AcceptedListener = (ids: string[]) => void;

/**
 * All tabs of a browser share one queue, and take turns where the browser lets them. A turn ends with its page, also where
 * the browser keeps that to bring it back, and so does the wait for one.
 */
async function inTurn(lane: Lane, page: AbortSignal, send: (isAlone: boolean) => Promise<number>): Promise<number> {
  const { locks } = globalThis.navigator ?? {};
  if (!locks) return send(false);
  const turn = new AbortController();
  const gone = new Promise<number>((resolve) => {
    page.addEventListener('abort', () => resolve(IDLE), { signal: turn.signal });
  });
  // The first has had its name from the beginning: a tab with an older app takes turns with it.
  const name = lane ? 'interaction-sender-beside' : 'interaction-sender';
  try {
    return await locks.request(name, { signal: page }, () => Promise.race([send(true), gone]));
  } catch (error) {
    if (page.aborted) return IDLE;
    throw error;
  } finally {
    turn.abort();
  }
}

/** Brings the records to the back end, one batch after another, for as long as the app runs. */
export function createInteractionSender(store: InteractionStore) {
  const listeners = new Set<AcceptedListener>();
  let failures = 0;
  let size = BATCH_SIZE;

  /** Goes to the end of the line for a while; the third refusal is the last. */
  async function refuse({ id }: InteractionQueueElement, failure?: RequestFailure): Promise<void> {
    const [element] = await store.update([id], (current) => {
      // The other request has brought it there meanwhile.
      if (current.uncountedIn) return current;
      const notBefore = Date.now() + 10 * growing(current.serverErrors);
      return { ...current, serverErrors: current.serverErrors + 1, startedWorking: 0, notBefore };
    });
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
      data: { ...element, toPost: withoutSecrets(toPost) },
      element: JSON.stringify({ ...element, toPost: withoutSecrets(toPost) }),
      errorStatus: failure?.statusCode ?? 0,
      errorStatusText: failure?.response?.statusText,
      errorResponse: failure?.errorResponse,
      errorResponseText: failure?.errorResponse && JSON.stringify(failure.errorResponse),
    });
    await store.remove([id]);
  }

  /** Brings the time until the next try. */
  async function handleFailure(batch: InteractionQueueElement[], failure: RequestFailure): Promise<number> {
    const { statusCode = 0 } = failure;
    const [first, ...others] = batch;
    // Some record in it may be the cause: smaller batches find it.
    if (statusCode >= 400) size = Math.ceil(batch.length / 2);
    if (isRefusal(statusCode)) {
      if (first && !others.length) await refuse(first, failure);
      else await store.release(batch.map(({ id }) => id));
      return 0;
    }
    if (first && !others.length && statusCode >= 500) {
      const notBefore = Date.now() + 10 * growing(failures);
      await store.update([first.id], (element) => ({ ...element, startedWorking: 0, notBefore }));
    } else {
      await store.release(batch.map(({ id }) => id));
    }
    const wait = growing(failures);
    if (wait < LONGEST_WAIT) failures += 1;
    Monitoring.captureEvent('timed out or failed to send batch', 'warning', {
      interactionIds: batch.map(({ id }) => id),
      errorCode: statusCode,
      currentNumTries: failures,
      // As a request of the older kind would say it: done, or never sent.
      xhrReadyState: failure.response ? 4 : 0,
      responseText: failure.errorResponse && JSON.stringify(failure.errorResponse),
      application: first?.applicationId,
    });
    return wait;
  }

  /** Sends one batch, and brings the time until the next. */
  async function sendBatch(lane: Lane, isAlone: boolean): Promise<number> {
    const owner = getOwner();
    const token = owner && getQueueToken();
    if (!isNetworkOnline() || !owner || !token) return IDLE;
    const batch = await store.takeBatch(size, owner, lane, isAlone);
    if (!batch.length) return IDLE;
    let accepted: string[];
    try {
      accepted = await postRecords(batch, token);
    } catch (error) {
      return handleFailure(batch, error as RequestFailure);
    }
    await store.setAccepted(accepted, whenAccepted);
    // The back end answered properly but did not list these records: it has refused them.
    for (const element of batch) if (!accepted.includes(element.id)) await refuse(element);
    failures = 0;
    size = Math.min(BATCH_SIZE, 2 * size);
    for (const listener of listeners) listener(accepted);
    return 0;
  }

  let page = new AbortController();

  function createLane(lane: Lane, isNeeded: () => boolean) {
    let timer: ReturnType<typeof setTimeout> | undefined;
    let isSending = false;
    let isWanted = false;
    const sendIn = (milliseconds: number) => {
      clearTimeout(timer);
      timer = setTimeout(pass, milliseconds);
    };
    async function pass(): Promise<void> {
      if (page.signal.aborted) return;
      if (isSending) {
        isWanted = true;
        return;
      }
      isSending = true;
      let wait = IDLE;
      try {
        wait = await inTurn(lane, page.signal, (isAlone) => sendBatch(lane, isAlone));
      } catch (error) {
        Monitoring.captureException(error);
      }
      isSending = false;
      if (isNeeded()) sendIn(isWanted ? 0 : wait);
      isWanted = false;
    }
    return { pass, isSending: () => isSending };
  }

  const usual = createLane(0, () => true);
  /** What must not wait goes past a request that gets no answer. */
  const beside = createLane(1, usual.isSending);

  const sendNow = () => {
    if (usual.isSending()) beside.pass();
    usual.pass();
  };

  return {
    /** Each way takes what it finds half sent: the page that had begun it may be gone. */
    start(): void {
      usual.pass();
      beside.pass();
    },
    sendNow,
    /** Calls back with what the back end has accepted. */
    onAccepted: (listener: AcceptedListener) => void listeners.add(listener),
    leave: () => page.abort(),
    return(): void {
      page = new AbortController();
      sendNow();
    },
  };
}
