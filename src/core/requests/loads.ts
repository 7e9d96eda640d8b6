import type { ActionReducerMapBuilder } from '@reduxjs/toolkit';
import type { Task } from 'redux-saga';
import { type Action, actionCreator, createAction } from '@/core/store/actions';
import { call, cancel, cancelled, fork, join, put, type Step, select, take, takeEvery } from '@/core/store/effects';
import type { RequestStatus } from '@/core/store/requestStatus';
import type { RootState } from '@/core/store/state';
import {
  deleteAuthed,
  getAuthed,
  getUnauthed,
  patchAuthed,
  postAuthed,
  postUnauthed,
  putAuthed,
  type RequestPayload,
} from './actions';
import { describeFailure, type KsErrorResponse } from './errors';
import { requestSaga } from './workflows';

/** What was asked for stands beside what came of it, so that whoever waits for one of several loads knows its own. */
export type Outcome<Type extends string = string, AskedFor = unknown, Payload = unknown> = Action<Type, Payload> & {
  askedFor: AskedFor;
};

declare const brings: unique symbol;

/** The action that asks for a load. It knows what a success carries. */
export type Asking<Type extends string = string, AskedFor = unknown, Payload = unknown> = Action<Type, AskedFor> & {
  readonly [brings]?: Payload;
};

const SENDERS = {
  GET: getAuthed,
  POST: postAuthed,
  PUT: putAuthed,
  PATCH: patchAuthed,
  DELETE: deleteAuthed,
  'GET for anyone': getUnauthed,
  'POST for anyone': postUnauthed,
};

/** The request that carries out a load. */
type LoadRequest<Reply> = Omit<RequestPayload<Reply>, 'successAction' | 'failureAction'> & {
  /** GET, unless it says otherwise. */
  method?: keyof typeof SENDERS;
  /** A new load of this type ends the one before, whose reply may come last. For what the store holds once. */
  onlyNewest?: boolean;
};

type Creator<Args extends unknown[], Type extends string, Result> = ((...args: Args) => Result) & { type: Type };

export type Load<Name extends string, Type extends string, Args extends unknown[], AskedFor, Reply, Payload> = Record<
  Name,
  Creator<Args, Type, Asking<Type, AskedFor, Payload>>
> &
  Record<
    `${Name}Success`,
    Creator<[askedFor: AskedFor, reply: Reply], `${Type}_SUCCESS`, Outcome<`${Type}_SUCCESS`, AskedFor, Payload>>
  > &
  Record<
    `${Name}Failure`,
    Creator<
      [askedFor: AskedFor, error?: KsErrorResponse],
      `${Type}_FAILURE`,
      Outcome<`${Type}_FAILURE`, AskedFor, KsErrorResponse | undefined>
    >
  >;

type Request<AskedFor, Reply> = (askedFor: AskedFor, state: RootState) => LoadRequest<Reply>;

const ownWorkflow = Symbol('ownWorkflow');

/**
 * For a load that is more than its request: a workflow of the feature carries it out, and sends the request with
 * `carryOut`. One that takes several requests names only what they bring, `inSteps<Reply>()`.
 */
export function inSteps<Reply>(): Request<unknown, Reply>;
export function inSteps<AskedFor, Reply>(request: Request<AskedFor, Reply>): Request<AskedFor, Reply>;
export function inSteps(request: Request<never, unknown> = takesSeveral): Request<never, unknown> {
  return Object.assign((askedFor: never, state: RootState) => request(askedFor, state), { [ownWorkflow]: request });
}

function takesSeveral(): never {
  throw new Error('A load that takes several requests has none of its own');
}

type Definition = {
  name: string;
  request: Request<unknown, unknown>;
  succeed: (askedFor: unknown, reply: unknown, askedAt?: number) => Outcome;
  fail: (askedFor: unknown, error?: KsErrorResponse) => Outcome;
};

/** By the type of the action that asks. */
const definitions = new Map<string, Definition>();

const hasOwnWorkflow = ({ request }: Definition) => ownWorkflow in request;

