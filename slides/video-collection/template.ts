/*
 * Builds a grid of tiles and, after it, one full-screen player for each video. Tiles and players
 * are tied together by position alone: a tile carries its index, and the view takes the player
 * with that index. Both passes therefore have to go through the same list in the same order.
 */
import { cssUrl } from '../addresses';
import type { SlideMarkupTemplate } from '../markup/locals';
import { attributes, each, markup } from '../markup/markup';
import { videoStream } from '../markup/media';
import { slideFootPartial } from '../markup/partials';
import { plainText } from '../text';
import { listOf } from '../utilities';

export const videoCollectionTemplate: SlideMarkupTemplate<'video-collection'> = (locals) => {
  const { title, videos, i18n } = locals;
  // Counted through listOf, because an old lesson may hold null or a record here. Four videos or
  // more stand two in a row from the small width on; three or fewer get a wide column each, 8 of
  // 12 at medium width.
  const width = listOf(videos).length >= 4 ? 'col-sm-6' : 'col-md-8 col-md-offset-2 col-sm-12';
  // The first tile has index 0 but `delay-1`, and without a title it is labelled 1, so that it
  // still has a name to be read out. A tile is dark only if it has both a picture and a title.
  return markup`
    <div class="tappies-parent block-v-lg content-fill content-scroll text-center">
      <div class="thumbnail-collection content-fill clearfix">
        <div class="content">
          <h1 class="title slide-down delay-3 tight block-v-md" id="title" tabindex="0">${title}</h1>
          <div class="tappies row">
            ${each(videos, (video, i) => {
              const isDark = Boolean(video.thumbnail && video.title);
              const style = { 'background-image': video.thumbnail && cssUrl(video.thumbnail) };
              return markup`
                <div${attributes({
                  class: ['tappy slide-up block-v-sm block-box-sizing', `delay-${i + 1}`, width],
                  'data-index': i,
                  role: 'button',
                  tabindex: 0,
                  'aria-label': plainText(video.title ?? '') || i + 1,
                })}>
                  <div${attributes({ class: ['tappy-child block-dk', isDark && 'dark'], style })}>
                    ${video.title && markup`<div class="thumb-content text-lg text-bold block-md block-box-sizing">${video.title}</div>`}
                  </div>
                </div>`;
            })}
          </div>
        </div>
      </div>
    </div>
    ${each(
      videos,
      (video) => markup`
        <div class="video-details content-fill">
          <div class="full-screen">
            <div${attributes({
              class: 'exit-video block-md icon icon-close text-xl',
              role: 'button',
              tabindex: 0,
              'aria-label': i18n('menu.cancel'),
            })}></div>
          </div>
          <div class="full-screen video-container">
            ${videoStream(video.url, locals, { inline: true, names: 'video multi-content video-fluid' })}
          </div>
        </div>`,
    )}
    ${slideFootPartial(locals)}`;
};
