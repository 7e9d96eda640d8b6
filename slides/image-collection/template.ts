/*
 * Renders the same tiles twice: as a grid of thumbnails that act as buttons, and as a row of large
 * details with captions, which start out hidden from screen readers. Both lists keep the order of
 * the tiles, so the index on a thumbnail also finds its detail and its entry in the view.
 * Translated texts pass through escaped, while the title and the captions are html fields and go
 * in as markup.
 */
import type { SlideMarkupTemplate, SlideTemplateLocals } from '../markup/locals';
import { attributes, each, escaped, markup } from '../markup/markup';
import { image } from '../markup/media';
import { slideFootPartial } from '../markup/partials';

/**
 * The view hands its images in under this name, and they are not nullable, so the template can
 * count them and walk through them without a check.
 */
export interface CollectionTiles {
  tappies: NonNullable<SlideTemplateLocals<'image-collection'>['images']>;
}

export const imageCollectionTemplate: SlideMarkupTemplate<'image-collection', CollectionTiles> = (locals) => {
  const { title, tappies, i18n } = locals;
  const count = tappies.length;
  // From four tiles on, two share a row. With three or fewer each has a row to itself, and on
  // large screens it takes 8 of 12 columns after an offset of 2, which leaves 2 on either side.
  const width = count >= 4 ? 'col-sm-6 col-lg-6' : 'col-sm-12 col-lg-8 col-lg-offset-2';
  // The data index counts from 0, while the delay class and the spoken label count from 1: the
  // first tile has index 0, delay-1 and a label with 1.
  return markup`
    <div class="block-v-lg content-fill text-center">
      <div class="tappies-parent content-fill content-scroll">
        <div class="thumbnail-collection content-sm-ver content-md-ver content-lg-ver">
          <div class="title-wrapper">
            <h2 class="text-xxl title slide-down delay-3 tight" id="title" tabindex="0">${title}</h2>
          </div>
          <span class="screen-reader">
            ${escaped(i18n('screen-reader.image-collection.slide-prompt', { smart_count: count }))}
          </span>
          <div class="row tappies text-center">
            ${each(
              tappies,
              (item, i) => markup`
                <div${attributes({
                  class: ['tappy content-fill slide-up', `delay-${i + 1}`, width],
                  'data-index': i,
                  'aria-label': i18n('screen-reader.image-collection.image-prompt', { index: i + 1 }),
                  role: 'button',
                  tabindex: 0,
                })}>
                  <div class="tappy-child content-fill block-dk block-sm">
                    ${image(
                      item.image,
                      'content-ver thumbnail',
                      i18n('screen-reader.image-collection.image-prompt', { index: i + 1 }),
                    )}
                  </div>
                </div>`,
            )}
          </div>
        </div>
      </div>
      <div class="details-parent content-fill">
        ${each(
          tappies,
          (item) => markup`
            <div class="image-details content-fill" aria-hidden="true">
              <div class="row content-lg-fill content-sm-ver content-md-ver">
                <div class="col-lg-6 content-lg-ver image-container">${image(item.image, 'image-full-size block-v-md')}</div>
                <div class="col-lg-6 content-lg-ver">
                  <div class="caption block-v-md block-h-md text-md">
                    ${item.content}
                    <span class="screen-reader">${escaped(i18n('screen-reader.image-collection.go-back'))}</span>
                  </div>
                </div>
              </div>
            </div>`,
        )}
      </div>
    </div>
    ${slideFootPartial(locals)}`;
};
