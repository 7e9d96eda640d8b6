/*
 * Renders the chat with parts missing and checks that their elements are missing too.
 */
import { expect, test } from 'vitest';
import { render } from '../testing';
import { chatTemplate } from './template';

test('what a chat lacks leaves no empty bubble or line', () => {
  const allAnswers = [{ id: 'a', text: 'Yes', isCorrect: true, delay: 5 }];
  // The sender is given but not shown, since its line depends on the content.
  const bare = render(chatTemplate, { message: { content: '', sender: 'Ann' }, allAnswers });
  expect(bare.querySelector('h2, h4, .message--question, .chat-responder')).toBeNull();
  expect(bare.querySelector('.message--answer.correct.delay-5')?.textContent).toBe('Yes');
  // With no message at all, the one reply is the only bubble left.
  expect(render(chatTemplate, { allAnswers }).querySelectorAll('.message')).toHaveLength(1);
});
