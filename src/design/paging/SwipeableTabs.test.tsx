/*
 * Drags a pointer across the tab panel, starting at 500 px, and checks which indexes reach
 * `onClick`.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { SwipeableTabs } from './SwipeableTabs';

const options = ['Lessons', 'Documents'].map((label) => ({ label, content: label }));

test.each([
  ['349 px are no swipe', {}, -349, 'pointerup', []],
  ['350 px to the left show the next tab', {}, -350, 'pointerup', [[1]]],
  ['there is none before the first', {}, 350, 'pointerup', [[0]]],
  ['a screen may ask for less', { threshold: 120 }, -120, 'pointerup', [[1]]],
  ['a mouse that goes elsewhere turns nothing', {}, -350, 'pointerout', []],
])('%s', (_, props, distance, end, calls) => {
  const onClick = vi.fn();
  render(<SwipeableTabs options={options} onClick={onClick} {...props} />);
  const panel = screen.getByRole('tabpanel');
  // jsdom has no events of pointers.
  const send = (type: string, clientX: number) => {
    const event = new MouseEvent(type, { bubbles: true, clientX });
    fireEvent(panel, Object.assign(event, { pointerId: 1, isPrimary: true }));
  };
  send('pointerdown', 500);
  send('pointermove', 500 + distance);
  send(end, 500 + distance);
  // The drag has already ended by now, so this must add no second call. After `pointerout`, from
  // which React derives `onPointerLeave`, it must not turn the tab either, although the distance
  // would be enough.
  send('pointerup', 500 + distance);
  expect(onClick.mock.calls).toEqual(calls);
});
