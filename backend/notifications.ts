/*
 * Keeps a feed for each learner, made of one sample reply and the news of published courses.
 * `notify` puts later ones in front of the same array, so it relies on `notificationsOf` giving
 * that array again.
 */
import { randomUUID } from 'node:crypto';
import type { NotificationFeedItem } from '@/messaging/notifications/feed';
import { type Learner, perLearner } from './learners';
import { courses } from './organisation/courses';

const MINUTE = 60_000;

/** `words` is markup, as the feed's service renders what organisations write. */
const notification = (words: string, address: string, time: string, isRead = false): NotificationFeedItem => ({
  id: randomUUID(),
  blocks: [
    { name: 'body', rendered: `<p>${words}</p>` },
    { name: 'action_url', rendered: address },
  ],
  inserted_at: time,
  seen_at: isRead ? time : null,
  read_at: isRead ? time : null,
});

/** What each learner has been told, the newest first. */
export const notificationsOf = perLearner(() => {
  // Keeps the order of `courses`. A piece of news counts as read if the course just before it is
  // published too, so of the short courses only 'allergens' starts unread.
  const news = courses.flatMap(({ id, title, publishedAt }, index) =>
    publishedAt
      ? notification(
          `A new course is waiting for you: <strong>${title}</strong>.`,
          `/course/${id}`,
          publishedAt,
          courses[index - 1]?.publishedAt !== undefined,
        )
      : [],
  );
  const reply = notification(
    '<strong>Aisha Karim</strong> replied to your post in <strong>What was your hardest customer?</strong>',
    '/discussion/hardest-customer',
    new Date(Date.now() - 12 * MINUTE).toISOString(),
  );
  // Twelve minutes old, the reply is newer than the latest course, which is three days old.
  return [reply, ...news];
});

export const notify = (learner: Learner, words: string, address: string) =>
  notificationsOf(learner).unshift(notification(words, address, new Date().toISOString()));
