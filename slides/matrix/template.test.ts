/*
 * Renders the matrix template without its view, from hand-made questions, and reads the resulting
 * elements back.
 */
import { expect, test } from 'vitest';
import { render } from '../testing';
import { matrixTemplate } from './template';

test('questions show in whichever form the lesson stores them', () => {
  const answers = [{ type: 'text', correct: true, id: 'a' }];
  const questions = [
    { question: { type: 'text', content: 'One', id: 'q1' }, answers },
    { questionDetails: { type: 'text', content: 'Two', id: 'q2' }, answers },
  ];
  const columns = [{}, {}];
  const slide = render(matrixTemplate, { columns, isLong: false, metadata: { questions } as never });
  expect([...slide.querySelectorAll('.text-bold.text-md')].map((text) => text.textContent)).toEqual(['One', 'Two']);
  const [, second] = slide.querySelectorAll('.selectable');
  expect(second?.getAttribute('data-question-id')).toBe('q2');
  // The answer has no content, so the button falls back to `&nbsp;`, which the DOM reports as this
  // character.
  expect(second?.textContent).toBe('\u00a0');
  expect(slide.querySelectorAll('.col-md-6')).toHaveLength(2);
  // Columns alone draw nothing: without `metadata` there are no questions, and the row stays
  // empty.
  expect(render(matrixTemplate, { columns, isLong: false }).querySelector('.row')?.childElementCount).toBe(0);
});
