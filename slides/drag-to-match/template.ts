/*
 * Draws two columns: the items to drag on the left and the labels to drop them on at the right.
 * The view passes both lists already shuffled, and names may be shorter than list. Items carry
 * data-id and targets data-name, and the view reads these back to tell which item lies on which
 * label. The class names are also what the view searches for, so both have to change together.
 */
import type { SlideMarkupTemplate } from '../markup/locals';
import { attributes, each, type Markup, markup } from '../markup/markup';
import { multiContent } from '../markup/media';
import { questionHeadPartial, slideFootPartial } from '../markup/partials';

/**
 * The right half of a pair. It stands alone because a target is drawn from a name without its
 * image.
 */
export interface MatchName {
  name?: Markup;
  nameType?: 'text' | 'image';
}

export interface MatchItem extends MatchName {
  /**
   * Written to data-id. The view finds the element of an item by it, so it must be unique within
   * the list.
   */
  id: string;
  image?: Markup;
  imageType?: 'text' | 'image';
}

export interface MatchParts {
  list: MatchItem[];
  /** Each name once. */
  names: MatchName[];
  /**
   * Picks the class long-text or short-text for both columns together.
   */
  isLong: boolean;
}

export const dragToMatchTemplate: SlideMarkupTemplate<'drag-to-match', MatchParts> = (locals) => {
  const { title, list, names, isLong, config } = locals;
  // What the cells of both columns share; each column adds its own height.
  const cell = { class: 'drag-to-match-item block-v-sm block-box-sizing block-inline' };
  // Each column divides the full height by its own count: 4 items get 25% each, while 2 names
  // beside them get 50% each.
  const heightOf = (count: number) => ({ height: `${100 / count}%` });
  return markup`
    ${questionHeadPartial(locals)}
    <div class="content-fill">
      <div class="block-v-lg content-fill text-center">
        <div${attributes({ class: ['drag-to-match-outer content-fill', isLong ? 'long-text' : 'short-text'] })}>
          <div class="title-wrapper"><h1 class="drag-to-match-title block-v-sm tight" id="title" tabindex="0">${title}</h1></div>
          <div class="drag-to-match-inner row block-v-md block-box-sizing">
            <div class="col-sm-6 draggy-container slide-up content-fill">
              <div${attributes({ class: ['draggies clearfix content-fill', list.length > 1 && 'text-right'] })}>
                ${each(
                  list,
                  (item) => markup`
                    <div${attributes({ ...cell, style: heightOf(list.length) })}>
                      <div class="content-fill block-dk block-sm">
                        <div${attributes({ class: 'draggy', 'data-id': item.id, 'data-name': item.name })}>
                          ${multiContent({ config }, 'image', item)}
                        </div>
                      </div>
                    </div>`,
                )}
              </div>
            </div>
            <div class="col-sm-6 droppy-container slide-up content-fill">
              <div${attributes({ class: ['droppies clearfix content-fill', names.length > 1 && 'text-left'] })}>
                ${each(
                  names,
                  (item) => markup`
                    <div${attributes({ ...cell, style: heightOf(names.length) })}>
                      <div${attributes({ class: 'content-fill droppy block-sm block-dk', 'data-name': item.name })}>
                        <div class="droppy-zone"></div>
                        ${multiContent({ config }, 'name', item)}
                      </div>
                    </div>`,
                )}
              </div>
            </div>
          </div>
        </div>
      </div>
    </div>
    ${slideFootPartial(locals)}`;
};
