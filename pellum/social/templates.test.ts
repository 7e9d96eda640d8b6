/*
 * Draws a fixed list of three comments, for a slide or for a learner's work, and counts what is on
 * the page.
 */
import { expect, test } from 'vitest';
import { i18n } from '../phrases/PlayerI18n';
import { socialCommentsTemplate } from './templates';

const at = (minutes: number) => ({
  id: String(minutes),
  message: '<b>Hi</b>',
  author: 'Ben',
  timestamp: new Date(minutes * 60_000).toISOString(),
  isFromCurrentLearner: minutes === 58,
  isLikedByLearner: false,
  isFlaggedByLearner: false,
});

function draw(peerAuthoring: boolean) {
  const place = document.createElement('div');
  // Newest first, as the headings need it. 58 is 2 minutes from 60 and shares its heading; 50 is
  // 10 minutes away, more than the 5 allowed, and gets its own.
  place.innerHTML = socialCommentsTemplate({
    comments: [at(60), at(58), at(50)],
    i18n,
    isEmoji: () => false,
    isNoMoreComments: true,
    formatDate: (timestamp) => ({ day: 'Mon', time: String(timestamp / 60_000) }),
    peerAuthoring,
  });
  return place;
}

test('comments that follow each other share a heading; what learners wrote is text', () => {
  const list = draw(false);
  expect([...list.querySelectorAll('.comment-time')].map((heading) => heading.textContent)).toEqual([
    'Mon 60',
    'Mon 50',
  ]);
  expect(list.querySelector('.comment-message')?.textContent).toBe('<b>Hi</b>');
  expect(list.querySelectorAll('.comment-delete')).toHaveLength(1);
  expect(list.querySelectorAll('.comment-flag')).toHaveLength(2);
});

test('comments on what a learner made can only be read', () => {
  // The end paragraph is left out here even though isNoMoreComments is true.
  expect(draw(true).querySelectorAll('button, .comments-end')).toHaveLength(0);
});
