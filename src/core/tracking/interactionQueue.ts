import { pastTime } from '@/core/clock';
import { actionDialogActions } from '@/core/config/actionDialog';
import { platform } from '@/core/device/platform';
import { Monitoring } from '@/core/monitoring/monitoring';
import { __store } from '@/core/store/createAppStore';
import { endedRuns, type RunResult } from './endedRuns';
import { createInteractionSender, getOwner, getQueueToken, postRecords } from './interactionSender';
import { createInteractionStore, type InteractionQueueElement, isSetAside, type QueueOwner } from './interactionStore';
import { lastRecords } from './lastRecords';
import { interactionKindOf, isImportantInteraction, type LearningRecord, type RecordOf } from './records';
import { createLedger, hasStoodLongEnough, type Reply } from './uncounted';

/*
 * A record's life. It is waiting: on the device, to be sent. It is being sent: one page has taken it, and no other does.
 * It is accepted: the back end has it, and replies of the back end may not show it yet.
 * It is counted: each reply that it belongs in has shown it, or the time for that is over. Then it leaves the device.
 */

const STORING_TRIES = 10;
const COMFORTABLE_LENGTH = 500;
const CHECK_INTERVAL = 20_000;
const POLL = 100;
const RELOAD_KEY = 'onunhandledrejection_reload';
const RELOAD_INTERVAL = 5 * 60_000;

/** No start waits longer for what earlier visits have left: another page may hold the database. */
const READING_TIME = 3000;

export type WaitLimits = {
  timeout: number;
  minimum: number;
  /** Not for what the back end has refused by itself, and waits for its next try. */
  isBrief?: boolean;
};

type OwnElement = InteractionQueueElement & QueueOwner;

const pause = (milliseconds: number) => new Promise<void>((done) => setTimeout(done, milliseconds));

/** The last resort where nothing can be stored. Says whether the back end has the record. */
async function postDirectly(element: OwnElement): Promise<boolean> {
  const token = getQueueToken();
  if (!token) Monitoring.captureEvent('Attempted last-ditch interaction sending but there was no token', 'info', {});
  // Not if somebody else has signed in since: the record would be sent with their credential.
  if (!token || getOwner()?.userId !== element.userId) return false;
  const accepted = await postRecords([element], token).catch((error) => Monitoring.captureException(error));
  return Boolean(accepted?.includes(element.id));
}

/** Learners can do something about a device without room, and only they. */
function tellOfFullDevice(): void {
  const [message, confirm] = [__l10n.t('storage-error.full'), __l10n.t('dialog.error.confirm')];
  __store.dispatch(actionDialogActions.openAppDialog(message, confirm));
}

const canRejectionReload = (): boolean => {
  const last = pastTime(Number(localStorage.getItem(RELOAD_KEY))) ?? 0;
  return !globalThis.reloading && last + RELOAD_INTERVAL < Date.now();
};

