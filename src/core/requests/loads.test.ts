/*
 * Runs the sagas of loads without a store, against a `fetch` that answers on command. `start`
 * gives each saga the same channel and records what it dispatches, so a waiting saga in one task
 * and the watchers in another hear each other. The tests check who gets which outcome when replies
 * come late, out of order or not at all, then how loads are defined and how a slice follows them.
 * A last function is there for the type check alone.
 */
import { createReducer } from '@reduxjs/toolkit';
import { runSaga, stdChannel } from 'redux-saga';
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { type Action, actionCreator } from '@/core/store/actions';
import { type Step, takeLatest } from '@/core/store/effects';
import { idleRequests } from '@/core/store/requestStatus';
import { getAuthed } from './actions';
import { endpoints, type Path } from './endpoints';
import { carryOut, followLoads, hasSucceeded, inSteps, load, loadWatchers, waitForOutcome } from './loads';
import { setRequestSession } from './requestSession';

/**
 * The id ends the path, and its last letter is the key under which `holdAnswers` keeps the
 * request.
 */
const boxPath = (id: string) => `api/boxes/${id}` as Path<{ weight: number }>;

const boxActions = load(
  'fetchBox',
  'FETCH_BOX',
  (id: string) => ({ id }),
  ({ id }) => ({ uri: boxPath(id) }),
  ({ weight }, { id }) => ({ id, weight }),
);

let dispatched: Action[];
const channel = stdChannel<Action>();

/**
 * Each action goes into the record and then into the shared channel. Without the second step, an
 * asking put by `run` would never reach the watchers.
 */
function start(workflow: () => Generator) {
  const dispatch = (action: Action) => {
    dispatched.push(action);
    channel.put(action);
  };
  return runSaga({ channel, dispatch, getState: () => ({}) }, workflow);
}

const run = <Result>(workflow: () => Step<Result>): Promise<Result> => start(workflow).toPromise();

/**
 * Watchers don't end by themselves. Left running, they would still listen on the shared channel
 * and carry out the loads of the next test too.
 */
function watch(watchers: () => Generator): void {
  const watching = start(watchers);
  onTestFinished(() => watching.cancel());
}

beforeEach(() => {
  dispatched = [];
  const token = { type: 'AccessToken', value: 'secret', expiresAt: '' };
  setRequestSession({
    getId: () => 'ada',
    getApplicationId: () => 'shop',
    getToken: () => token,
    signOut: () => ({ type: 'SIGN_OUT', payload: undefined }),
    replaceToken: () => undefined,
  });
});

/** Answers come when the test says so: by the last letter of the path. */
function holdAnswers() {
  const answers: Record<string, (reply: Response) => void> = {};
  vi.stubGlobal('fetch', (url: string) => {
    return new Promise<Response>((answer) => {
      // A later request with the same letter takes the place of the earlier one, which then stays
      // unanswered.
      answers[url.slice(-1)] = answer;
    });
  });
  // Compares the letters in the order in which they were first requested, so it also fails if a
  // request too many has gone out.
  const until = (...letters: string[]) => vi.waitFor(() => expect(Object.keys(answers)).toEqual(letters));
  const answer = (letter: string, weight: number) => answers[letter]?.(Response.json({ weight }));
  return { answers, until, answer };
}

const outcomes = () => dispatched.filter(({ type }) => /_(SUCCESS|FAILURE)$/.test(type));

test('whoever waits for a load gets its own outcome, in whatever order the replies come', async () => {
  const { answers, until, answer } = holdAnswers();
  watch(loadWatchers);
  const first = run(() => waitForOutcome(boxActions.fetchBox('a')));
  const second = run(() => waitForOutcome(boxActions.fetchBox('b')));
  await until('a', 'b');
  // The later question is answered first, and with a refusal. Were outcomes told apart by type
  // alone, the first waiter would take this failure for its own.
  answers.b?.(Response.json({ code: 'NotSpecified' }, { status: 400 }));
  expect(hasSucceeded(await second)).toBe(false);
  answer('a', 3);
  expect(await first).toEqual({
    type: 'FETCH_BOX_SUCCESS',
    payload: { id: 'a', weight: 3 },
    askedFor: { id: 'a' },
  });
});

/**
 * Two ways to end an older load: `onlyNewest` lets `sendLoad` cancel it, while `inSteps` keeps
 * `loadWatchers` away, so that the `takeLatest` of the test does it. Both cancel `sendLoad`, which
 * then puts the end that `waitForOutcome` listens for.
 */
const heldActions = {
  ...load(
    'fetchHeldBox',
    'FETCH_HELD_BOX',
    (id: string) => ({ id }),
    ({ id }) => ({ uri: boxPath(id), onlyNewest: true }),
  ),
  ...load(
    'liftBox',
    'LIFT_BOX',
    (id: string) => ({ id }),
    inSteps(({ id }) => ({ uri: boxPath(id) })),
  ),
};

