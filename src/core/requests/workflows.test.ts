/*
 * Sends requests through the real saga with a stubbed `fetch`, and checks what is dispatched,
 * returned and reported. `run` collects the dispatched actions in `dispatched` and resolves to the
 * action that told the outcome. The session reads `learner` when it is asked, so a test can change
 * who is signed in before a request or in the middle of one. `beforeEach` renews this shared
 * state, and a test stubs its reply before it runs the saga. The last two tests need no saga: they
 * check the latency monitor and the paths directly.
 */
import { runSaga } from 'redux-saga';
import { beforeEach, expect, test, vi } from 'vitest';
import { Monitoring } from '@/core/monitoring/monitoring';
import { type Action, actionCreator, createAction } from '@/core/store/actions';
import { getAuthed, postAuthed, postUnauthed, type RequestAction } from './actions';
import { endpoints, type Path } from './endpoints';
import { describeFailure, type KsErrorResponse } from './errors';
import { NetworkMonitor } from './NetworkMonitor';
import { setRequestSession } from './requestSession';
import { sendRequest } from './workflows';

/**
 * A report may name the type of this token, but its value must not turn up in one.
 */
const token = { type: 'AccessToken', value: 'secret', expiresAt: '' };

let learner: { id: string; token?: typeof token };
let dispatched: Action[];
const report = vi.fn();

beforeEach(() => {
  learner = { id: 'ada', token };
  dispatched = [];
  report.mockReset();
  vi.spyOn(Monitoring, 'captureEvent').mockImplementation(report);
  // The getters read the variable and not a copy, so replacing `learner` or changing its id takes
  // effect at the saga's next `select`.
  setRequestSession({
    getId: () => learner.id,
    getApplicationId: () => 'shop',
    getToken: () => learner.token,
    signOut: () => createAction('SIGN_OUT'),
    replaceToken: () => undefined,
  });
});

/**
 * Builds a new `Response` for each call, because a body can be read only once.
 */
const answer = (status: number, body: object) =>
  vi.stubGlobal('fetch', async () => new Response(JSON.stringify(body), { status }));

const options = {
  uri: 'api/stars' as Path<{ balance: number }>,
  successAction: actionCreator('DONE', (reply: { balance: number }) => reply),
  failureAction: actionCreator('FAILED', (error?: KsErrorResponse) => error),
};

/**
 * The state can stay empty: the session getters above take nothing from it.
 */
const run = (request: RequestAction) =>
  runSaga(
    { dispatch: (action: Action) => dispatched.push(action), getState: () => ({}) },
    sendRequest,
    request,
  ).toPromise();

test('a workflow gets the very outcome of its own request', async () => {
  answer(200, { balance: 3 });
  const successAction = (reply: { balance: number }) => createAction('STARS', reply.balance);
  const outcome = await run(getAuthed({ ...options, successAction }));
  expect(dispatched).toEqual([{ type: 'STARS', payload: 3 }, { type: 'REQUEST_COMPLETED' }]);
  // Identity, not equality: the saga returns the same object that it has put, so a workflow can
  // tell its own outcome from a similar one.
  expect(outcome).toBe(dispatched[0]);
});

test.each([
  ['a list', (ids: string[]) => ids, (ids: string[]) => ids],
  [
    'a page',
    (items: string[]) => ({ items, totalCount: items.length }),
    (items: string[]) => ({ items, totalCount: items.length }),
  ],
  ['nothing for some', (ids: string[]) => (ids.length < 100 ? null : ids), (ids: string[]) => ids.slice(0, 200)],
])('who asks for more ids than an address holds gets one answer: %s', async (_, reply, whole) => {
  // An id has 36 characters, so with `&ids=` 299 of them take about 12,000, well beyond the 8,000
  // that the stub accepts. A single request would get status 414 and end in FAILED.
  const ids = Array.from({ length: 299 }, (_, index) => `00000000-0000-0000-0000-${String(index).padStart(12, '0')}`);
  vi.stubGlobal('fetch', async (address: string) => {
    if (address.length > 8000) return new Response('{}', { status: 414 });
    return new Response(JSON.stringify(reply(new URL(address, 'http://host').searchParams.getAll('ids'))));
  });
  await run(getAuthed({ ...options, data: { ids } }));
  // The batches come back as one payload: lists are joined and the page totals add up to 299. In
  // the last case the final batch of 99 gets null, and the 200 ids before it remain.
  expect(dispatched[0]).toEqual({ type: 'DONE', payload: whole(ids) });
});

test.each([
  ['ada', ['FAILED', 'SIGN_OUT']],
  ['', ['FAILED']],
])('without a credential nothing is sent, and only a session that there is ends ("%s")', async (id, types) => {
  learner = { id };
  await run(getAuthed(options));
  // The refusal returns before the `try` block, so no REQUEST_COMPLETED follows. An empty id
  // counts as nobody signed in, which leaves out SIGN_OUT.
  expect(dispatched.map(({ type }) => type)).toEqual(types);
  expect(dispatched[0]?.payload).toEqual({ type: 'Error', message: 'Unauthorized.' });
});

