/*
 * Checks that plainText leaves one readable line of rich text, and that splitSentence cuts such a
 * line into words and phrases. Each sentence is also put together again from its parts, so a lost
 * or doubled character shows.
 */
import { expect, test } from 'vitest';
import { plainText, splitSentence } from './text';

test('rich text becomes what a reader sees of it', () => {
  const richText = '<p>Fish &amp;&nbsp;chips</p>\n<p>5 &lt; 7<br>now<script>alert(1)</script></p>';
  expect(plainText(richText)).toBe('Fish &\u00a0chips 5 < 7 now');
  expect(plainText(1984 as never)).toBe('1984');
});

test.each([
  ['Wash  your hands, then dry them.', ['Wash', 'your', 'hands', 'then', 'dry', 'them']],
  ['“Don’t” use the co-op’s 2.5&nbsp;kg scale!', ['Don’t', 'use', 'the', 'co-op’s', '2.5\u00a0kg', 'scale']],
  ['(Ouvrez) la porte&nbsp;! Merci – au revoir', ['Ouvrez', 'la', 'porte', 'Merci', 'au', 'revoir']],
  ['我喜欢苹果。', ['我', '喜欢', '苹果']],
])('%s has its words, and nothing of it is lost', (sentence, words) => {
  const parts = splitSentence(sentence);
  expect(parts.map(({ text }) => text)).toEqual(words);
  const whole = parts.map(({ before, text, after, blank }) => before + text + after + blank).join('');
  expect(whole).toBe(plainText(sentence));
});

test('phrases are found as whole words and once each, the longest first', () => {
  const found = (sentence: string, phrases: string[]) =>
    splitSentence(sentence, phrases)
      .filter(({ phrase }) => phrase !== undefined)
      .map(({ text, phrase }) => [text, phrase]);
  // The longest phrase, number 1, takes the first place. That pushes the two equal ones, 0 and 3,
  // on to the second and third "hand". "and" occurs only inside words, so it isn't found.
  expect(found('The hand&nbsp;towel is for your hand, by hand.', ['hand', 'hand towel', 'and', 'hand'])).toEqual([
    ['hand\u00a0towel', 1],
    ['hand', 0],
    ['hand', 3],
  ]);
  expect(found('请先洗手', ['洗手'])).toEqual([['洗手', 0]]);
});
