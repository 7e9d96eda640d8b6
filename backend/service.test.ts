/*
 * Tests the service from the outside, by its replies: bad bodies, both credentials, the size
 * limit, another learner's records and the switches. The earlier tests call `service.request`
 * within the process and need no port. The last group starts a real server, since a cut connection
 * needs a socket to cut.
 */
import { serve } from '@hono/node-server';
import { Hono } from 'hono';
import { expect, onTestFinished, test, vi } from 'vitest';
import type { Env } from './credentials';
import { cloneLearner, findLearner, tokenOf } from './learners';
import { service } from './service';
import { applySwitches, removeSwitch, type Switch, setSwitch } from './switches';

const post = (path: string, body?: string) => service.request(path, { method: 'POST', body });

// The rows fail at different stages: the first two can't be parsed, null parses but has no fields,
// and the last two have a password that is missing or of the wrong type. All must end in the same
// 400.
test.each([
  ['text that is not JSON', '{oops'],
  ['no body', undefined],
  ['null', 'null'],
  ['a missing field', '{"username":"ada@example.com"}'],
  ['a field of another kind', '{"username":"ada@example.com","password":5}'],
])('%s is refused, not taken for a fault of the server', async (_, body) => {
  const reply = await post('/api/login/learner', body);
  expect(reply.status).toBe(400);
  expect(await reply.json()).toMatchObject({ code: 'NotSpecified', statusCode: 400 });
});

test('the learner is known by either credential, and nobody else is let in', async () => {
  const learner = findLearner('ada@example.com');
  if (!learner) throw new Error('No sample learner');
  const statusWith = async (headers: Record<string, string>) =>
    (await service.request('/api/users/sync', { headers })).status;
  // The access token travels as a bearer token, the campus token in a header called `token`.
  const authorization = `Bearer ${tokenOf(learner, 'AccessToken')}`;
  expect(await statusWith({ authorization })).toBe(200);
  expect(await statusWith({ token: tokenOf(learner, 'CampusToken') })).toBe(200);
  expect(await statusWith({ token: 'unknown' })).toBe(401);
  expect(await statusWith({})).toBe(401);
  // Moves the clock 16 minutes ahead, after which the access token that was accepted above must be
  // refused. The real clock has to come back for the tests that follow.
  vi.useFakeTimers({ now: Date.now() + 16 * 60_000 });
  expect(await statusWith({ authorization })).toBe(401);
  vi.useRealTimers();
});

test('a body of more than 10 MB is refused', async () => {
  // One byte more than the `maxSize` of the service.
  expect((await post('/api/login/learner', 'x'.repeat(10_000_001))).status).toBe(413);
});

test('nobody opens what is kept for another learner', async () => {
  // Both are copies of the same sample learner. Each request carries the token of `ada`, so only
  // the id in the path differs between 200 and 403.
  const [ada, ben] = [cloneLearner('ada@example.com'), cloneLearner('ada@example.com')];
  const headers = { token: tokenOf(ada, 'CampusToken') };
  const statusFor = async ({ user }: typeof ada) =>
    (await service.request(`/api/user-course-certificates/welcome/${user.id}/details`, { headers })).status;
  expect([await statusFor(ada), await statusFor(ben)]).toEqual([200, 403]);
});

// The last column tells how often the handler ran. A lost request must leave it at 0 and a lost
// reply at 1; a set text answers in place of the handler, so it stays at 0.
test.each<[string, Partial<Switch>, string, number]>([
  ['a request that is lost has done nothing', { lost: 'request' }, 'cut', 0],
  ['a reply that is lost comes after the work', { lost: 'reply' }, 'cut', 1],
  ['an answer need not be JSON', { text: '<p>Sign in to this network</p>' }, '<p>Sign in to this network</p>', 0],
])('%s', async (_, entry, outcome, workDone) => {
  let done = 0;
  const app = new Hono<Env>().use(applySwitches).post('/api/stars', (c) => c.json({ done: ++done }));
  // Port 0 lets the system choose a free port, which can be read from the server once it listens.
  const server = serve({ fetch: app.fetch, port: 0, hostname: '127.0.0.1' });
  setSwitch('test', { path: '/api/stars', ...entry });
  // The switches are kept for the whole module, so this one must go even when the test fails.
  onTestFinished(() => {
    removeSwitch('test');
    server.close();
  });
  await vi.waitFor(() => expect(server.listening).toBe(true));
  const { port } = server.address() as { port: number };
  // `fetch` rejects when the connection breaks; the second handler turns that into the word 'cut',
  // which the table can compare.
  const reply = fetch(`http://127.0.0.1:${port}/api/stars`, { method: 'POST' }).then(
    (response) => response.text(),
    () => 'cut',
  );
  expect(await reply).toBe(outcome);
  expect(done).toBe(workDone);
});
