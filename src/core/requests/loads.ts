import type { ActionReducerMapBuilder } from '@reduxjs/toolkit';
import { type Action, createAction } from '@/core/store/actions';
import { put, type Step, select, take } from '@/core/store/effects';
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
import { sendRequest } from './workflows';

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
export type LoadRequest<Reply> = Omit<RequestPayload<Reply>, 'successAction' | 'failureAction'> & {
  /** GET, unless it says otherwise. */
  method?: keyof typeof SENDERS;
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

type Definition = {
  request: (askedFor: unknown, state: RootState) => LoadRequest<unknown>;
  succeed: (askedFor: unknown, reply: unknown) => Outcome;
  fail: (askedFor: unknown, error?: KsErrorResponse) => Outcome;
};

/** By the type of the action that asks. */
const definitions = new Map<string, Definition>();

/** For a load that takes several requests: a workflow of the feature carries it out, and brings this. */
export const inSteps = <Reply>() => undefined as unknown as (askedFor: unknown) => LoadRequest<Reply>;

/**
 * A load, written once: its name, its type, what is asked for and the request that it makes. It gives three creators:
 *
 *     export const starActions = {
 *       ...load('fetchStars', 'FETCH_STARS', () => ({}), () => ({ uri: endpoints.stars() })),
 *     };
 *     starActions.fetchStars, starActions.fetchStarsSuccess, starActions.fetchStarsFailure
 *
 * `read` makes the payload of the success where that isn't the reply itself.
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
  request: (askedFor: AskedFor, state: RootState) => LoadRequest<Reply>,
  read?: (reply: Reply, askedFor: AskedFor) => Payload,
): Load<Name, Type, Args, AskedFor, Reply, Payload> {
  const outcome = (kind: string, toPayload: (content: unknown, askedFor: unknown) => unknown) => {
    const outcomeType = `${type}_${kind}`;
    const create = (askedFor: unknown, content?: unknown): Outcome => ({
      ...createAction(outcomeType, toPayload(content, askedFor)),
      askedFor,
    });
    return Object.assign(create, { type: outcomeType });
  };
  const succeed = outcome('SUCCESS', (reply, askedFor) => (read ? read(reply as Reply, askedFor as AskedFor) : reply));
  const fail = outcome('FAILURE', (error) => error);
  if (request) definitions.set(type, { request: request as Definition['request'], succeed, fail });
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

/** Makes the request of a load: `yield* takeLatest(starActions.fetchStars, carryOut)`. */
export function* carryOut<Type extends string, AskedFor, Payload>(asking: Asking<Type, AskedFor, Payload>) {
  const { type, payload: askedFor } = asking;
  const definition = definitions.get(type);
  if (!definition) throw new Error(`${type} is carried out by a workflow of its own`);
  const { method = 'GET', ...request } = definition.request(askedFor, yield* select());
  const outcome = yield* sendRequest(
    SENDERS[method]({
      ...request,
      successAction: (reply) => definition.succeed(askedFor, reply),
      failureAction: (error) => definition.fail(askedFor, error),
    }),
  );
  return outcome as OutcomeOf<Asking<Type, AskedFor, Payload>> | undefined;
}

/** Asks for something and waits for what becomes of that, not of another load of its kind. */
export function* waitForOutcome<Type extends string, AskedFor, Payload>(
  asking: Asking<Type, AskedFor, Payload>,
): Step<OutcomeOf<Asking<Type, AskedFor, Payload>>> {
  const question = JSON.stringify(asking.payload);
  const isAnswer = (action: Action) =>
    (action.type === `${asking.type}_SUCCESS` || action.type === `${asking.type}_FAILURE`) &&
    JSON.stringify((action as Outcome).askedFor) === question;
  yield* put(asking);
  return (yield* take(isAnswer)) as OutcomeOf<Asking<Type, AskedFor, Payload>>;
}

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
