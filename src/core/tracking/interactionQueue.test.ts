import 'fake-indexeddb/auto';
import { deleteDB } from 'idb';
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { Monitoring } from '@/core/monitoring/monitoring';
import { setRequestSession } from '@/core/requests/requestSession';
import { __store } from '@/core/store/createAppStore';
import { interactionQueue } from './interactionQueue';
import { interactionStore } from './interactionStore';
import type { LearningRecord } from './records';

let learner: string;
/** Picks what the back end takes, refuses the whole batch with a status, or answers something else. */
let answer: (names: unknown[]) => unknown[] | number | object;
let posts: { by: string | null; names: unknown[] }[] = [];

const dispatch = vi.fn();

/** Time, with all that the database does meanwhile. */
async function pass(seconds: number): Promise<void> {
  for (let second = 0; second < seconds; second++) {
    await vi.advanceTimersByTimeAsync(1000);
    for (let turn = 0; turn < 50; turn++) await new Promise(setImmediate);
  }
}

/** No two in the same moment: their order would be left to chance. */
function enqueue(name: string, record: object = {}): Promise<void> {
  vi.setSystemTime(Date.now() + 1);
  return interactionQueue.enqueueInteraction({ type: 'view', name, duration: 0, timestamp: Date.now(), ...record });
}

const nameOf = (record: LearningRecord) => 'name' in record && record.name;
const waiting = () => interactionQueue.getUnsent('view', 'attempt').map(nameOf);
const posted = () => posts.map(({ names }) => names);

beforeAll(async () => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'Date'] });
  await interactionQueue.start();
});

beforeEach(async () => {
  learner = 'ada';
  answer = (names) => names;
  Object.assign(__store, { getState: () => ({}), dispatch });
  setRequestSession({ getToken: () => learner, getId: () => learner, getApplicationId: () => 'shop' } as never);
  vi.stubGlobal('fetch', async (_url: string, { headers, body }: { headers: Headers; body: string }) => {
    const records: LearningRecord[] = JSON.parse(body);
    const names = records.map(nameOf);
    posts.push({ by: new Headers(headers).get('token'), names });
    const taken = answer(names);
    if (typeof taken === 'number') return new Response('{}', { status: taken });
    if (!Array.isArray(taken)) return Response.json(taken);
    return Response.json(records.filter((record) => taken.includes(nameOf(record))).map(({ ClientId }) => ClientId));
  });
  // What an earlier test has left waits no longer than this.
  await pass(60);
  posts = [];
});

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
  await pass(120);
  expect(waiting()).toEqual([]);
});

test('a record that is never accepted holds back no other, and is given up without its secrets', async () => {
  const report = vi.spyOn(Monitoring, 'captureEvent').mockImplementation(() => undefined);
  answer = (names) => (names.includes('broken') ? 400 : names);
  for (const name of ['a', 'broken', 'b', 'c']) await enqueue(name, { token: 'secret' });
  await pass(9);
  expect(waiting()).toEqual(['broken']);
  await pass(60);
  expect(waiting()).toEqual([]);
  expect(posted().filter((names) => names.join() === 'broken')).toHaveLength(3);
  const dropped = report.mock.calls.filter(([message]) => message.startsWith('dropping interaction'));
  expect(dropped).toHaveLength(1);
  expect(JSON.stringify(dropped)).not.toContain('secret');
});

test('what has been taken counts for replies that were asked for before', async () => {
  await enqueue('a', { type: 'attempt' });
  const asked = performance.now();
  expect(waiting()).toEqual(['a']);
  await pass(6);
  expect(waiting()).toEqual([]);
  expect(interactionQueue.getUnsentSince(asked, 'attempt').map(nameOf)).toEqual(['a']);
  expect(interactionQueue.getUnsentSince(performance.now(), 'attempt')).toEqual([]);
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
    await interactionStore.enqueue({ id: name, toPost, ...owner, ...times });
  }
  await pass(6);
  expect(posted().flat().sort()).toEqual(['aside', 'taken']);
});

test('what a page had taken as it went leaves at once where pages take turns', async () => {
  vi.stubGlobal('navigator', { onLine: true, locks: { request: (_name: string, send: () => unknown) => send() } });
  const toPost = { type: 'view', name: 'half sent', ClientId: 'a' } as LearningRecord;
  const halfSent = { id: 'a', toPost, userId: 'ada', applicationId: 'shop', startedWorking: Date.now() };
  await interactionStore.enqueue(halfSent);
  await pass(6);
  expect(posted()).toEqual([['half sent']]);
});

test('records are kept also after something else had the database closed', async () => {
  await interactionStore.count();
  await deleteDB('interaction-send-queue');
  await enqueue('a');
  expect(await interactionStore.count()).toBe(1);
});

test('what was not sent before a learner had to sign in again counts as soon as they are back', async () => {
  answer = () => 500;
  await enqueue('kept');
  learner = '';
  await pass(25);
  learner = 'ada';
  expect(waiting()).toEqual(['kept']);
});

test('what a page records as it closes reaches the back end, though its database had no time for it', async () => {
  const storing = vi.spyOn(interactionStore, 'enqueue').mockReturnValue(new Promise(() => undefined));
  dispatchEvent(new Event('pagehide'));
  enqueue('last');
  storing.mockRestore();
  dispatchEvent(new Event('pageshow'));
  await pass(10);
  expect(posted()).toEqual([['last']]);
  await interactionQueue.start();
  await pass(10);
  expect(posted()).toHaveLength(1);
});

test('on a full device the learner is told once, and records leave without being stored', async () => {
  vi.spyOn(Monitoring, 'captureException').mockImplementation(() => undefined);
  vi.spyOn(interactionStore, 'enqueue').mockRejectedValue(new DOMException('', 'QuotaExceededError'));
  dispatch.mockClear();
  enqueue('a');
  enqueue('b');
  await pass(5);
  expect(waiting()).toEqual(['a', 'b']);
  expect(dispatch.mock.calls.map(([{ payload }]) => payload.message)).toEqual([
    expect.stringContaining('no room left'),
  ]);
  await pass(10);
  expect(posted().flat().sort()).toEqual(['a', 'b']);
  expect(waiting()).toEqual([]);
});
