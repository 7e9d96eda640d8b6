import { showSlide } from '@pellum/slide/testing';
import { expect, test, vi } from 'vitest';
import { RevealView } from './view';

test.each([
  [true, 1],
  [false, 2],
])('with focus %s, %i cards are open after two taps, and both open the way on', (focus, open) => {
  vi.useFakeTimers();
  const { element } = showSlide(RevealView, { content: [{ title: 'a' }, { title: 'b' }], focus });
  const [first, second] = element.querySelectorAll<HTMLElement>('.btn-reveal');
  first?.click();
  expect(element.classList).toContain('state-prompt');
  second?.click();
  expect(element.querySelectorAll('.btn-reveal.active')).toHaveLength(open);
  expect(element.classList).toContain('state-touched');
  expect(second?.querySelector('.btn-reveal-desc')?.hasAttribute('inert')).toBe(false);
  vi.useRealTimers();
});