test.each([
  ['of which only the newest counts', loadWatchers, heldActions.fetchHeldBox],
  [
    'whose workflow has ended',
    function* () {
      yield* takeLatest(heldActions.liftBox, carryOut);
    },
    heldActions.liftBox,
  ],
])('the older reply of a load %s is not told, also when it comes last', async (_, watchers, ask) => {
  const { until, answer } = holdAnswers();
  watch(watchers);
  const first = run(() => waitForOutcome(ask('a')));
  const second = run(() => waitForOutcome(ask('b')));
  // Asking for b again ends the load before it. The second waiter has seen the new asking and now
  // waits for that one, so it ignores the end of its own and gets the very same action as the
  // third.
  const secondAgain = run(() => waitForOutcome(ask('b')));
  await until('a', 'b');
  // Settles before any reply has come: the end of the load alone makes it a failure.
  expect(hasSucceeded(await first)).toBe(false);
  answer('b', 2);
  answer('a', 1);
  expect(await second).toMatchObject({ payload: { weight: 2 } });
  expect(await secondAgain).toBe(await second);
  // Gives the late reply time to pass through promises and sagas, so that a wrong outcome would be
  // on record by now.
  await new Promise((resolve) => setTimeout(resolve));
  // The failure of the first was only returned to its waiter and not dispatched, hence a single
  // outcome.
  expect(outcomes()).toEqual([await second]);
});

test('a workflow that has ended does not go on where it waited for a load', async () => {
  const { until, answer } = holdAnswers();
  const goesOn = vi.fn();
  const waiting = start(function* () {
    // `carryOut` calls `sendLoad` as a task of its own. If it delegated with `yield*`, the steps
    // in the `finally` there would let the cancelled workflow resume and reach `goesOn`.
    yield* carryOut(heldActions.liftBox('a'));
    goesOn();
  });
  await until('a');
  waiting.cancel();
  answer('a', 1);
  await new Promise((resolve) => setTimeout(resolve));
  expect(goesOn).not.toHaveBeenCalled();
});

// Loads are compared by name and by the source text of their request. `id` therefore chooses
// between two functions that are written differently; one function that merely closed over `id`
// would read the same both times.
test('two loads cannot share a type, but one may be evaluated twice', () => {
  const define = (id: string) => () =>
    load(
      'fetchCrate',
      'FETCH_CRATE',
      () => ({}),
      id ? () => ({ uri: boxPath('crate') }) : () => ({ uri: boxPath('other') }),
    );
  define('crate')();
  expect(define('crate')).not.toThrow();
  expect(define('')).toThrow('FETCH_CRATE');
});

test('a slice follows its loads', () => {
  const reducer = createReducer({ ...idleRequests('fetchBox'), count: 0 }, (on) => {
    on.addCase(boxActions.fetchBoxSuccess, (state) => {
      state.count += 1;
    });
    // Has to follow `addCase`, since Redux Toolkit accepts no case after a matcher. On a success
    // both run: the case counts, the matcher sets the two fields.
    followLoads(on, { fetchBox: boxActions.fetchBox });
  });
  // Five states come of four actions, the first being the initial one. The second asking clears
  // the error that the failure left, even before its reply.
  const states = [reducer(undefined, { type: 'START' })];
  const actions = [
    boxActions.fetchBox('a'),
    boxActions.fetchBoxFailure({ id: 'a' }),
    boxActions.fetchBox('a'),
    boxActions.fetchBoxSuccess({ id: 'a' }, { weight: 1 }),
  ];
  for (const action of actions) states.push(reducer(states.at(-1), action));
  expect(states.map(({ fetchBoxLoading }) => fetchBoxLoading)).toEqual([false, true, false, true, false]);
  expect(states.map(({ fetchBoxError }) => fetchBoxError !== '')).toEqual([false, false, true, false, false]);
  expect(states.at(-1)?.count).toBe(1);
});

// What must not compile. Nothing here runs.
function* refusedByTheCompiler() {
  const failureAction = actionCreator('FAILED');
  const successAction = actionCreator('DONE', (reply: { height: number }) => reply);
  // @ts-expect-error The path brings another reply than the action takes.
  getAuthed({ uri: boxPath('a'), successAction, failureAction });
  // @ts-expect-error An action is named by its creator, not by a text that may be misspelt.
  yield* takeLatest('FETCH_BXO', carryOut);
  const outcome = yield* waitForOutcome(boxActions.fetchBox('a'));
  // @ts-expect-error Boxes have a weight, and no height.
  if (hasSucceeded(outcome)) console.log(outcome.payload.height);
  // @ts-expect-error A course path needs its course.
  endpoints.course();
}
// Mentions the function without calling it, so that it doesn't count as unused.
void refusedByTheCompiler;
