/*
 * Checks the class names of a quotation whose side and reading direction differ.
 */
import { expect, test } from 'vitest';
import { render } from '../testing';
import { speechBubbleTemplate } from './template';

test('a quotation on the left of a right-to-left lesson is aligned with its text, and keeps its side', () => {
  // Neither style is given, so the template falls back to light and circle. Without avatar and
  // author, their elements must be absent too.
  const slide = render(speechBubbleTemplate, { title: 'Hm', direction: 'Left' }, { direction: 'rtl' });
  const bubble = slide.querySelector('.block-flex-center');
  expect(bubble?.classList.value).toContain('text-right speech-left speech-lt speech-style-circle');
  expect(slide.querySelector('.quote')?.classList).toContain('pull-left');
  expect(slide.querySelector('img, .author-content, .has-avatar')).toBeNull();
});
