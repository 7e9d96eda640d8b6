/*
 * Writes the layers in list order and, after them, an optional caption. The view depends on the
 * class names: it listens for pointer moves on parallax-images and shifts whatever carries
 * parallax-img.
 */
import type { SlideMarkupTemplate } from '../markup/locals';
import { attributes, each, markup } from '../markup/markup';
import { image } from '../markup/media';
import { slideFootPartial } from '../markup/partials';

export const parallaxTemplate: SlideMarkupTemplate<'parallax'> = (locals) => {
  const { images, caption, background } = locals;
  const box = {
    class: ['caption block-v-lg text-center slide-up', background && 'block-h-lg'],
    style: { background },
    id: 'title',
    tabindex: 0,
  };
  // An empty caption drops the whole box, and the id title with it, so code that looks for either
  // must cope with finding nothing.
  return markup`
    <div class="parallax-container content-fill text-center">
      <div class="parallax-images fade-in delay-4 content-fill">
        ${each(images, (layer, e) => image(layer, `parallax-img content parallax-img-${e}`))}
        ${caption && markup`<div${attributes(box)}>${caption}</div>`}
      </div>
    </div>
    ${slideFootPartial(locals)}`;
};
