import { Hono, type MiddlewareHandler } from 'hono';
import { cors } from 'hono/cors';
import { HTTPException } from 'hono/http-exception';
import { findTokenHolder, type Learner } from './learners';
import { routes } from './routes';
import { applySwitches } from './switches';
import { testRoutes } from './testing';

export type Env = { Variables: { learner: Learner | undefined } };
/** For routes behind `learnerOnly`. */
export type LearnerEnv = { Variables: { learner: Learner } };

/** The error record of every refused request. */
export const refusal = (status: number, code: string, message: string, more: object = {}) =>
  new HTTPException(status as 400, {
    res: Response.json({ code, message, statusCode: status, ...more }, { status }),
  });

const recogniseLearner: MiddlewareHandler<Env> = (c, next) => {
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

const allowCrossOrigin = cors({
  origin: (origin) => origin,
  credentials: true,
  allowMethods: ['GET', 'POST', 'PUT', 'PATCH', 'DELETE'],
  exposeHeaders: ['Content-Disposition'],
  allowHeaders: [
    ...['authorization', 'token', 'locale', 'content-type', 'platform', 'appversion', 'traceparent', 'tracestate'],
    ...['x-datadog-origin', 'x-datadog-parent-id', 'x-datadog-sampling-priority', 'x-datadog-trace-id'],
  ],
});

export const service = new Hono<Env>()
  .use(allowCrossOrigin)
  .use(recogniseLearner)
  .route('/test', testRoutes)
  .use(applySwitches)
  .route('/', routes)
  .notFound((c) => c.json({ code: 'NotSpecified', message: `No such path: ${c.req.path}`, statusCode: 404 }, 404))
  .onError((error, c) => {
    if (error instanceof HTTPException) {
      // The answer of a refusal is made outside the request, without its cross-origin headers.
      const reply = error.getResponse();
      return c.newResponse(reply.body, reply);
    }
    console.error(`${c.req.method} ${c.req.path}`, error);
    return c.json({ code: 'NotSpecified', message: 'The sample back end failed.', statusCode: 500 }, 500);
  });
