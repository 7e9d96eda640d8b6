import { expect, test } from 'vitest';
import { LinkedText } from './LinkedText';

test('a page full of beginnings of addresses holds no reader up', () => {
  const [words, link] = LinkedText({ children: `${'//a.com/'.repeat(10_000)} example.com` });
  expect(words).toMatch(/^\/\/a\.com.* $/);
  expect(link).toMatchObject({ props: { children: 'example.com' } });
});
