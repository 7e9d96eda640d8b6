/*
 * Calls the component as a plain function and looks at the array it returns: strings are ordinary
 * text, objects are link elements.
 */
import { expect, test } from 'vitest';
import { LinkedText } from './LinkedText';

test.each([
  ['She left.So I called her.In the end', []],
  ['Look at example.com.It helps, or Example.com/Read.Me', ['example.com', 'Example.com/Read.Me']],
  ['https://Example.Com and www.Example.Com', ['https://Example.Com', 'www.Example.Com']],
  ['Ask Ada.Moreau@example.com', ['Ada.Moreau@example.com']],
])('%s: %j can be opened', (text, links) => {
  // `isBrief` makes every find a `TextLink`, whose `children` are the words as written, even where
  // a player could be embedded.
  const found = LinkedText({ isBrief: true, children: text }).filter((part) => typeof part === 'object');
  expect(found).toMatchObject(links.map((children) => ({ props: { children } })));
});

// 10,000 times 8 characters make one word of 80,000, far above the limit of 2000. It is blanked
// for the search only: the first part still holds it in full, and the link behind it is found in
// its place.
test('a page full of beginnings of addresses holds no reader up', () => {
  const [words, link] = LinkedText({ children: `${'//a.com/'.repeat(10_000)} example.com` });
  expect(words).toMatch(/^\/\/a\.com.* $/);
  expect(link).toMatchObject({ props: { children: 'example.com' } });
});