export function createQueue() {
  const store = createInteractionStore();
  const sender = createInteractionSender(store);
  /** All learners' records: whoever signs in finds theirs at once. */
  const ledger = createLedger();
  /** Records that the database has not stored yet. Closing the page would lose them. */
  const unstored = new Map<string, OwnElement>();
  /** Ends when the ledger holds what earlier visits have left. */
  let whenRead: Promise<unknown> = Promise.resolve();
  let nextCheck: ReturnType<typeof setTimeout> | undefined;
  let knowsOfFullDevice = false;

  async function readStored(): Promise<void> {
    clearTimeout(nextCheck);
    const elements = await store.list().catch(() => undefined);
    if (elements) {
      const old = elements.filter(hasStoodLongEnough);
      ledger.renew([...elements.filter((element) => !old.includes(element)), ...unstored.values()]);
      if (old.length) store.remove(old.map(({ id }) => id)).catch(Monitoring.captureException);
    }
    nextCheck = setTimeout(readStored, CHECK_INTERVAL);
  }

  /** Those of the learner who is signed in, the oldest first. */
  function recordsOfLearner(elements: InteractionQueueElement[]): LearningRecord[] {
    const { userId } = getOwner() ?? {};
    return elements
      .filter((element) => element.userId === userId)
      .map(({ toPost }) => toPost)
      .sort((a, b) => (a.timestamp ?? 0) - (b.timestamp ?? 0));
  }

  const ofType =
    <Type extends LearningRecord['type']>(types: Type[]) =>
    (record: LearningRecord): record is RecordOf<Type> =>
      (types as string[]).includes(record.type);

  async function keep(element: OwnElement): Promise<void> {
    for (let tries = 1; ; tries++) {
      try {
        await store.enqueue(element, isImportantInteraction(element.toPost));
        knowsOfFullDevice = false;
        return;
      } catch (error) {
        if (tries === 2) {
          Monitoring.captureException(error);
          if (!knowsOfFullDevice) tellOfFullDevice();
          knowsOfFullDevice = true;
        }
        if (tries >= STORING_TRIES && (await postDirectly(element))) {
          ledger.accept([element.id]);
          return;
        }
        await pause(tries < STORING_TRIES ? 1000 : 10_000);
      }
    }
  }

  async function add(element: OwnElement): Promise<void> {
    ledger.add(element);
    unstored.set(element.id, element);
    await keep(element);
    unstored.delete(element.id);
    // Only once the result is stored: if it is lost with the page, the run can still be continued.
    if (element.toPost.type === 'attempt') endRun(element.toPost);
  }

  function endRun(result: RecordOf<'attempt'>): void {
    endedRuns.add(result);
    const now = performance.now();
    const steps = queue.getUncounted('run', now, 'slide', 'view');
    queue.setCounted(
      'run',
      steps.filter((step) => 'attempt' in step && step.attempt === result.attempt),
      now,
    );
  }

  const addLast = () => {
    // A page that is back goes on storing what it had begun to.
    for (const element of lastRecords.take()) if (!unstored.has(element.id)) add(element);
  };

  async function waitUntilSent(
    isAwaited: (element: InteractionQueueElement) => boolean,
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
      const waiting = await store.listUnsent(owner).then(
        (elements) => elements.filter(isAwaited),
        (err) => void Monitoring.captureEvent(`${name} failed`, 'error', { err }),
      );
      if (isStored && waiting?.length === 0) return;
      // The caller waits for it to be sent, so it is sent without delay, also what the back end had no answer to before.
      if (isStored && waiting && !isOnItsWay) {
        const failed = waiting.filter((element) => isSetAside(element) && !element.serverErrors);
        await store
          .update(
            failed.map(({ id }) => id),
            (element) => ({ ...element, notBefore: 0 }),
          )
          .catch(() => undefined);
        sender.sendNow();
        isOnItsWay = true;
      }
      await pause(POLL);
    }
  }

  const queue = {
    async enqueueInteraction(record: LearningRecord, { jumpStart = false } = {}): Promise<void> {
      const owner = getOwner();
      if (!owner) return;
      const id = record.ClientId ?? crypto.randomUUID();
      const toPost = { endpoint: interactionKindOf(record), ...record, ClientId: id };
      const element = { id, toPost, ...owner } as OwnElement;
      lastRecords.add(element);
      await add(element);
      if (jumpStart) sender.sendNow();
    },

    removeInteraction(id: string): Promise<void> {
      ledger.remove(id);
      return store.remove([id]);
    },

    /** Nobody can send the records of a learner whose account is gone. */
    async removeRecordsOf(owner: QueueOwner): Promise<void> {
      ledger.removeAll(owner.userId);
      for (const [id, { userId }] of unstored) if (userId === owner.userId) unstored.delete(id);
      await store.remove((await store.list(owner)).map(({ id }) => id));
    },

    /** A learner who signs out leaves nothing behind but what still has to be sent. */
    async forgetAccepted(owner: QueueOwner): Promise<void> {
      const elements = await store.list(owner).catch(() => []);
      const accepted = elements.filter(({ uncountedIn }) => uncountedIn).map(({ id }) => id);
      for (const id of accepted) ledger.remove(id);
      await store.remove(accepted).catch(Monitoring.captureException);
    },

    /** Resolves when the records of earlier visits count, too. */
    whenRead: () => Promise.race([whenRead, pause(READING_TIME)]),

    /** What the learner has done and the back end hasn't accepted, the oldest first. */
    getUnsent: <Type extends LearningRecord['type']>(...types: Type[]): RecordOf<Type>[] =>
      recordsOfLearner(ledger.waiting()).filter(ofType(types)),

    /**
     * What the learner has done and the back end's word lacks, the oldest first: the reply was asked for at this time, by
     * `performance.now()`.
     */
    getUncounted: <Type extends LearningRecord['type']>(
      reply: Reply,
      askedAt: number,
      ...types: Type[]
    ): RecordOf<Type>[] => recordsOfLearner(ledger.uncounted(reply, askedAt)).filter(ofType(types)),

    /** That reply shows these, or something later than them. From here on the back end's word holds. */
    setCounted(reply: Reply, records: LearningRecord[], askedAt: number): void {
      const changed = ledger.count(
        reply,
        records.map(({ ClientId = '' }) => ClientId),
        askedAt,
      );
      if (!changed.length) return;
      const left = new Map(changed.map((element) => [element.id, element]));
      store
        .update([...left.keys()], (element) => {
          const { toPost, uncountedIn } = left.get(element.id) ?? element;
          return uncountedIn?.length ? { ...element, toPost, uncountedIn } : undefined;
        })
        .catch(Monitoring.captureException);
    },

    /** The result of a run, if it has ended on this device, in this tab or another. */
    findResult: (run: string): RunResult | undefined =>
      queue.getUnsent('attempt').find(({ attempt }) => attempt === run) ?? endedRuns.find(run),

    waitForAttemptToSend: (limits: WaitLimits) =>
      waitUntilSent(({ toPost }) => toPost.type === 'attempt', 'Wait for attempt to send', limits),
    waitForQueueEmpty: (limits: WaitLimits) =>
      waitUntilSent((element) => !limits.isBrief || !isSetAside(element), 'Wait for queue empty', limits),

    /** Browsers ask before the page goes. Whoever leaves all the same finds everything sent next time. */
    requestInProgress(event: BeforeUnloadEvent): string | undefined {
      if (!platform.isWeb() || !recordsOfLearner(ledger.waiting()).some(isImportantInteraction)) return undefined;
      event.preventDefault();
      event.returnValue = true;
      return __l10n.t('prompts.request-in-progress');
    },

    /** Some web views lose their database for good; only a new page gets it back. */
    unhandledPromiseRejection(event: PromiseRejectionEvent): void {
      const { name = '', message = '' } = (event.reason ?? {}) as Partial<Error>;
      const isDatabaseLost = /IDBTransaction|IDBDatabase|database server/i.test(`${name} ${message}`);
      if (!isDatabaseLost || !canRejectionReload()) return;
      event.preventDefault();
      console.warn('Reloading the webview to re-initialise the connection to the db');
      globalThis.reloading = true;
      localStorage.setItem(RELOAD_KEY, String(Date.now()));
      location.reload();
    },

    /** From here on records leave by themselves, as long as the page is there. */
    async start(page?: AbortSignal): Promise<void> {
      const otherTabs = new BroadcastChannel('interactions-sent');
      otherTabs.onmessage = ({ data }) => ledger.accept(data);
      sender.onAccepted((ids) => {
        ledger.accept(ids);
        otherTabs.postMessage(ids);
      });
      lastRecords.listen(unstored, page);
      addLast();
      const leave = () => {
        clearTimeout(nextCheck);
        sender.leave();
        store.leave();
      };
      // The browser may bring a closed page back. Until then it does nothing that others would have to wait for.
      const comeBack = () => {
        store.return();
        sender.return();
        addLast();
        readStored();
      };
      addEventListener('pagehide', leave, { signal: page });
      addEventListener('pageshow', ({ persisted }) => persisted && comeBack(), { signal: page });
      page?.addEventListener('abort', () => {
        leave();
        otherTabs.close();
      });
      sender.start();
      whenRead = readStored();
      await whenRead;
      const number = await store.count().catch(() => 0);
      if (number > COMFORTABLE_LENGTH) {
        Monitoring.captureEvent('detected queue longer than max comfortable length', 'error', { number });
      }
    },
  };
  return queue;
}

export const interactionQueue = createQueue();

declare global {
  /** The page is about to start anew. */
  var reloading: boolean | undefined;
}