/** What the load does, as text. */
const codeOf = ({ name, request }: Definition) =>
  name + ((request as { [ownWorkflow]?: unknown })[ownWorkflow] ?? request);

/** Under `npm run dev`, an edited file defines its loads a second time. */
let isBeingEdited = false;
import.meta.hot?.on('vite:beforeUpdate', () => {
  isBeingEdited = true;
});

/** Two loads of one type would send each other's requests. A test may evaluate the same one twice. */
function define(type: string, definition: Definition): void {
  const known = definitions.get(type);
  if (known && codeOf(known) !== codeOf(definition) && !isBeingEdited) {
    throw new Error(`Two loads have the type ${type}: ${known.name} and ${definition.name}`);
  }
  definitions.set(type, definition);
}

/**
 * A load, written once: its name, its type, what is asked for and the request that it makes. It gives three creators:
 *
 *     export const starActions = {
 *       ...load('fetchStars', 'FETCH_STARS', () => ({}), () => ({ uri: endpoints.stars() })),
 *     };
 *     starActions.fetchStars, starActions.fetchStarsSuccess, starActions.fetchStarsFailure
 *
 * `read` makes the payload of the success where that isn't the reply itself. It is told when the reply was asked for, as
 * `performance.now()` has it.
 */
export function load<
  const Name extends string,
  const Type extends string,
  Args extends unknown[],
  AskedFor extends object,
  Reply,
  Payload = Reply,
>(
  name: Name,
  type: Type,
  ask: (...args: Args) => AskedFor,
  request: Request<AskedFor, Reply>,
  read?: (reply: Reply, askedFor: AskedFor, askedAt: number) => Payload,
): Load<Name, Type, Args, AskedFor, Reply, Payload> {
  const outcome = (kind: string, toPayload: (content: unknown, askedFor: unknown, askedAt: number) => unknown) => {
    const outcomeType = `${type}_${kind}`;
    const create = (askedFor: unknown, content?: unknown, askedAt = performance.now()): Outcome => ({
      ...createAction(outcomeType, toPayload(content, askedFor, askedAt)),
      askedFor,
    });
    return Object.assign(create, { type: outcomeType });
  };
  const succeed = outcome('SUCCESS', (reply, askedFor, askedAt) =>
    read ? read(reply as Reply, askedFor as AskedFor, askedAt) : reply,
  );
  const fail = outcome('FAILURE', (error) => error);
  define(type, { name, request: request as Definition['request'], succeed, fail });
  return {
    [name]: Object.assign((...args: Args) => createAction(type, ask(...args)), { type }),
    [`${name}Success`]: succeed,
    [`${name}Failure`]: fail,
  } as unknown as Load<Name, Type, Args, AskedFor, Reply, Payload>;
}

type OutcomeOf<Ask> =
  Ask extends Asking<infer Type, infer AskedFor, infer Payload>
    ? Outcome<`${Type}_SUCCESS`, AskedFor, Payload> | Outcome<`${Type}_FAILURE`, AskedFor, KsErrorResponse | undefined>
    : never;

/** Nobody will hear of this load any more: a newer one took its place, or the workflow has ended that carried it out. */
const loadEnded = actionCreator('LOAD_ENDED', (asking: Action) => ({ asking }));

/** The requests that count, of loads of which only the newest does. */
const newest = new Map<string, Task>();

function* sendLoad({ request, succeed, fail }: Definition, asking: Action): Step<Action | undefined> {
  const { type, payload: askedFor } = asking;
  const { method = 'GET', onlyNewest, ...options } = request(askedFor, yield* select());
  const askedAt = performance.now();
  const successAction = (reply: unknown) => succeed(askedFor, reply, askedAt);
  const failureAction = (error?: KsErrorResponse) => fail(askedFor, error);
  try {
    const sending = yield* fork(requestSaga, SENDERS[method]({ ...options, successAction, failureAction }));
    if (onlyNewest) {
      const older = newest.get(type);
      newest.set(type, sending);
      if (older) yield* cancel(older);
    }
    return yield* join(sending);
  } finally {
    if (yield* cancelled()) yield* put(loadEnded(asking));
  }
}

