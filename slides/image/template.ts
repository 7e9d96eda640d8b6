/*
 * Builds the picture with a loader beside it, an optional caption box and the foot. Whether there
 * is a caption and what colour lies behind it are decided by the view and passed in.
 */
import type { SlideMarkupTemplate } from '../markup/locals';
import { attributes, markup } from '../markup/markup';
import { image } from '../markup/media';
import { slideFootPartial } from '../markup/partials';

export interface CaptionBox {
  hasCaption: boolean;
  /** What is painted behind the caption. */
  backgroundColor: string;
}

/**
 * `hasCaption` is true with a title or a text alone, so the title's paragraph is tested once more
 * and left out when there is none.
 */
export const imageTemplate: SlideMarkupTemplate<'image', CaptionBox> = (locals) => {
  const { url, compose, caption, hasCaption, backgroundColor } = locals;
  return markup`
    <div class="block-v-lg content-fill text-center">
      ${image(url, ['img content-ver', compose && 'img-compose'])}
      <div class="slide-loader content"></div>
    </div>
    ${
      hasCaption &&
      markup`
        <div class="text-center">
          <div${attributes({ class: 'caption content-scroll block-lg text-md', style: { 'background-color': backgroundColor } })}>
            ${caption?.title && markup`<p><strong>${caption.title}</strong></p>`}
            ${caption?.content}
          </div>
        </div>`
    }
    ${slideFootPartial(locals)}`;
};
