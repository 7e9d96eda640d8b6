/*
 * Tables of addresses for the two guards: which may be opened, and what remains of them once
 * secrets are cut out. The URL parser drops leading blanks and line breaks, hence the split
 * "javascript:" row.
 */
import { expect, test } from 'vitest';
import { isOpenableAddress, stripSecrets } from './addresses';

test.each([
  ['https://example.com/a?b=1', true],
  ['mailto:ada@example.com', true],
  ['tel:+4712345678', true],
  ['/course/5', true],
  ['javascript:alert(1)', false],
  [' java\nscript:alert(1)', false],
  ['data:text/html,<script>', false],
  ['vbscript:x', false],
  ['file:///etc/passwd', false],
  ['https://', false],
])('%j may be opened: %s', (address, openable) => {
  expect(isOpenableAddress(address)).toBe(openable);
});

// Only whole parameter names count, so "mytoken" stays. In the last row the "&" remains because
// text follows it.
test.each([
  ['/reset-password?secret=abc&lang=de', '/reset-password?lang=de'],
  ['/home?lang=de&token=abc', '/home?lang=de'],
  ['/home?token=abc', '/home'],
  ['/home?a=1&sso_token=x&b=2#top', '/home?a=1&b=2#top'],
  ['https://a.example/#/home?Token=abc&x=1', 'https://a.example/#/home?x=1'],
  ['/home?mytoken=1', '/home?mytoken=1'],
  ['GET /me?a=1&token=abc failed with 500', 'GET /me?a=1& failed with 500'],
])('%s is shared as %s', (address, shared) => {
  expect(stripSecrets(address)).toBe(shared);
});
