/*
 * Finds out who sends a request and turns away strangers: `recogniseLearner` must run first, since
 * `learnerOnly` only reads what it has set.
 */
import type { HttpBindings } from '@hono/node-server';
import type { MiddlewareHandler } from 'hono';
import { findTokenHolder, type Learner } from './learners';
import { refusal } from './refusal';

export type Env = { Bindings: HttpBindings; Variables: { learner: Learner | undefined } };
/** For routes behind `learnerOnly`. */
export type LearnerEnv = { Bindings: HttpBindings; Variables: { learner: Learner } };

export const recogniseLearner: MiddlewareHandler<Env> = (c, next) => {
  // A bearer credential wins over the `token` header. An unknown or expired one is no error here,
  // so that routes open to everybody still answer.
  const bearer = c.req.header('authorization')?.match(/^Bearer (.+)$/)?.[1];
  const token = bearer ?? c.req.header('token');
  c.set('learner', token ? findTokenHolder(token) : undefined);
  return next();
};

/** Answers 401 without a valid credential. */
export const learnerOnly: MiddlewareHandler<LearnerEnv> = (c, next) => {
  if (!c.get('learner')) throw refusal(401, 'AuthenticationFailed', 'Unauthorized.');
  return next();
};
