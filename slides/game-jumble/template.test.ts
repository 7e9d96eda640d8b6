/*
 * Checks how a word is laid out in places, by rendering a round into a detached element and
 * writing each place as a short sign.
 */
import { expect, test } from 'vitest';
import { jumbleRoundTemplate } from './template';

// "Wi-Fi" is too short to break, so its hyphen becomes a blank. A capital "A" fills nothing in
// "Retina display", because given letters are compared with their case.
test.each([
  ['Touch screen', [], 'Touch<br>screen'],
  ['Wi-Fi', [], 'Wi_Fi'],
  ['Retina display', ['a'], 'Retin(a)<br>display'],
  ['Retina display', ['A'], 'Retina<br>display'],
  ['Add-on shop', [], 'Add-/on<br>shop'],
])('the places of "%s", of which %o is given away', (word, complete, expected) => {
  const round = document.createElement('div');
  round.innerHTML = jumbleRoundTemplate({ word, complete, letters: [], ids: [], i18n: () => '' });
  const places = [...(round.querySelector('.jumble-answer')?.children ?? [])].map((place) => {
    if (place.matches('br')) return '<br>';
    if (place.matches('.line-br-sm')) return '/';
    if (place.matches('.droppy')) return (place as HTMLElement).dataset.letter;
    const text = place.textContent ?? '';
    return place.querySelector('.letter') ? `(${text})` : text.replace('\u00a0', '_');
  });
  expect(places.join('')).toBe(expected);
});
