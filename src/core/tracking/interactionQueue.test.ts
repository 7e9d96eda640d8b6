/*
 * Drives the queue, together with its sender and store, against an in-memory IndexedDB and a
 * stubbed `fetch` that plays the back end. A test sets `learner` and `answer`, enqueues records,
 * lets time pass, and compares `posts` with what the queue still calls waiting or uncounted.
 * `openPage` swaps in a new queue over the same database, so whatever survives it must have been
 * kept outside the old one. These variables are shared by the tests and set anew before each.
 */
import 'fake-indexeddb/auto';
import { IDBFactory } from 'fake-indexeddb';
import { deleteDB } from 'idb';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { Monitoring } from '@/core/monitoring/monitoring';
import { setRequestSession } from '@/core/requests/requestSession';
import { __store } from '@/core/store/createAppStore';
import { createQueue } from './interactionQueue';
import { createInteractionStore } from './interactionStore';
import type { LearningRecord } from './records';

let queue: ReturnType<typeof createQueue>;
let page: AbortController | undefined;
let learner: string;
/** Picks what the back end takes, refuses the whole batch with a status, or answers something else. */
let answer: (names: unknown[]) => unknown[] | number | object;
/**
 * One entry per request that reaches the stub, noted before `answer` is asked: refused requests
 * are in it, too.
 */
let posts: { by: string | null; names: unknown[] }[] = [];

const dispatch = vi.fn();

/** Time, with all that the database does meanwhile. */
async function pass(seconds: number): Promise<void> {
  for (let second = 0; second < seconds; second++) {
    await vi.advanceTimersByTimeAsync(1000);
    // `setImmediate` stays real, and the database needs its turns. A timer that is set only after
    // a database call would be missed by one long jump, hence the steps of a second.
    for (let turn = 0; turn < 50; turn++) await new Promise(setImmediate);
  }
}

/** No two in the same moment: their order would be left to chance. */
function enqueue(name: string, record: object = {}): Promise<void> {
  vi.setSystemTime(Date.now() + 1);
  return queue.enqueueInteraction({ type: 'view', name, duration: 0, timestamp: Date.now(), ...record });
}

const nameOf = (record: LearningRecord) => 'name' in record && record.name;
/**
 * Asks the ledger in memory, not the database, and only for the learner who is signed in at that
 * moment.
 */
const waiting = () => queue.getUnsent('view', 'attempt').map(nameOf);
const posted = () => posts.map(({ names }) => names);

/** The page before is gone. */
async function openPage(): Promise<void> {
  // Aborting runs the old queue's `leave` and takes its listeners off the window. Otherwise two
  // queues would answer the same `pagehide`.
  page?.abort();
  page = new AbortController();
  queue = createQueue();
  const start = queue.start(page.signal);
  // Also covers the sender's first round, which `start` sets off. If that finds nothing, the next
  // comes after 5 seconds, which is why many tests let 6 pass.
  await pass(1);
  await start;
}

beforeEach(async () => {
  learner = 'ada';
  answer = (names) => names;
  Object.assign(__store, { getState: () => ({}), dispatch });
  // The getters read `learner` at each call, so assigning the variable changes who is signed in.
  // Token and id are the same, which lets `by` show whose credential was used.
  setRequestSession({ getToken: () => learner, getId: () => learner, getApplicationId: () => 'shop' } as never);
  vi.stubGlobal('fetch', async (_url: string, { headers, body }: { headers: Headers; body: string }) => {
    const records: LearningRecord[] = JSON.parse(body);
    const names = records.map(nameOf);
    posts.push({ by: new Headers(headers).get('token'), names });
    const taken = answer(names);
    if (typeof taken === 'number') return new Response('{}', { status: taken });
    if (!Array.isArray(taken)) return Response.json(taken);
    // Accepted records are named by `ClientId`, since the sender compares the reply with the ids
    // of its elements.
    return Response.json(records.filter((record) => taken.includes(nameOf(record))).map(({ ClientId }) => ClientId));
  });
  // `performance.now()` is left real. Times of asking therefore hardly move in a test, while
  // `Date` runs through minutes.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'Date'] });
  vi.stubGlobal('indexedDB', new IDBFactory());
  localStorage.clear();
  posts = [];
  await openPage();
});

