/*
 * Checks the carousel's markup: the width of the strip, the dots and how each answer is marked.
 */
import { expect, test } from 'vitest';
import { render } from '../testing';
import { carouselTemplate } from './template';

test('one answer fills the carousel at a time, and long answers get the wide button', () => {
  // 20 and 21 characters lie on either side of the limit for the wide button. The empty answer
  // shows that content, id and correctness may all be missing.
  const answers = [{ content: 'x'.repeat(20), id: 'a' }, { content: 'x'.repeat(21), correct: true }, {}];
  const slide = render(carouselTemplate, { answers });
  expect(slide.querySelector<HTMLElement>('.carousel-slider')?.style.width).toBe('300%');
  expect(slide.querySelectorAll('.pagination .page')).toHaveLength(3);
  const items = [...slide.querySelectorAll('.carousel-item')].map((item) => [
    item.getAttribute('data-answer-id'),
    item.hasAttribute('data-is-correct'),
    item.querySelector('.btn-long') !== null,
  ]);
  // A missing id or a wrong answer leaves the whole attribute out, so null and false are expected
  // here, not empty strings.
  expect(items).toEqual([
    ['a', false, false],
    [null, true, true],
    [null, false, false],
  ]);
});
