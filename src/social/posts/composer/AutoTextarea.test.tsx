/*
 * Checks the height that `AutoTextarea` sets by script, with a made-up `scrollHeight`.
 */
import { render } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { AutoTextarea } from './AutoTextarea';

test('a field grows and shrinks with its text where browsers leave that to the page', () => {
  // As high as its lines, and never lower than the field itself.
  vi.spyOn(HTMLTextAreaElement.prototype, 'scrollHeight', 'get').mockImplementation(function (
    this: HTMLTextAreaElement,
  ) {
    // Three lines give 3 × 24 = 72. Two lines give 48 only if the old height is cleared before
    // measuring; otherwise the 72 would stay.
    return Math.max(24 * this.value.split('\n').length, Number.parseFloat(this.style.height) || 0);
  });
  const show = (value: string) => <AutoTextarea value={value} onChange={() => {}} />;
  const view = render(show('One line'));
  const heights = ['1\n2\n3', '1\n2'].map((text) => {
    view.rerender(show(text));
    return view.getByRole('textbox').style.height;
  });
  expect(heights).toEqual(['72px', '48px']);
});