afterEach(() => page?.abort());

test('what others wait for leaves first, and learners send only what is theirs', async () => {
  learner = 'bob';
  await enqueue('of bob');
  learner = 'ada';
  await enqueue('slide');
  await enqueue('result', { type: 'attempt' });
  expect(waiting()).toEqual(['slide', 'result']);
  await pass(6);
  learner = 'bob';
  await pass(6);
  expect(posts).toEqual([
    { by: 'ada', names: ['result', 'slide'] },
    { by: 'bob', names: ['of bob'] },
  ]);
});

test.each([
  ['an outage', 503],
  ['a reply that names no records', { message: 'Welcome to our network' }],
])('%s loses nothing, and is over as soon as the back end answers', async (_, reply) => {
  answer = () => reply;
  await enqueue('a');
  await enqueue('b');
  await pass(600);
  expect(waiting()).toEqual(['a', 'b']);
  answer = (names) => names;
  // Waits grow by half from 1 second and stop growing at 1.5 ** 6, about 11.4 seconds. A record
  // refused alone is set aside for ten times that, 114 seconds at most, and an idle round adds up
  // to 5: just within 120.
  await pass(120);
  expect(waiting()).toEqual([]);
});

test('a record that is never accepted holds back no other, and is given up without its secrets', async () => {
  const report = vi.spyOn(Monitoring, 'captureEvent').mockImplementation(() => undefined);
  // A 400 for four records halves the batch to two, then to one. Only a refusal of 'broken' by
  // itself counts against it.
  answer = (names) => (names.includes('broken') ? 400 : names);
  for (const name of ['a', 'broken', 'b', 'c']) await enqueue(name, { token: 'secret' });
  await pass(12);
  expect(waiting()).toEqual(['broken']);
  // Set aside for 10 seconds after the first refusal and 15 after the second, it meets its third
  // and last within this minute.
  await pass(60);
  expect(waiting()).toEqual([]);
  expect(posted().filter((names) => names.join() === 'broken')).toHaveLength(3);
  const dropped = report.mock.calls.filter(([message]) => message.startsWith('dropping interaction'));
  expect(dropped).toHaveLength(1);
  expect(JSON.stringify(dropped)).not.toContain('secret');
});

test('what the back end has accepted stands until its reply shows it, also in the next page', async () => {
  const asked = performance.now();
  const lacking = (askedAt = performance.now()) => queue.getUncounted('lesson', askedAt, 'attempt').map(nameOf);
  await enqueue('a', { type: 'attempt' });
  await pass(600);
  expect([waiting(), lacking()]).toEqual([[], ['a']]);
  await openPage();
  expect(lacking()).toEqual(['a']);
  await pass(10);
  expect(posted()).toEqual([['a']]);
  // Marks the record as shown by replies asked for from now on. One asked for at `asked` is older,
  // and must still be completed with it.
  queue.setCounted('lesson', queue.getUncounted('lesson', asked, 'attempt'), performance.now());
  // A reply that was asked for before may still come.
  expect([lacking(), lacking(asked)]).toEqual([[], ['a']]);
  // Long enough for `readStored`, due every 20 seconds, to renew the ledger: that must not lose
  // what an older reply still lacks.
  await pass(25);
  expect([lacking(), lacking(asked)]).toEqual([[], ['a']]);
  await openPage();
  expect(lacking(asked)).toEqual([]);
});

