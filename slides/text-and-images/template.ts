/*
 * Puts the parts of the slide under each other in one scrolling column, each with its picture
 * above its text.
 */
import type { SlideMarkupTemplate } from '../markup/locals';
import { each, type Markup, markup } from '../markup/markup';
import { multiContent } from '../markup/media';
import { slideFootPartial } from '../markup/partials';
import { listOf } from '../utilities';

/** The heading stands over the first text, under its picture. */
export const textAndImagesTemplate: SlideMarkupTemplate<'text-and-images'> = (locals) => {
  const { title, content, config } = locals;
  // Picture, heading and text are left out one by one where they are missing.
  const part = (picture: string | undefined, text: Markup | undefined, isFirst: boolean) => markup`
    <section class="part">
      ${picture && multiContent({ config }, 'image', { image: picture, imageType: 'image' })}
      <div class="words text-md">
        ${isFirst && title && markup`<h1 id="title" tabindex="0" class="slide-up">${title}</h1>`}
        ${text && markup`<div class="slide-up delay-1">${text}</div>`}
      </div>
    </section>`;
  // Without content there is still one empty part, because the heading is drawn inside the first
  // part and would be lost with it.
  const parts = listOf(content).length ? listOf(content) : [{}];
  return markup`
    <div class="content-scroll content-fill">
      <div class="content-scroll-inner slide-content">${each(parts, ({ image, text }, i) => part(image, text, i === 0))}</div>
    </div>
    ${slideFootPartial(locals)}`;
};
