/*
 * Serves the notification feed, page by page, to a client with a token of its own. A signed-in
 * learner fetches the token first, `holders` ties it to them, and `feedOf` turns it back into
 * their feed. Tokens live in memory, so a restart ends them.
 */
import { randomUUID } from 'node:crypto';
import { type Context, Hono } from 'hono';
import type { FeedPage } from '@/messaging/notifications/localClient';
import { type Env, learnerOnly } from '../credentials';
import type { Learner } from '../learners';
import { notificationsOf } from '../notifications';
import { refusal } from '../refusal';

/** The feed has credentials of its own. */
const holders = new Map<string, Learner>();

function feedOf(c: Context<Env>) {
  const learner = holders.get(c.req.header('authorization')?.replace('Bearer ', '') ?? '');
  // An unknown token leaves `learner` undefined, which does not equal the user in the path. One
  // test thus covers both cases, and the cast below holds.
  if (learner?.user.id !== c.req.param('userId')) throw refusal(401, 'AuthenticationFailed', 'Unauthorized.');
  return notificationsOf(learner as Learner);
}

export const routes = new Hono<Env>()
  .get('/api/authentication/notification-auth-token', learnerOnly as never, (c) => {
    const token = randomUUID();
    holders.set(token, c.get('learner') as Learner);
    return c.json({ token });
  })
  .get('/feed/:userId/:channel', (c) => {
    const feed = feedOf(c);
    const { after, before, page_size = '10' } = c.req.query();
    const placeOf = (id?: string) => feed.findIndex((item) => item.id === id);
    // With `after` at place 9 and a size of 10, entries 10 to 19 follow. `before` alone brings all
    // that stands ahead of that item, whatever the size.
    const start = after ? placeOf(after) + 1 : 0;
    const end = before ? placeOf(before) : start + Number(page_size);
    const entries = feed.slice(start, end);
    // Counts the whole feed, not just this page.
    const count = (time: 'seen_at' | 'read_at') => feed.filter((item) => !item[time]).length;
    return c.json<FeedPage>({
      entries,
      meta: { total_count: feed.length, unread_count: count('read_at'), unseen_count: count('seen_at') },
      page_info: {
        before: entries[0]?.id ?? null,
        after: end < feed.length ? (entries.at(-1)?.id ?? null) : null,
        page_size: Number(page_size),
      },
    });
  })
  .put('/feed/:userId/:channel/:id/:time{seen_at|read_at}', (c) => {
    const item = feedOf(c).find(({ id }) => id === c.req.param('id'));
    // Keeps the first time when an item is marked again.
    if (item) item[c.req.param('time') as 'seen_at' | 'read_at'] ??= new Date().toISOString();
    return c.json({});
  });
