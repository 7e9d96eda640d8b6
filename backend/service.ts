/*
 * Puts the back end together as one app, in which the order of the chain counts. The learner is
 * recognised before `applySwitches`, as a switch may be meant for one username. The test routes
 * stand before it too, so a switch that covers every path can still be taken back. Unknown paths
 * and unexpected errors end in JSON with a code, a message and a status.
 */
import { Hono, type MiddlewareHandler } from 'hono';
import { bodyLimit } from 'hono/body-limit';
import { cors } from 'hono/cors';
import { HTTPException } from 'hono/http-exception';
import { type Env, recogniseLearner } from './credentials';
import { refusal } from './refusal';
import { routes } from './routes';
import { applySwitches } from './switches';
import { testRoutes } from './testing';

const allowCrossOrigin = cors({
  origin: (origin) => origin,
  credentials: true,
  allowMethods: ['GET', 'POST', 'PUT', 'PATCH', 'DELETE'],
  exposeHeaders: ['Content-Disposition'],
  allowHeaders: [
    'authorization',
    'token',
    'locale',
    'content-type',
    'platform',
    'appversion',
    'traceparent',
    'tracestate',
    'x-datadog-origin',
    'x-datadog-parent-id',
    'x-datadog-sampling-priority',
    'x-datadog-trace-id',
  ],
  // Browsers ask once for each path, not before each request.
  maxAge: 600,
});

/** As the servers before a deployed one do. */
const limitAddress: MiddlewareHandler = ({ req }, next) => {
  // The whole URL counts, with scheme and host: 8000 characters pass, 8001 are refused.
  if (req.url.length > 8000) throw refusal(414, 'NotSpecified', 'The address is too long.');
  return next();
};

const limitBody = bodyLimit({
  maxSize: 10_000_000,
  // Throwing instead of returning a reply sends this case through `onError`, like the other
  // refusals.
  onError: () => {
    throw refusal(413, 'NotSpecified', 'The request is too large.');
  },
});

export const service = new Hono<Env>()
  .use(allowCrossOrigin)
  .use(limitAddress)
  .use(limitBody)
  .use(recogniseLearner)
  .route('/test', testRoutes)
  .use(applySwitches)
  .route('/', routes)
  .notFound((c) => c.json({ code: 'NotSpecified', message: `No such path: ${c.req.path}`, statusCode: 404 }, 404))
  .onError((error, c) => {
    // An `HTTPException` keeps its own status. Any other error is logged and answered with 500 and
    // a fixed message, so its details stay in the log.
    if (error instanceof HTTPException) {
      // The response of the exception lacks the cross-origin headers of this request: it is built again with them.
      const reply = error.getResponse();
      return c.newResponse(reply.body, reply);
    }
    console.error(`${c.req.method} ${c.req.path}`, error);
    return c.json({ code: 'NotSpecified', message: 'The sample back end failed.', statusCode: 500 }, 500);
  });