test('what was accepted leaves the device after an hour, and with the learner; what waits stays', async () => {
  // A store of its own reads what is really on the device, whatever the queue's ledger holds.
  const stored = async () => (await createInteractionStore().list()).map(({ toPost }) => nameOf(toPost));
  answer = (names) => names.filter((name) => name !== 'waits');
  await enqueue('a', { type: 'attempt' });
  await pass(1);
  await enqueue('waits', { type: 'attempt' });
  await pass(6);
  expect(await stored()).toEqual(['waits', 'a']);
  // Moves the date alone; no timer fires for the hour that is skipped.
  vi.setSystemTime(Date.now() + 60 * 60_000);
  await openPage();
  expect(await stored()).toEqual(['waits']);
  await enqueue('b', { type: 'attempt' });
  // The new page has just had 'waits' refused a second time, which sets it aside for 15 seconds. A
  // longer pass would bring the third refusal, and the record would be dropped.
  await pass(6);
  expect(await stored()).toContain('b');
  await queue.forgetAccepted({ userId: 'ada', applicationId: 'shop' });
  expect([await stored(), queue.getUncounted('lesson', 0, 'attempt').map(nameOf)]).toEqual([['waits'], ['waits']]);
});

test('what an earlier version of the app has sent stands an hour from its own time', async () => {
  await enqueue('a', { type: 'attempt' });
  await pass(6);
  const store = createInteractionStore();
  const ids = (await store.list()).map(({ id }) => id);
  // Leaves the stored element without `acceptedAt`, so its hour has to be reckoned without that
  // field.
  await store.update(ids, ({ acceptedAt, ...element }) => element);
  const lacking = () => queue.getUncounted('lesson', performance.now(), 'attempt').map(nameOf);
  await openPage();
  expect(lacking()).toEqual(['a']);
  vi.setSystemTime(Date.now() + 60 * 60_000);
  await openPage();
  expect(lacking()).toEqual([]);
});

test('a request that gets no answer holds back no result, not even one of its own', async () => {
  const answerOf = globalThis.fetch;
  // Only the first call hangs, and it never reaches the stub: 'own' is missing from `posts` until
  // it is sent a second time.
  vi.stubGlobal('fetch', vi.fn(answerOf).mockReturnValueOnce(new Promise(() => undefined)));
  await enqueue('own', { type: 'attempt' });
  await pass(6);
  queue.enqueueInteraction({ type: 'attempt', name: 'next', timestamp: Date.now() } as never, { jumpStart: true });
  await pass(1);
  expect(posted()).toEqual([['next']]);
  // Less than the 60 seconds a request may take, so the first is still open and 'own' has to go by
  // the lane beside it.
  await pass(20);
  expect(posted()).toEqual([['next'], ['own']]);
});

test.each([
  ['a result', 'attempt', {}, true],
  ['something else', 'view', {}, true],
  ['something else, where that is brief,', 'view', { isBrief: true }, false],
])('whoever waits for the queue waits for %s that was refused by itself', async (_, type, more, waits) => {
  answer = () => 503;
  await enqueue('refused', { type });
  await pass(6);
  let outcome = 'waits';
  // The test lets 2 and then 25 seconds pass, which stays below this timeout: the waiting ends
  // because the record was sent, not by an error.
  const limits = { timeout: 30_000, minimum: 0, ...more };
  Promise.all([queue.waitForAttemptToSend(limits), queue.waitForQueueEmpty(limits)]).then(() => (outcome = 'over'));
  await pass(2);
  expect(outcome).toBe(waits ? 'waits' : 'over');
  answer = (names) => names;
  await pass(25);
  expect(outcome).toBe('over');
});

test('a page that the browser keeps leaves the database to others, and goes on when it is back', async () => {
  let fail: (reason: Error) => void = () => undefined;
  const answerOf = globalThis.fetch;
  const hanging = new Promise<never>((_, reject) => (fail = reject));
  vi.stubGlobal('fetch', vi.fn(answerOf).mockReturnValueOnce(hanging));
  await enqueue('a', { type: 'attempt' });
  await pass(6);
  const begin = vi.spyOn(IDBDatabase.prototype, 'transaction');
  dispatchEvent(new Event('pagehide'));
  // The failed request would now release its batch, and the new record would be stored. Both need
  // a transaction, which has to wait until the page is back.
  fail(new TypeError('Load failed'));
  enqueue('last');
  await pass(60);
  expect(begin).not.toHaveBeenCalled();
  // `persisted` marks a page the browser had kept; without it the queue ignores the event.
  dispatchEvent(Object.assign(new Event('pageshow'), { persisted: true }));
  await pass(20);
  expect(posted().flat().sort()).toEqual(['a', 'last']);
});

