/*
 * Pins down what markup from outside may keep. The comparison is with the exact string, so the
 * order of the attributes counts as well.
 */
import { plainText } from '@slides/text';
import { expect, test } from 'vitest';
import { sanitizeHtml } from './sanitizeHtml';

// In the last two rows the link loses its address but still gets `target` and `rel`, as the hook
// sets them on every `a`.
test.each([
  ['a <b>bold</b> word', 'a <b>bold</b> word'],
  ['<img src="a.png" onerror="run()">', '<img src="a.png">'],
  ['a<script>run()</script>', 'a'],
  ['<p class="content" id="app" style="position:fixed">over the app</p>', '<p>over the app</p>'],
  ['<form action="https://elsewhere.test"><input name="password"></form>', ''],
  [
    '<a href="https://elsewhere.test">there</a>',
    '<a href="https://elsewhere.test" target="_blank" rel="noopener noreferrer">there</a>',
  ],
  ['<a href="javascript:run()">there</a>', '<a target="_blank" rel="noopener noreferrer">there</a>'],
  ['<a href="ftp://elsewhere.test">there</a>', '<a target="_blank" rel="noopener noreferrer">there</a>'],
])('%s', (markup, expected) => {
  expect(sanitizeHtml(markup)).toBe(expected);
});

// The entity is decoded, `b` loses only its tags, and `script` goes together with its content.
test('plain words keep no markup', () => {
  expect(plainText('Fish &amp; <b>chips</b><script>run()</script>')).toBe('Fish & chips');
});
