/*
 * Checks with tables of cases what slides are called and which of them can be opened.
 */
import type { Slide } from '@slides/lesson';
import { expect, test } from 'vitest';
import { canNavigateToSlide, getSlideTitle } from './slideTitles';

/**
 * Fills in only what getSlideTitle reads, hence the cast.
 */
const slide = (type: string, data: object, templateName = 'Kind'): Slide =>
  ({ id: '1', type, templateName, data }) as unknown as Slide;

// The missing-word slide has a title and is still called by its template name, which holds only
// while its type is among conceptTypes.
test.each([
  [slide('list', { title: '  Three things ' }), 'Three things'],
  [slide('list', { title: 'page', titleType: 'iframe' }), 'Iframe'],
  [slide('missing-word', { title: 'The answer' }), 'Kind'],
  [slide('carousel', { items: [{ caption: ' First ' }] }), 'First'],
  [slide('image-gallery', { images: [{ caption: 'A shop' }] }), 'A shop'],
  [slide('image', { caption: { title: 'A shelf' } }), 'A shelf'],
  [slide('scorm', {}), 'Kind content'],
  [slide('chat', {}), ''],
])('%o is called %s', (one, title) => {
  expect(getSlideTitle(one)).toBe(title);
});

// The last completed index is 2, so slide 3 is next. Going back and going ahead are both off,
// which leaves 3 as the only one to open.
test.each([
  [false, 3, false],
  [true, 2, false],
  [true, 3, true],
  [true, 4, false],
])('with navigation %s and three slides done, slide %i can be opened: %s', (isEnabled, index, expected) => {
  expect(canNavigateToSlide(isEnabled, index, 2, false, false)).toBe(expected);
});
