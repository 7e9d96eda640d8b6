/*
 * Checks which text, ground and lightness come out of the colours that an author has set or left
 * out, then readability at reduced opacity, then the rules for pictures.
 */
import { expect, test } from 'vitest';
import { bearsOpacity, lookOf } from './look';

// The rgba case mixes black at 0.2 with white: 255 - 255 * 0.2 = 204.
test.each([
  ['both', { text: '#555', background: '#fff' }, { text: '#555', ground: '#fff', isLight: true }],
  ['both, which nobody can read', { text: '#fff', background: 'white' }, { text: '#fff', ground: 'white' }],
  ['a light ground', { background: '#ffd500' }, { text: 'black', isLight: true }],
  ['a dark ground', { background: 'navy' }, { text: 'white', isLight: false }],
  ['light words', { text: 'rgb(255, 255, 255)' }, { ground: '#05345c', isLight: false }],
  ['dark words', { text: '#333' }, { ground: 'white', isLight: true }],
  ['words that neither can be read on', { text: '#888' }, { ground: 'black' }],
  ['nothing', undefined, { text: 'white', ground: '#05345c', isLight: false }],
  ['no colours at all', { text: 'transparent', background: 'none' }, { text: 'white', ground: '#05345c' }],
  ['a ground that shows through', { background: 'rgba(0, 0, 0, 0.2)' }, { text: 'black', ground: 'rgb(204,204,204)' }],
])('of a lesson whose author has set %s, the words can be read', (_, colors, look) => {
  // Compares just the keys that a case lists, so some leave out `isLight`.
  expect(lookOf({ colors })).toMatchObject(look);
});

// `#555` at 80 % on white becomes 85 * 0.8 + 255 * 0.2 = 119 per channel, a contrast of about
// 4.48, just below 4.5.
test.each([
  ['white', '#05345c', true],
  ['#555', '#fff', false],
])('%s on %s can be read at 80 %%: %s', (text, ground, expected) => {
  expect(bearsOpacity(text, ground, 0.8)).toBe(expected);
});

test('over a picture, the words alone decide whether it is lightened or dimmed', () => {
  const background = 'https://example.com/a photo.jpg';
  const onWhite = (text: string) => lookOf({ colors: { text, background: '#fff' }, background });
  expect(onWhite('#eee')).toMatchObject({
    isLight: false,
    ground: '#05345c',
    picture: 'url(https://example.com/a%20photo.jpg)',
  });
  // This red has a contrast of about 4.9 with white and 4.2 with black, so it counts as dark and
  // keeps its ground.
  expect(onWhite('#e2001a')).toMatchObject({ isLight: true, ground: '#fff' });
});