/** Sends the request of a load that is carried out `inSteps`, as one of them. It ends with the workflow. */
export function* carryOut<Type extends string, AskedFor, Payload>(asking: Asking<Type, AskedFor, Payload>) {
  const definition = definitions.get(asking.type);
  if (!definition || !hasOwnWorkflow(definition)) throw new Error(`${asking.type} does not say that it is inSteps`);
  // Called, not delegated to: a workflow that is ended amid steps with a `finally` of their own would go on after it.
  return (yield* call(sendLoad, definition, asking)) as OutcomeOf<Asking<Type, AskedFor, Payload>> | undefined;
}

/** Carries out all loads that have no workflow of their own. */
export function* loadWatchers() {
  const isAlone = ({ type }: Action) => {
    const definition = definitions.get(type);
    return definition !== undefined && !hasOwnWorkflow(definition);
  };
  yield* takeEvery(isAlone, (asking) => sendLoad(definitions.get(asking.type) as Definition, asking));
}

/**
 * Asks for something and waits for what becomes of that, not of another load of its kind. One that is ended counts as
 * failed, unless somebody has asked the same again.
 */
export function* waitForOutcome<Type extends string, AskedFor, Payload>(
  asking: Asking<Type, AskedFor, Payload>,
): Step<OutcomeOf<Asking<Type, AskedFor, Payload>>> {
  const question = JSON.stringify(asking.payload);
  let latest: Action = asking;
  const isAnswer = ({ type, ...action }: Action) =>
    (type === `${asking.type}_SUCCESS` || type === `${asking.type}_FAILURE`) &&
    JSON.stringify((action as Outcome).askedFor) === question;
  const isAskedAgain = ({ type, payload }: Action) => type === asking.type && JSON.stringify(payload) === question;
  const isEnd = ({ type, payload }: Action) =>
    type === loadEnded.type && (payload as { asking: Action }).asking === latest;
  yield* put(asking);
  for (;;) {
    const action = yield* take((action: Action) => isAnswer(action) || isAskedAgain(action) || isEnd(action));
    if (isAnswer(action)) return action as OutcomeOf<Asking<Type, AskedFor, Payload>>;
    if (isEnd(action)) return definitions.get(asking.type)?.fail(asking.payload) as never;
    latest = action;
  }
}

/**
 * The `read` of a load of one item. Of what it doesn't have, the back end may send nothing or an empty record. As a success
 * that would keep the learner waiting for ever.
 */
export function existing<Item extends object>(item: Item): Item {
  if (!Object.keys(item).length) throw new Error('The reply holds nothing');
  return item;
}

/** A list of a reply. Where there is none, the back end may send nothing or an empty record; and `null` for what is gone. */
export const asList = <Item>(items?: Item[] | null): Item[] => (Array.isArray(items) ? items.filter(Boolean) : []);

export const hasSucceeded = <O extends Action>(outcome?: O): outcome is Extract<O, { type: `${string}_SUCCESS` }> =>
  outcome?.type.endsWith('_SUCCESS') ?? false;

/**
 * Keeps the usual two fields of a slice for each of its loads: `<name>Loading` and `<name>Error`. Comes after the cases
 * of its reducer:
 *
 *     followLoads(on, { fetchStars: starActions.fetchStars });
 */
export function followLoads<const Name extends string, State extends RequestStatus<Name>>(
  on: ActionReducerMapBuilder<State>,
  loads: Record<Name, { type: string }>,
): void {
  for (const [name, { type }] of Object.entries<{ type: string }>(loads)) {
    const follow = (suffix: string, isLoading: boolean) =>
      on.addMatcher(
        (action: Action): action is Action<string, KsErrorResponse | undefined> => action.type === type + suffix,
        (state, { payload }) => {
          const error = suffix === '_FAILURE' ? describeFailure(payload).message : '';
          Object.assign(state, { [`${name}Loading`]: isLoading, [`${name}Error`]: error });
        },
      );
    follow('', true);
    follow('_SUCCESS', false);
    follow('_FAILURE', false);
  }
}
