/*
 * Compares the exact markup that `renderBody` makes of a body: signs that turn into tags, signs
 * that stay text, and links that lose their address.
 */
import { expect, test } from 'vitest';
import { renderBody } from './notificationBody';

// In the row with `onclick`, the quote ends the address early, and the attribute that follows is
// dropped.
test.each([
  ['**Mirela** replied in *What was*', '<strong>Mirela</strong> replied in <em>What was</em>'],
  ['2 * 3 * 4, snake_case_name', '2 * 3 * 4, snake_case_name'],
  ['<p><b>Mirela</b> replied to **you**</p>', '<p><b>Mirela</b> replied to **you**</p>'],
  [
    '[Open](/course/5) or [read](https://a.example)',
    '<a href="/course/5">Open</a> or <a href="https://a.example">read</a>',
  ],
  ['[Press](javascript:alert`1`)', '<a>Press</a>'],
  ['[Call](tel:5)', '<a>Call</a>'],
  ['[Other](//evil.example)', '<a>Other</a>'],
  ['[x](/a"onclick="alert`1`)', '<a href="/a">x</a>'],
  ['<a href="javascript:alert(1)" style="position:fixed">Press</a>', '<a>Press</a>'],
  ['<img src=x onerror=alert(1)>Hello<script>alert(1)</script>', 'Hello'],
])('%s', (body, markup) => {
  expect(renderBody(body)).toBe(markup);
});
