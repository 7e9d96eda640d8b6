import { expect, test, vi } from 'vitest';
import { findLearner, tokenOf } from './learners';
import { service } from './service';

const post = (path: string, body?: string) => service.request(path, { method: 'POST', body });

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
  const authorization = `Bearer ${tokenOf(learner, 'AccessToken')}`;
  expect(await statusWith({ authorization })).toBe(200);
  expect(await statusWith({ token: tokenOf(learner, 'CampusToken') })).toBe(200);
  expect(await statusWith({ token: 'unknown' })).toBe(401);
  expect(await statusWith({})).toBe(401);
  vi.useFakeTimers({ now: Date.now() + 16 * 60_000 });
  expect(await statusWith({ authorization })).toBe(401);
  vi.useRealTimers();
});
