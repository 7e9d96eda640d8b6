import { expect, test } from 'vitest';
import { dataNormalizers } from './dataNormalizers';

const cleaned = (text: string, type = 'list') => dataNormalizers.one({ title: text }, type).title;

test.each([
  'Tom & Jerry, 3 < 5 <3 "quoted" &nbsp;',
  '<p class="text-lg" style="color: red;">A <a href="https://example.com" target="_blank">link</a></p>',
  '<table><tbody><tr><td colspan="2">cell</td></tr></tbody></table>',
  '<iframe src="https://example.com/embed" width="100%" allowfullscreen=""></iframe>',
])('%s stays as it is', (text) => {
  expect(cleaned(text)).toBe(text);
});

test.each([
  ['<img src="x" onerror="alert(1)">', '<img src="x">'],
  ['<a href="javascript:alert(1)">go</a>', '<a>go</a>'],
  ['<script>alert(1)</script>Hello', 'Hello'],
  ['<iframe src="http://example.com"></iframe>Hello', 'Hello'],
  [
    '<iframe src="https://example.com" srcdoc="<script>1</script>"></iframe>',
    '<iframe src="https://example.com"></iframe>',
  ],
  ['<iframe src="//example.com/embed"></iframe>', '<iframe src="https://example.com/embed"></iframe>'],
  ['one <', 'one &lt;'],
  ['# Lamps\nbright **and** warm', '<span class="heading text-xxl">Lamps</span>\nbright <strong>and</strong> warm'],
])('%s becomes %s, and is reported as it was', (text, expected) => {
  expect(cleaned(text)).toBe(expected);
  expect(dataNormalizers.stored({ answers: [expected] })).toEqual({ answers: [text] });
});

test('"#" in the title of a number question stays the place of the number', () => {
  expect(cleaned('# lamps were **sold**', 'number-picker')).toBe('# lamps were <strong>sold</strong>');
});

test('a slide reports its own wording, also where another one shows the same', () => {
  const [one, other] = ['**Yes**', '<strong>Yes</strong>'].map((title) => dataNormalizers.one({ title }, 'list'));
  const report = { answer: '<strong>Yes</strong>' };
  expect(dataNormalizers.stored({ ...report, slideData: one }).answer).toBe('**Yes**');
  expect(dataNormalizers.stored({ ...report, slideData: other }).answer).toBe('<strong>Yes</strong>');
});

test('what an author has left out is missing, also where the lesson says null', () => {
  const data = { title: 'Lamps', slider: null, images: [{ image: 'a.png', caption: null }] };
  expect(dataNormalizers.one(data, 'list')).toEqual({ title: 'Lamps', images: [{ image: 'a.png' }] });
});
