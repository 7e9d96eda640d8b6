// @vitest-environment jsdom
import { renderHook } from '@testing-library/react';
import { expect, test } from 'vitest';
import { fakeDevice } from '@/core/testing/fakeDevice';
import { useTextDraft } from './useTextDraft';

/**
 * Each call mounts a new field with the same id, so a second call stands for the app started
 * again. Empty fields register no listeners for `pause`.
 */
const open = (text = '') =>
  renderHook((props: { text: string }) => useTextDraft('thread-text-area', props.text), { initialProps: { text } });
const tell = (event: 'pause' | 'resume') => document.dispatchEvent(new Event(event));

// The first new field takes the draft and clears it in an effect, so the second finds nothing.
test('a text outlives the app that ended in the background, in one field alone', () => {
  fakeDevice();
  open('Half a sent');
  tell('pause');
  expect(open().result.current).toBe('Half a sent');
  expect(open().result.current).toBeUndefined();
});

// Going from a text to '' is what clears the stored draft.
test('a text that was sent in the background does not come back', () => {
  fakeDevice();
  const field = open('Done');
  tell('pause');
  field.rerender({ text: '' });
  expect(open().result.current).toBeUndefined();
});

// `resume` deletes what `pause` stored.
test('whoever comes back to the app finds the text in its field, and nowhere else', () => {
  fakeDevice();
  open('Still here');
  tell('pause');
  tell('resume');
  expect(open().result.current).toBeUndefined();
});
