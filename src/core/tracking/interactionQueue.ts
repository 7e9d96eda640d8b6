import { pastTime } from '@/core/clock';
import { actionDialogActions } from '@/core/config/actionDialog';
import { platform } from '@/core/device/platform';
import { Monitoring } from '@/core/monitoring/monitoring';
import { __store } from '@/core/store/createAppStore';
import { endedRuns, type RunResult } from './endedRuns';
import { getOwner, getQueueToken, interactionSender, postRecords } from './interactionSender';
import { type InteractionQueueElement, interactionStore, type QueueOwner } from './interactionStore';
import { lastRecords } from './lastRecords';
import { interactionKindOf, isImportantInteraction, type LearningRecord, type RecordOf } from './records';

const STORING_TRIES = 10;
const COMFORTABLE_LENGTH = 500;
const CHECK_INTERVAL = 20_000;
const POLL = 100;
const RELOAD_KEY = 'onunhandledrejection_reload';
const RELOAD_INTERVAL = 5 * 60_000;

export type WaitLimits = { timeout: number; minimum: number };

/**
 * A copy of the waiting records, for code that can't wait for the database. Other tabs may change the queue too. It holds
 * those of all learners: whoever signs in finds theirs at once.
 */
let pending = new Map<string, InteractionQueueElement>();
/** What the back end has taken lately, and when: a reply that was asked for before can't know of it. */
const taken = new Map<string, { element: InteractionQueueElement; takenAt: number }>();
/** No reply takes longer than this. */
const REPLY_TIME = 5 * 60_000;
/** Records that the database has not stored yet. Closing the page would lose them. */
const unstored = new Map<string, InteractionQueueElement & QueueOwner>();
/** Ends when `pending` holds what earlier visits have left. */
let whenRead: Promise<void> = Promise.resolve();
let nextCheck: ReturnType<typeof setTimeout> | undefined;

async function checkPending(): Promise<void> {
  clearTimeout(nextCheck);
  const elements = await interactionStore.list().catch(() => [...pending.values()]);
  pending = new Map([...unstored.values(), ...elements].map((element) => [element.id, element]));
  for (const [id, { takenAt }] of taken) if (takenAt < performance.now() - REPLY_TIME) taken.delete(id);
  nextCheck = setTimeout(checkPending, CHECK_INTERVAL);
}

/** Those of the learner who is signed in. */
function recordsOfLearner(elements: Map<string, InteractionQueueElement>): LearningRecord[] {
  const { userId } = getOwner() ?? {};
  return [...elements.values()].filter((element) => element.userId === userId).map(({ toPost }) => toPost);
}

function setTaken(ids: string[]): void {
  for (const id of ids) {
    const element = pending.get(id);
    if (element) taken.set(id, { element, takenAt: performance.now() });
    pending.delete(id);
  }
}

const pause = (milliseconds: number) => new Promise((done) => setTimeout(done, milliseconds));

/** The last resort where nothing can be stored. Says whether the back end has the record. */
async function postDirectly(element: InteractionQueueElement): Promise<boolean> {
  const token = getQueueToken();
  if (!token) Monitoring.captureEvent('Attempted last-ditch interaction sending but there was no token', 'info', {});
  // Not if somebody else has signed in since: the record would be sent with their credential.
  if (!token || getOwner()?.userId !== element.userId) return false;
  const taken = await postRecords([element], token).catch((error) => Monitoring.captureException(error));
  return Boolean(taken?.includes(element.id));
}

let knowsOfFullDevice = false;

/** Learners can do something about a device without room, and only they. */
function tellOfFullDevice(error: unknown): void {
  Monitoring.captureException(error);
  if (knowsOfFullDevice) return;
  knowsOfFullDevice = true;
  const [message, confirm] = [__l10n.t('storage-error.full'), __l10n.t('dialog.error.confirm')];
  __store.dispatch(actionDialogActions.openAppDialog(message, confirm));
}

async function keep(element: InteractionQueueElement & QueueOwner): Promise<void> {
  for (let tries = 1; ; tries++) {
    try {
      await interactionStore.enqueue(element, isImportantInteraction(element.toPost));
      knowsOfFullDevice = false;
      return;
    } catch (error) {
      if (tries === 2) tellOfFullDevice(error);
      if (tries >= STORING_TRIES && (await postDirectly(element))) {
        pending.delete(element.id);
        return;
      }
      await pause(tries < STORING_TRIES ? 1000 : 10_000);
    }
  }
}

async function store(element: InteractionQueueElement & QueueOwner): Promise<void> {
  for (const list of [pending, unstored]) list.set(element.id, element);
  await keep(element);
  unstored.delete(element.id);
}

async function waitUntil(
  hasRecords: (owner: QueueOwner) => Promise<boolean>,
  name: string,
  { timeout, minimum }: WaitLimits,
): Promise<void> {
  const start = Date.now();
  let isOnItsWay = false;
  await pause(minimum);
  for (;;) {
    if (Date.now() - start > timeout) {
      throw `More than ${timeout / 1000} seconds have passed, stopping interactions queue polling now`;
    }
    const owner = getOwner();
    if (!owner) return;
    const isStored = ![...unstored.values()].some(({ userId }) => userId === owner.userId);
    const isWaiting = await hasRecords(owner).catch((err) => {
      Monitoring.captureEvent(`${name} failed`, 'error', { err });
      return true;
    });
    if (isStored && !isWaiting) return;
    // The caller waits for it to be sent, so it is sent without delay.
    if (isStored && !isOnItsWay) interactionSender.sendNow();
    isOnItsWay ||= isStored;
    await pause(POLL);
  }
}

