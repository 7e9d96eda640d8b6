/*
 * Renders the gallery as one wide strip with its pages side by side, followed by a dot for each
 * page. The strip grows with the number of pages while each page shrinks in proportion, so that
 * one page always fills the visible width. Pages and dots are written in the same order and carry
 * the same index from 0, while their labels count from 1.
 */
import type { SlideMarkupTemplate } from '../markup/locals';
import { attributes, each, escaped, markup } from '../markup/markup';
import { image } from '../markup/media';
import { slideFootPartial } from '../markup/partials';
import { listOf } from '../utilities';

export const imageGalleryTemplate: SlideMarkupTemplate<'image-gallery'> = (locals) => {
  const { images, i18n } = locals;
  // The pages divide 100 by this number, but only inside the loop over the images, so an empty
  // gallery doesn't get as far as dividing by 0.
  const count = listOf(images).length;
  // With 4 pages the strip is 400% wide and each page takes 25% of it, which is 100% of the
  // carousel. Picture and caption get half a row each only when a page has both.
  return markup`
    <span class="screen-reader" id="title" tabindex="0">
      ${escaped(i18n('screen-reader.horizontal-series.total-pages', { smart_count: count }))}
    </span>
    <div class="content-wrapper content-fill slide-up">
      <div class="carousel content-fill delay-6 draggy block-v-xl">
        <div${attributes({ class: 'carousel-slider content-fill clearfix', style: { width: `${100 * count}%` } })}>
          ${each(images, (page, i) => {
            const half = Boolean(page.image && page.caption) && 'col-lg-6';
            return markup`
              <div${attributes({
                class: 'carousel-item content-fill',
                style: { width: `${100 / count}%` },
                id: `carousel-item-${i}`,
                tabindex: 0,
                'aria-label': i18n('screen-reader.horizontal-series.page', { index: i + 1 }),
                role: 'group',
              })}>
                <div class="row content-lg-fill content-sm-ver content-md-ver">
                  ${page.image && markup`<div${attributes({ class: ['col-sm-12 content-lg-ver', half] })}>${image(page.image, 'img')}</div>`}
                  ${
                    page.caption &&
                    markup`
                      <div${attributes({ class: ['caption content-fit col-sm-12 content-lg-ver', half] })}>
                        <div class="text-center text-md block-v-lg">${page.caption}</div>
                      </div>`
                  }
                </div>
              </div>`;
          })}
        </div>
      </div>
    </div>
    ${
      count > 1 &&
      markup`
        <div class="pagination">
          ${each(images, (_, i) => {
            const label = i18n('screen-reader.horizontal-series.go-to-page', { index: i + 1 });
            return markup`<button${attributes({ class: 'dot', 'data-page': i, 'aria-label': label })}></button>`;
          })}
        </div>`
    }
    ${slideFootPartial(locals)}`;
};
