import type { Slide } from '@slides/lesson';
import type { SlideTemplate } from '@slides/model';
import { slideRecords } from '@slides/records';
import { expect, test } from 'vitest';
import learner from '../../../www/locales/en/learners-experience.json';
import { canNavigateToSlide, getSlideTitle, INTERACTIVE_SLIDE_TYPES } from './slideTitles';

const slide = (type: string, data: object, templateName = 'Kind'): Slide =>
  ({ id: '1', type, templateName, data }) as unknown as Slide;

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

test.each([
  [false, 3, false],
  [true, 2, false],
  [true, 3, true],
  [true, 4, false],
])('with navigation %s and three slides done, slide %i can be opened: %s', (isEnabled, index, expected) => {
  expect(canNavigateToSlide(isEnabled, index, 2, false, false)).toBe(expected);
});

test('the slide list knows every slide type: what it is called, and whether its own words would tell too much', () => {
  const records: readonly SlideTemplate[] = slideRecords;
  const names = Object.entries(learner['slide-types'].types).map(([type, name]) => [type, name.toLowerCase()]);
  expect(Object.fromEntries(names)).toEqual(
    Object.fromEntries(records.map(({ title, display }) => [title, display.toLowerCase()])),
  );
  const asking = records.filter(({ features, model }) => features?.stars && model.game);
  expect([...INTERACTIVE_SLIDE_TYPES].sort()).toEqual(asking.map(({ title }) => title).sort());
});
