/*
 * Renders the template alone, without a view, and checks how steps are numbered and how many
 * controls there are.
 */
import { expect, test } from 'vitest';
import { render } from '../testing';
import { textSequenceTemplate } from './template';

// The title is step 0. Without title and content no control appears, even where going back is
// allowed.
test.each([
  ['a title and the way back', { title: 'Four', content: ['a', 'b'], canGoBack: true }, ['0', '1', '2'], 2],
  ['neither', { content: ['a'] }, ['1'], 1],
  ['nothing at all', { canGoBack: true }, [], 0],
])('a sequence with %s numbers its steps and has the controls it needs', (_, data, numbers, controls) => {
  const slide = render(textSequenceTemplate, data);
  expect([...slide.querySelectorAll<HTMLElement>('[data-step]')].map(({ dataset }) => dataset.step)).toEqual(numbers);
  expect(slide.querySelectorAll('.btn-circular')).toHaveLength(controls);
});
