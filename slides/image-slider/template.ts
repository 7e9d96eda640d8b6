/*
 * Builds a tall strip of pages inside a frame that shows one of them at a time. The exported
 * template works out the number of pages, from which the heights of the strip and of the pages
 * follow, and lets `content` choose the markup for what a page holds. Caption, arrows and the
 * spoken page count are added only where they apply.
 */
import { cssUrl } from '../addresses';
import type { PhraseKey, SlideMarkupTemplate, SlideTemplateLocals } from '../markup/locals';
import { attributes, each, escaped, hyphenated, markup } from '../markup/markup';
import { image } from '../markup/media';
import { slideFootPartial } from '../markup/partials';
import { listOf } from '../utilities';

type Page = NonNullable<SlideTemplateLocals<'image-slider'>['items']>[number];

/**
 * Text goes into a section and a picture into an image, except that a 'Cover' picture becomes the
 * background of an empty box. A page with any other `contentType` keeps its frame but has nothing
 * in it.
 */
function content({ content, contentType, imagePosition }: Page) {
  if (contentType === 'text') return markup`<section class="content-ver text-center text-md">${content}</section>`;
  if (contentType !== 'image') return '';
  if (imagePosition !== 'Cover') return image(content, 'img content');
  // The check keeps an empty address away from `cssUrl`.
  const style = { 'background-image': content && cssUrl(content) };
  return markup`<div${attributes({ class: 'img-pos-cover', style })}></div>`;
}

export const imageSliderTemplate: SlideMarkupTemplate<'image-slider'> = (locals) => {
  const { items, arrows, i18n } = locals;
  // The heights depend on each other: with four items the strip is 400% of the frame and a page
  // 25% of the strip, which is again exactly one frame. Change one formula and the pages no longer
  // line up.
  const total = listOf(items).length;
  // The button holds nothing but an icon, so the label is its only name for a screen reader.
  const arrow = (way: 'up' | 'down', key: PhraseKey) => markup`
    <button${attributes({ type: 'button', class: `btn btn-muted btn-circular btn-${way}`, 'aria-label': i18n(key) })}>
      <span${attributes({ class: `icon icon-chevron-${way} text-lg` })}></span>
    </button>`;
  const page = (item: Page, i: number) => {
    // The default is needed further down, where `toLowerCase` would throw on a missing position.
    const { contentType, imagePosition, captionStyle, caption, position = 'Bottom' } = item;
    const names = [
      'carousel-item content-fill',
      `style-${hyphenated(captionStyle)}`,
      `img-pos-${hyphenated(imagePosition)}`,
    ];
    // The id counts from 0 but the spoken text from 1: the first of four pages is
    // `carousel-item-0` and is announced with index 1 and total 4. A single page has no such text,
    // as there is nothing to count.
    return markup`
      <section${attributes({ class: names, id: `carousel-item-${i}`, tabindex: 0, style: { height: `${100 / total}%` } })}>
        ${
          total > 1 &&
          markup`
            <span class="screen-reader" tabindex="0">
              ${escaped(i18n('screen-reader.vertical-series.prompt', { index: i + 1, total }))}
            </span>`
        }
        <div${attributes({ class: ['content-fill carousel-content', contentType === 'text' && 'content-fit', imagePosition === 'Cover' && 'full-screen'] })}>
          ${content(item)}
        </div>
        ${
          caption &&
          markup`
            <div${attributes({ class: `caption text-center block-box-sizing position-${position.toLowerCase()}` })}>
              <section class="caption-content text-md block-lg">${caption}</section>
            </div>`
        }
      </section>`;
  };
  return markup`
    <div class="content-fill slide-up" id="title" tabindex="0">
      <div class="carousel content-fill delay-6">
        <div${attributes({ class: 'carousel-slider content-fill clearfix', style: { height: `${100 * total}%` } })}>
          ${each(items, page)}
        </div>
      </div>
    </div>
    ${
      arrows && [
        arrow('up', 'screen-reader.vertical-series.previous-page'),
        arrow('down', 'screen-reader.vertical-series.next-page'),
      ]
    }
    ${slideFootPartial(locals)}`;
};
