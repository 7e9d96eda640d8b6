/*
 * Turns a feature's description of its endpoints into a Hono router. The feature calls a method
 * with an endpoint's name and an answer; the name gives the path and its parameters, and the
 * answer's result goes out as JSON. A learner-only guard runs ahead of the answer unless the
 * endpoint was registered through `anyone`.
 */
import { type Context, Hono } from 'hono';
import {
  type EndpointName,
  type EndpointTemplate,
  endpointPattern,
  type IdsOf,
  type ReplyOf,
} from '@/core/requests/endpoints';
import { type Env, type LearnerEnv, learnerOnly } from './credentials';
import { refusal } from './refusal';

/**
 * Maps the tuple of ids position by position, so an answer receives one string for each id in its
 * endpoint's path, in the same order.
 */
type Texts<Ids extends unknown[]> = { [Index in keyof Ids]: string };

type Answer<E extends Env | LearnerEnv, Name extends EndpointName> = (
  c: Context<E>,
  ...ids: Texts<IdsOf<EndpointTemplate<Name>>>
) => ReplyOf<Name> | Promise<ReplyOf<Name>>;

type On<E extends Env | LearnerEnv> = <Name extends EndpointName>(name: Name, answer: Answer<E, Name>) => void;

export type Methods<E extends Env | LearnerEnv> = Record<'get' | 'post' | 'put' | 'patch' | 'delete', On<E>>;

/**
 * A feature's paths, named as the app names them and answered with what the app expects:
 *
 *     export const routes = paths(({ get }) => {
 *       get('stars', (c) => ({ balance: starsOf(c.get('learner')) }));
 *     });
 *
 * They are for signed-in learners; those of `anyone` are open.
 */
export function paths(describe: (methods: Methods<LearnerEnv> & { anyone: Methods<Env> }) => void): Hono<LearnerEnv> {
  const routes = new Hono<LearnerEnv>();
  const methods = (isOpen: boolean) => {
    const on =
      (method: string): On<LearnerEnv> =>
      (name, answer) => {
        const { path, parameters } = endpointPattern(name);
        // The guard stands before the handler, so a request it refuses never reaches the answer.
        const guard = isOpen ? [] : [learnerOnly];
        routes.on(method, [path], ...guard, async (c: Context<LearnerEnv>) => {
          const ids = parameters.map((parameter) => c.req.param(parameter));
          const userId = c.req.param('userId');
          // A path with a `userId` serves that learner alone. Where no learner is set, the
          // comparison fails as well and the request is refused.
          if (userId && userId !== c.get('learner')?.user.id) throw refusal(403, 'NotSpecified', 'That is not you.');
          return c.json((await (answer as (...args: unknown[]) => unknown)(c, ...ids)) as object);
        });
      };
    return { get: on('GET'), post: on('POST'), put: on('PUT'), patch: on('PATCH'), delete: on('DELETE') };
  };
  // Both sets register on the same router and differ at run time just in the guard. The cast
  // narrows the context type for open paths, where answers must not count on a learner.
  describe({ ...methods(false), anyone: methods(true) as unknown as Methods<Env> });
  return routes;
}