/** The learner's records on their way to the back end. None leaves before the back end has it. */
export const interactionQueue = {
  async enqueueInteraction(record: LearningRecord, { jumpStart = false } = {}): Promise<void> {
    const owner = getOwner();
    if (!owner) return;
    const id = record.ClientId ?? crypto.randomUUID();
    const toPost = { endpoint: interactionKindOf(record), ...record, ClientId: id };
    const element = { id, toPost, ...owner } as InteractionQueueElement & QueueOwner;
    lastRecords.add(element);
    await store(element);
    // Only once the result is stored: if it is lost with the page, the run can still be continued.
    if (record.type === 'attempt') endedRuns.add(record);
    if (jumpStart) interactionSender.sendNow();
  },

  removeInteraction(id: string): Promise<void> {
    pending.delete(id);
    return interactionStore.remove([id]);
  },

  /** Nobody can send the records of a learner whose account is gone. */
  async removeRecordsOf(owner: QueueOwner): Promise<void> {
    for (const list of [pending, unstored]) {
      for (const [id, { userId }] of list) if (userId === owner.userId) list.delete(id);
    }
    await interactionStore.remove((await interactionStore.list(owner)).map(({ id }) => id));
  },

  /** Resolves when the records of earlier visits count, too. */
  whenRead: () => whenRead,

  /** What the learner has done and the back end can't know yet, the oldest first. */
  getUnsent: <Type extends LearningRecord['type']>(...types: Type[]): RecordOf<Type>[] =>
    interactionQueue.getUnsentSince(Number.POSITIVE_INFINITY, ...types),

  /** With what the back end has taken since then, a time by `performance.now()`: what it told at that time lacks it. */
  getUnsentSince<Type extends LearningRecord['type']>(time: number, ...types: Type[]): RecordOf<Type>[] {
    const elements = new Map(pending);
    for (const [id, { element, takenAt }] of taken) if (takenAt > time) elements.set(id, element);
    return recordsOfLearner(elements)
      .filter((record): record is RecordOf<Type> => (types as string[]).includes(record.type))
      .sort((a, b) => (a.timestamp ?? 0) - (b.timestamp ?? 0));
  },

  /** The result of a run, if it has ended on this device, in this tab or another. */
  findResult: (run: string): RunResult | undefined =>
    interactionQueue.getUnsent('attempt').find(({ attempt }) => attempt === run) ?? endedRuns.find(run),

  waitForAttemptToSend: (limits: WaitLimits) =>
    waitUntil(interactionStore.hasAttempts, 'Wait for attempt to send', limits),
  waitForQueueEmpty: (limits: WaitLimits) =>
    waitUntil((owner) => interactionStore.hasAny(() => true, owner), 'Wait for queue empty', limits),

  /** Browsers ask before the page goes. Whoever leaves all the same finds everything sent next time. */
  requestInProgress(event: BeforeUnloadEvent): string | undefined {
    if (!platform.isWeb() || !recordsOfLearner(pending).some(isImportantInteraction)) return undefined;
    event.preventDefault();
    event.returnValue = true;
    return __l10n.t('prompts.request-in-progress');
  },

  canRejectionReload: (): boolean => {
    const last = pastTime(Number(localStorage.getItem(RELOAD_KEY))) ?? 0;
    return !globalThis.reloading && last + RELOAD_INTERVAL < Date.now();
  },

  /** Some web views lose their database for good; only a new page gets it back. */
  unhandledPromiseRejection(event: PromiseRejectionEvent): void {
    const { name = '', message = '' } = (event.reason ?? {}) as Partial<Error>;
    const isDatabaseLost = /IDBTransaction|IDBDatabase|database server/i.test(`${name} ${message}`);
    if (!isDatabaseLost || !interactionQueue.canRejectionReload()) return;
    event.preventDefault();
    console.warn('Reloading the webview to re-initialise the connection to the db');
    globalThis.reloading = true;
    localStorage.setItem(RELOAD_KEY, String(Date.now()));
    location.reload();
  },

  /** From here on records leave by themselves. */
  async start(): Promise<void> {
    const otherTabs = new BroadcastChannel('interactions-sent');
    otherTabs.onmessage = ({ data }) => setTaken(data);
    interactionSender.onSent((ids) => {
      setTaken(ids);
      otherTabs.postMessage(ids);
    });
    lastRecords.listen(unstored);
    const storeLast = () => lastRecords.take().forEach(store);
    storeLast();
    // The browser may bring a closed page back.
    addEventListener('pageshow', storeLast);
    interactionSender.sendNow();
    whenRead = checkPending();
    await whenRead;
    const number = await interactionStore.count().catch(() => 0);
    if (number > COMFORTABLE_LENGTH) {
      Monitoring.captureEvent('detected queue longer than max comfortable length', 'error', { number });
    }
  },
};

declare global {
  /** The page is about to start anew. */
  var reloading: boolean | undefined;
}
