import { type Buffer, buffers, type EventChannel, eventChannel, type Task } from 'redux-saga';
import * as effects from 'redux-saga/effects';
import { Monitoring } from '@/core/monitoring/monitoring';
import type { Action } from './actions';
import type { RootState } from './state';

/** A step of a workflow: `yield*` gives its result, with its type. */
// biome-ignore lint/suspicious/noExplicitAny: what a step gets back from the library is checked here, once
export type Step<Result> = Generator<any, Result, any>;

/** In one go. The longest workflows take some hundreds. */
const MOST_STEPS = 10_000;

let stepsInOneGo = 0;

/** The real one, also in a test that sets the clock. */
const { setTimeout } = globalThis;

/** A workflow that never pauses would take all memory, and nobody would learn which. */
function countStep(): void {
  if (!stepsInOneGo) {
    setTimeout(() => {
      stepsInOneGo = 0;
    });
  }
  stepsInOneGo += 1;
  if (stepsInOneGo <= MOST_STEPS) return;
  stepsInOneGo = 0;
  throw new Error(`A workflow never pauses: ${MOST_STEPS} steps in one go`);
}

function* step<Result>(effect: effects.Effect): Step<Result> {
  countStep();
  return (yield effect) as Result;
}

/** An action's creator stands for the action: it knows the type, and what the action carries. */
export type Creator<A extends Action = Action> = ((...args: never[]) => A) & { type: string };

type Predicate = (action: Action) => boolean;
type Pattern = Creator | readonly Creator[] | Predicate;

type ActionOf<P> = P extends Creator<infer A> ? A : P extends readonly (infer C)[] ? ActionOf<C> : Action;

const isCreator = (pattern: Creator | Predicate): pattern is Creator => 'type' in pattern;

const toPattern = (pattern: Pattern): effects.ActionPattern => {
  if (typeof pattern === 'function') return isCreator(pattern) ? pattern.type : (pattern as effects.ActionPattern);
  return pattern.map(({ type }) => type);
};

/** What a call gives: the return value of a workflow, or what a promise brings. */
type Outcome<Result> = Result extends Generator<unknown, infer Value> ? Value : Awaited<Result>;

// biome-ignore lint/suspicious/noExplicitAny: any function can be called
type Callable = (...args: any[]) => unknown;

export const put = <A extends Action>(action: A): Step<A> => step(effects.put(action));

export function select(): Step<RootState>;
export function select<Result, Args extends unknown[]>(
  selector: (state: RootState, ...args: Args) => Result,
  ...args: Args
): Step<Result>;
export function select(selector?: Callable, ...args: unknown[]): Step<unknown> {
  return step(selector ? effects.select(selector, ...args) : effects.select());
}

export const take = <P extends Pattern>(pattern: P): Step<ActionOf<P>> => step(effects.take(toPattern(pattern)));

/** Until an action comes with these values in its payload. */
export function* waitForAction<A extends Action>(creator: Creator<A>, values: Partial<A['payload']>): Step<A> {
  const entries = Object.entries(values);
  const isIt = ({ type, payload }: Action) =>
    type === creator.type && entries.every(([name, value]) => (payload as Record<string, unknown>)[name] === value);
  return (yield* take(isIt)) as A;
}

export const call = <F extends Callable>(run: F, ...args: Parameters<F>): Step<Outcome<ReturnType<F>>> =>
  step(effects.call(run, ...args));

export const delay = (milliseconds: number): Step<true> => step(effects.delay(milliseconds));

/** Goes on beside this workflow, and ends with it. */
export const fork = <F extends Callable>(run: F, ...args: Parameters<F>): Step<Task<Outcome<ReturnType<F>>>> =>
  step(effects.fork(run, ...args));

/** Goes on by itself, whatever becomes of this workflow. */
export const spawn = <F extends Callable>(run: F, ...args: Parameters<F>): Step<Task<Outcome<ReturnType<F>>>> =>
  step(effects.spawn(run, ...args));

export const join = <Result>(task: Task<Result>): Step<Result> => step(effects.join(task));

/** In a `finally`: whether the workflow was ended before it was done. */
export const cancelled = (): Step<boolean> => step(effects.cancelled());

export const cancel = (task: Task): Step<void> => step(effects.cancel(task));

/** The first of several steps to end; the others are undefined. */
export const race = <Steps extends Record<string, Step<unknown>>>(
  steps: Steps,
): Step<{ [Name in keyof Steps]?: Steps[Name] extends Step<infer Result> ? Result : never }> =>
  step(effects.race(steps as never));

/** All at once: ends with the last of them. */
export const all = <Steps extends readonly Step<unknown>[]>(
  steps: readonly [...Steps],
): Step<{ [Index in keyof Steps]: Steps[Index] extends Step<infer Result> ? Result : never }> =>
  step(effects.all(steps as never));

type Worker<A> = (action: A) => unknown;

/** A run that fails is reported and harms no other. */
const guarded = <Item extends object>(worker: (item: Item) => unknown) =>
  function* run(item: Item): Step<void> {
    try {
      yield effects.call(worker, item);
    } catch (error) {
      Monitoring.captureException(error, { workflow: worker.name, action: (item as Partial<Action>).type });
    }
  };

type Watch = <P extends Pattern>(pattern: P, worker: Worker<ActionOf<P>>) => Step<Task>;

/** Runs for each action, also side by side. For requests and changes of route. */
export const takeEvery: Watch = (pattern, worker) =>
  step(effects.takeEvery(toPattern(pattern), guarded(worker as Worker<Action>)));

/** A new action ends the run before it, and the requests that the run has sent. */
export const takeLatest: Watch = (pattern, worker) =>
  step(effects.takeLatest(toPattern(pattern), guarded(worker as Worker<Action>)));

/** One run at a time: what comes meanwhile is left out. */
export const takeLeading: Watch = (pattern, worker) =>
  step(effects.takeLeading(toPattern(pattern), guarded(worker as Worker<Action>)));

/** Runs one after another, in the order in which they were asked for. What waits can be taken back from the `line`. */
export const takeInTurn = <P extends Pattern>(
  pattern: P,
  worker: Worker<ActionOf<P>>,
  line: Buffer<ActionOf<P>> = buffers.expanding(),
): Step<Task> =>
  fork(function* (): Step<void> {
    const waiting = yield effects.actionChannel(toPattern(pattern), line as Buffer<Action>);
    for (;;) yield effects.call(guarded(worker as Worker<Action>), yield effects.take(waiting));
  });

/** Runs once nothing more has come for a while. */
export const debounce = <Item extends object>(
  milliseconds: number,
  source: EventChannel<Item>,
  worker: (item: Item) => unknown,
): Step<Task> => step(effects.debounce(milliseconds, source as never, guarded(worker) as never));

/** Runs for each event from outside the store. Ends with this workflow, and then listens no more. */
export const listen = <Event extends object>(
  subscribe: (emit: (event: Event) => void) => () => void,
  worker: (event: Event) => unknown,
): Step<Task<void>> =>
  fork(function* (): Step<void> {
    const events = eventChannel<Event>(subscribe);
    try {
      yield* join(yield* step<Task>(effects.takeEvery(events as never, guarded(worker) as never)));
    } finally {
      events.close();
    }
  });
