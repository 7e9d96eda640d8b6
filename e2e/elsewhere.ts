/*
 * Acts as a learner's second device by sending requests straight to the back end with that
 * learner's token, past the page under test. Everything that writes goes through `send`, which
 * fails the test at once when a request is refused. `pass` builds on `finish`, and `finish` and
 * `beginAnew` on `record`.
 */
import type { LearningRecord } from '../src/core/tracking/records';
import { type Backend, expect } from './fixtures';

type Learner = Awaited<ReturnType<Backend['addLearner']>>;

/** What this learner does on another device. */
export function elsewhere({ address }: Backend, { id, tokens }: Learner) {
  const headers = { Authorization: `Bearer ${tokens[0]?.value}`, 'Content-Type': 'application/json' };
  const send = async (path: string, body: object, method = 'POST') => {
    const reply = await fetch(`${address}/${path}`, { method, headers, body: JSON.stringify(body) });
    expect(reply.ok).toBe(true);
  };
  // Sends all given records as one batch. The spread comes last, so a record's own `ClientId`
  // replaces the random one, as `finish` needs.
  const record = (...records: (Partial<LearningRecord> & { type: string })[]) =>
    send(
      'api/Interactions/batch',
      records.map((one) => ({ ClientId: crypto.randomUUID(), ...one })),
    );
  const finish = (entity: string, result: { successful: boolean; score: number; attempt?: string }) => {
    // One id serves as both `ClientId` and `attempt`, new each time unless the caller names an
    // attempt.
    const attempt = result.attempt ?? crypto.randomUUID();
    return record({ ClientId: attempt, type: 'attempt', attempt, entity, courseId: 'any', ...result });
  };
  return {
    send,
    record,
    finish,
    async pass(...lessonIds: string[]) {
      for (const id of lessonIds) await finish(id, { successful: true, score: 100 });
    },
    /** Adds words to the learner's newest post in a discussion. */
    async lengthenPost(discussionId: string, more: string) {
      const { items } = await (await fetch(`${address}/api/app/discussions/${discussionId}/posts`, { headers })).json();
      // Takes the first match, which is the newest as long as the list starts with the newest.
      const own = items.find(({ userId }: { userId: string }) => userId === id);
      const changes = { content: `${own.content} ${more}`, media: own.media };
      await send(`api/discussions/${discussionId}/posts/${own.id}`, changes, 'PATCH');
    },
    /** All that was done in the course is taken back. */
    beginAnew: (courseId: string) => record({ type: 'event', name: 'reset-course-completion', id: courseId }),
  };
}
