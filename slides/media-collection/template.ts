/*
 * Draws each item of a media collection twice: as a small tile to select, and as a larger block
 * with its caption. Both passes go through the same `tappies` in the same order, so a tile's
 * `data-index` is also the position of its block among the `.details`. Changing the order or
 * leaving out items in one pass alone would pair tiles with the wrong details.
 */
import type { SlideMarkupTemplate, SlideTemplateLocals } from '../markup/locals';
import { attributes, each, markup } from '../markup/markup';
import { mediaCollectionContent } from '../markup/media';
import { slideFootPartial } from '../markup/partials';
import { plainText } from '../text';

export interface MediaTiles {
  /**
   * The slide's `content` as a list, supplied by the view's `extras`.
   */
  tappies?: SlideTemplateLocals<'media-collection'>['content'];
}

/**
 * The tiles are plain `div` elements, so `role` and `tabindex` are what make them reachable and
 * announced as buttons. Their label is the caption without its markup; where that is empty, the
 * position counted from 1 takes over, so an uncaptioned first tile is labelled 1. The last
 * argument of `mediaCollectionContent` tells the two drawings apart: false in a tile, true in the
 * details.
 */
export const mediaCollectionTemplate: SlideMarkupTemplate<'media-collection', MediaTiles> = (locals) => {
  const { title, tappies } = locals;
  return markup`
    <div class="block-v-lg content-fill text-center">
      <div class="content-container content-fill">
        <div class="content-sm-ver content-md-ver content-lg-ver">
          <h1 class="title slide-down delay-3 tight" id="title" tabindex="0">${title}</h1>
          <div class="parent-container content-fill">
            <div class="tappies-parent content-fill content-scroll">
              <div class="row tappies text-center">
                ${each(
                  tappies,
                  (item, i) => markup`
                    <div${attributes({
                      class: `tappy content-fill col-sm-12 col-lg-8 col-lg-offset-2 slide-up delay-${i}`,
                      'data-index': i,
                      role: 'button',
                      tabindex: 0,
                      'aria-label': plainText(item.caption ?? '') || i + 1,
                    })}>
                      <div class="tappy-child content-fill block-dk block-sm">
                        ${mediaCollectionContent(locals, 'content', item, false)}
                        <div class="tappy-overlay"></div>
                      </div>
                    </div>`,
                )}
              </div>
            </div>
            <div class="details-parent content-fill">
              ${each(
                tappies,
                (item) => markup`
                  <div class="details content-sm-ver content-md-ver content-lg-ver">
                    ${mediaCollectionContent(locals, 'content', item, true)}
                    <div class="caption block-v-md block-h-md text-md">${item.caption}</div>
                  </div>`,
              )}
            </div>
          </div>
        </div>
      </div>
    </div>
    ${slideFootPartial(locals)}`;
};
