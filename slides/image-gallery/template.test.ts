/*
 * Checks the gallery markup page by page: how the width is shared out, and when there are dots.
 */
import { expect, test } from 'vitest';
import { render } from '../testing';
import { imageGalleryTemplate } from './template';

test('picture and caption share a page, and what is alone has it for itself', () => {
  const images = [{ image: 'a.png', caption: 'A' }, { caption: 'B' }, { image: 'c.png' }];
  const slide = render(imageGalleryTemplate, { images });
  const halves = [...slide.querySelectorAll('.carousel-item')].map((page) => page.querySelectorAll('.col-lg-6').length);
  // Only the first page has both a picture and a caption, so it alone is split into two halves.
  expect(halves).toEqual([2, 0, 0]);
  expect(slide.querySelectorAll('.dot')).toHaveLength(3);
  expect(render(imageGalleryTemplate, { images: [{ caption: 'One' }] }).querySelector('.pagination')).toBeNull();
});
