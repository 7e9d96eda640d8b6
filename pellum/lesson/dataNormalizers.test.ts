/*
 * Checks how slide data is cleaned before it is shown, how reports get the author's own text back,
 * and how a lesson's language is settled. normalized() and cleaned() run one slide through
 * normalizedSlide(). asStored() is then given only the cleaned text, so it relies on what that
 * cleaning has recorded.
 */
import type { Slide, SlideData } from '@slides/lesson';
import { expect, test } from 'vitest';
import { asStored, normalizedSlide, normalizedStyle } from './dataNormalizers';

const normalized = (data: SlideData | null, type = 'list') =>
  normalizedSlide({ id: 'a', type, data } as unknown as Slide).data;
const cleaned = (title: string, type?: string) => normalized({ title }, type).title;

test.each([
  'Tom & Jerry, 3 < 5 <3 "quoted" &nbsp;',
  '<p class="text-lg" style="color: red;">A <a href="https://example.com" target="_blank">link</a></p>',
  '<p>One</p><p>Two</p>',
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
  [
    '<iframe src="https://example.com/Shop%20rules.pdf"></iframe>',
    '<a href="https://example.com/Shop%20rules.pdf">Shop rules.pdf</a>',
  ],
  [
    '<iframe src="https://example.com" allow="camera *; autoplay; fullscreen *;geolocation"></iframe>',
    '<iframe src="https://example.com" allow="autoplay; fullscreen *"></iframe>',
  ],
  ['one <', 'one &lt;'],
  ['# Lamps\nbright **and** warm', '<span class="heading text-xxl">Lamps</span>\nbright <strong>and</strong> warm'],
  ['<p>Go <em>on</em></p>\n', 'Go <em>on</em>'],
])('%s becomes %s, and is reported as it was', (text, expected) => {
  // This has to run before asStored(), which can give back only what has been cleaned. Two rows
  // come out as "Hello" and each expects its own source, so the latest cleaning counts.
  expect(cleaned(text)).toBe(expected);
  // The same string stands in type and content to show that only content is turned back.
  const answerDetails = [{ question: { type: expected, content: expected } }];
  expect(asStored({ slide_id: 'a', answerDetails })).toEqual({
    slide_id: 'a',
    answerDetails: [{ question: { type: expected, content: text } }],
  });
});

test('what a learner wrote is reported as it was written', () => {
  cleaned('<p>Good</p>');
  expect(asStored({ slide_id: 'a', user_input: 'Good' }).user_input).toBe('Good');
});

// In a list slide the same beginning makes a heading, as in the "# Lamps" row above; the slide's
// type decides.
test('"#" in the title of a number question stays the place of the number', () => {
  expect(cleaned('# lamps were **sold**', 'number-picker')).toBe('# lamps were <strong>sold</strong>');
});

test('what an author has left out or emptied is missing, in whatever form the lesson holds it', () => {
  expect(normalized(null)).toEqual({});
  for (const nothing of [null, '', '<p></p>', '<p><br></p>', '<p>&nbsp;</p>\n']) {
    // A paragraph with a picture has no text but is not empty; it only loses its wrapper.
    const picture = '<p><img src="a.png"></p>';
    const data = { prompt: nothing, answer: { text: nothing }, list: ['a', nothing, picture], count: 0 };
    expect(normalized(data as SlideData)).toEqual({ answer: {}, list: ['a', '<img src="a.png">'], count: 0 });
    // An image entry without a picture is dropped as a whole, although its id and type are set.
    const images = [{ id: 'b', image: nothing, imageType: 'image' }, { image: 'a.png' }];
    expect(normalized({ images } as SlideData).images).toEqual([{ image: 'a.png' }]);
    // An empty cell stays as '', since dropping it would move "c" into the second column.
    expect(normalized({ rows: [{ cells: ['a', nothing, 'c'] }] }, 'table').rows).toEqual([{ cells: ['a', '', 'c'] }]);
  }
});

test('a colour is an answer, and the ground of an emptied text is none', () => {
  const swatches = [
    '<span style="background-color: rgba(0, 0, 0, 0.5)">&nbsp;</span>',
    '<i style="width: 9px; background: white"></i>',
    '<i style="background: rgb(255, 255, 255)">&nbsp;</i><i style="background: red">&nbsp;</i>',
  ];
  const emptied = [
    '<p><span style="background-color: yellow"><br></span></p>',
    '<p style="width: 90px; background: white"><br></p>',
  ];
  const grounds = ['white', '#FFF', 'rgb(255, 255, 255)', 'rgba(0, 0, 0, 0)', 'transparent', 'inherit'];
  const unseen = grounds.map((ground) => `<p><span style="background-color: ${ground};">&nbsp;</span></p>`);
  // Eleven entries go in and the three swatches come out. White alone is no answer, but it is one
  // with a width of its own or beside red. A lone line break marks a text as emptied, even on
  // yellow or with a width.
  expect(normalized({ list: [...swatches, ...emptied, ...unseen] } as SlideData)).toEqual({ list: swatches });
});

test.each([
  ['pt_BR', 'pt-BR'],
  ['', undefined],
  ['English (US)', undefined],
])('a lesson in "%s" is in a language that browsers know, or in none', (language, expected) => {
  // toEqual() takes undefined for missing, so a rejected language may be either.
  expect(normalizedStyle({ language, direction: 'rtl' })).toEqual({ language: expected, direction: 'rtl' });
});