test('a reply that a reducer cannot take is a failure for whoever waits for it', async () => {
  answer(200, {});
  vi.spyOn(Monitoring, 'captureException').mockReturnValue();
  const dispatch = (action: Action) => {
    // Throws before the action is recorded, as a reducer would inside the store. The error comes
    // back through `put` into the saga, which then tells the failure action instead.
    if (action.type === 'DONE') throw new TypeError('payload.map is not a function');
    dispatched.push(action);
  };
  const outcome = await runSaga({ dispatch, getState: () => ({}) }, sendRequest, getAuthed(options)).toPromise();
  expect(outcome).toEqual({ type: 'FAILED', payload: undefined });
  expect(dispatched).toEqual([outcome, { type: 'REQUEST_COMPLETED' }]);
});

test('a reply for a learner who is gone is dropped', async () => {
  vi.stubGlobal('fetch', async () => {
    // The id changes after the saga has read it for the first time, so the comparison after the
    // reply finds "ada" against "ben".
    learner.id = 'ben';
    return new Response('{}');
  });
  expect(await run(getAuthed(options))).toBeUndefined();
  // Neither success nor failure is told, but the `finally` block still marks the request as
  // completed.
  expect(dispatched).toEqual([{ type: 'REQUEST_COMPLETED' }]);
  expect(report).toHaveBeenCalledWith('Received response for different user!', 'warning', expect.anything());
});

test.each([
  [undefined, 'Sorry, your username or password is incorrect.'],
  [false, 'Nope'],
])(
  'a refusal speaks the language of the learner, unless the request wants the words of the server',
  async (overrideErrorMessage, message) => {
    answer(400, { code: 'InvalidCredentials', message: 'Nope' });
    // Undefined falls back to the default, which translates by code; false keeps the message of
    // the server.
    await run(getAuthed({ ...options, overrideErrorMessage }));
    const payload = { type: 'Error', code: 'InvalidCredentials', message, statusCode: 400 };
    expect(dispatched[0]).toEqual({ type: 'FAILED', payload });
    // 400 is below 500, so the refusal counts as normal life.
    expect(report).not.toHaveBeenCalled();
  },
);

test.each(['Failed to fetch', 'NetworkError when attempting to fetch resource.', 'Load failed'])(
  'a lost connection ("%s") is no error to report, and carries no record',
  async (words) => {
    // The saga recognises a lost connection by the `TypeError`, so the wording makes no
    // difference.
    vi.stubGlobal('fetch', () => Promise.reject(new TypeError(words)));
    await run(getAuthed(options));
    // There is no error response to pass on, so the payload is undefined, which `toEqual` treats
    // as absent.
    expect(dispatched[0]).toEqual({ type: 'FAILED' });
    expect(describeFailure()).toEqual({
      code: 'NotSpecified',
      message: 'There was a problem connecting to Kestova. Please check your connection and try again.',
    });
    expect(report).not.toHaveBeenCalled();
  },
);

test.each<[string, RequestAction, boolean]>([
  ['an ordinary request', postAuthed({ ...options, data: { note: 'private' } }), true],
  ['a sign-in', postUnauthed({ ...options, data: { note: 'private' } }), false],
  ['a password', postAuthed({ ...options, data: { note: 'private', password: 'x' } }), false],
])('a server that fails is reported; %s', async (_, request, withData) => {
  answer(503, {});
  await run(request);
  // Without a report the empty list makes the next expectation fail, rather than the
  // destructuring.
  const [message, level, data] = report.mock.calls[0] ?? [];
  expect([message, level]).toEqual(['POST /api/stars - failed', 'error']);
  expect(data).toMatchObject({ statusCode: 503, tokenType: 'AccessToken', time: expect.stringMatching(/^\d+ ms$/) });
  // Searches the whole record, because the data could also get out through the request body that
  // the failure carries.
  expect(JSON.stringify(data).includes('private')).toBe(withData);
  expect(JSON.stringify(data)).not.toContain('secret');
});

test('ten requests decide whether the connection is slow', () => {
  const config = { isSlowConnection: false };
  // Writes the payload back into the config, so the monitor reads its own last judgement from the
  // state.
  const dispatch = vi.fn(({ payload }) => Object.assign(config, payload));
  const monitor = new NetworkMonitor({ getState: () => ({ config }), dispatch } as never);
  const judgements = [...Array(10).fill(6000), 17_000, 1000, 1000].map((latency) => {
    monitor.addNetworkLatency(latency);
    return config.isSlowConnection;
  });
  expect(judgements).toEqual([...Array(10).fill(false), true, false, false]);
  // One dispatch when the connection turns slow and one when it recovers; the other eleven
  // latencies change nothing.
  expect(dispatch).toHaveBeenCalledTimes(2);
});

test('an id stays one segment of its path', () => {
  // Encoded once, two dots would still count as a step up, since URL parsers read %2E%2E as "..".
  // Encoding the percent sign as well gives %252E%252E, which stays a plain segment.
  expect(endpoints.courseCertificate('a/b?c', '..')).toBe('api/user-course-certificates/a%2Fb%3Fc/%252E%252E/details');
});
