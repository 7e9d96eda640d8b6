/*
 * Taps through the cards of a reveal slide and checks which are open and when the slide counts as
 * touched.
 */
import { showSlide } from '@pellum/slide/testing';
import { beforeEach, expect, test, vi } from 'vitest';
import { RevealView } from './view';

beforeEach(() => {
  // Time stands still between the taps, so two clicks on one card are a double tap.
  vi.useFakeTimers();
  // Vitest runs a returned function after each test.
  return () => vi.useRealTimers();
});

test.each([
  [true, 1],
  [false, 2],
])('with focus %s, %i cards are open after two taps, and both open the way on', (focus, open) => {
  const { element } = showSlide(RevealView, { content: [{ title: 'a' }, { title: 'b' }], focus });
  const [first, second] = element.querySelectorAll<HTMLElement>('.btn-reveal');
  first?.click();
  // The second half of a double tap leaves the card open.
  first?.click();
  expect(element.classList).toContain('state-prompt');
  second?.click();
  // With focus the second card closes the first, yet the first still counts as opened.
  expect(element.querySelectorAll('.btn-reveal.active')).toHaveLength(open);
  expect(element.classList).toContain('state-touched');
  expect(second?.querySelector('.btn-reveal-desc')?.hasAttribute('inert')).toBe(false);
});

test('a card without a title is open from the start', () => {
  const { element } = showSlide(RevealView, { content: [{ description: 'a' }, { title: 'b', description: 'b' }] });
  const [first, second] = element.querySelectorAll<HTMLElement>('.btn-reveal');
  expect(first?.classList).toContain('active');
  // One tap is enough, as the untitled card counts already.
  second?.click();
  expect(element.classList).toContain('state-touched');
});