test('what a good reply leaves out is sent again', async () => {
  answer = (names) =>
    posted()
      .flat()
      .filter((name) => name === 'b').length > 1
      ? names
      : ['a'];
  await enqueue('a');
  await enqueue('b');
  await pass(30);
  expect(posted().flat()).toEqual(['a', 'b', 'b']);
  expect(waiting()).toEqual([]);
});

test('records that a clock which was ahead has taken or set aside leave once it is right', async () => {
  const ahead = Date.now() + 24 * 60 * 60_000;
  const owner = { userId: 'ada', applicationId: 'shop' };
  for (const [name, times] of Object.entries({ taken: { startedWorking: ahead }, aside: { notBefore: ahead } })) {
    const toPost = { type: 'view', name, ClientId: name } as LearningRecord;
    // Goes past the queue, straight into the database, as if an earlier page had left it there.
    await createInteractionStore().enqueue({ id: name, toPost, ...owner, ...times });
  }
  await pass(6);
  expect(posted().flat().sort()).toEqual(['aside', 'taken']);
});

test('what a page had taken as it went leaves at once where pages take turns', async () => {
  // Grants each lock at once, so batches are taken with `isAlone` true, which they are not where
  // the browser has no locks.
  const request = (_name: string, _options: object, send: () => unknown) => send();
  vi.stubGlobal('navigator', { onLine: true, locks: { request } });
  for (const lane of [0, 1] as const) {
    const toPost = { type: 'view', name: `half sent ${lane}`, ClientId: `${lane}` } as LearningRecord;
    const halfSent = { id: `${lane}`, toPost, userId: 'ada', applicationId: 'shop', startedWorking: Date.now(), lane };
    await createInteractionStore().enqueue(halfSent);
  }
  await openPage();
  expect(posted()).toEqual([['half sent 0'], ['half sent 1']]);
});

test('records are kept also after something else had the database closed', async () => {
  await deleteDB('interaction-send-queue');
  await enqueue('a');
  expect(await createInteractionStore().count()).toBe(1);
});

test('what was not sent before a learner had to sign in again counts as soon as they are back', async () => {
  answer = () => 500;
  await enqueue('kept');
  learner = '';
  // Takes in a renewal of the ledger while ada is away, which must keep her record.
  await pass(25);
  learner = 'ada';
  expect(waiting()).toEqual(['kept']);
});

test('what a page records as it closes reaches the back end from the next', async () => {
  dispatchEvent(new Event('pagehide'));
  // Not awaited: the page has left its database, and the next one has to bring the record in.
  enqueue('last');
  await openPage();
  dispatchEvent(new Event('pageshow'));
  await pass(10);
  expect(posted()).toEqual([['last']]);
  await openPage();
  await pass(10);
  expect(posted()).toHaveLength(1);
});

test('on a full device the learner is told once, and records leave without being stored', async () => {
  vi.spyOn(Monitoring, 'captureException').mockImplementation(() => undefined);
  vi.spyOn(IDBObjectStore.prototype, 'put').mockImplementation(() => {
    throw new DOMException('', 'QuotaExceededError');
  });
  dispatch.mockClear();
  enqueue('a');
  enqueue('b');
  // The second failed try, after 1 second, tells the learner. The tenth, after 9, posts directly,
  // so at 5 seconds both records still wait.
  await pass(5);
  expect(waiting()).toEqual(['a', 'b']);
  expect(dispatch.mock.calls.map(([{ payload }]) => payload.message)).toEqual([
    expect.stringContaining('no room left'),
  ]);
  await pass(10);
  expect(posted().flat().sort()).toEqual(['a', 'b']);
  expect(waiting()).toEqual([]);
});
