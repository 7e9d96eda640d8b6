/*
 * Draws the question beside a column of draggable items. The items come in shuffled order from the
 * view, while the list in the slide's data keeps the right order; each item carries its text and
 * its right place as data attributes.
 */
import type { SlideMarkupTemplate } from '../markup/locals';
import { attributes, each, type Markup, markup } from '../markup/markup';
import { multiContent } from '../markup/media';
import { questionHeadPartial, slideFootPartial } from '../markup/partials';
import { listOf } from '../utilities';

/**
 * What the view's extras() adds to the slide's data.
 */
export interface ShownOrder {
  /**
   * The same texts as in the list, otherwise indexOf would give an item -1 as its data-index.
   */
  shuffledList: Markup[];
  isLong: boolean;
}

export const reorderTemplate: SlideMarkupTemplate<'reorder', ShownOrder> = (locals) => {
  const { shuffledList, isLong } = locals;
  // Looked up for each item's right place: for the list a, b, c shown as b, c, a the indexes are
  // 1, 2, 0. Equal texts share the index of the first.
  const list = listOf(locals.list);
  return markup`
    ${questionHeadPartial(locals)}
    <div class="content-fill">
      <div class="content-fit content-fill block-v-lg">
        <div class="row content-lg-fill content-sm-ver content-md-ver">
          <div class="col-lg-6 col-sm-12 content-lg-ver block-v-md">
            <div class="text-lg-right text-md-center text-sm-center fade-in">${multiContent(locals, 'title')}</div>
          </div>
          <div class="col-lg-6 col-sm-12 text-center content-lg-ver block-v-md">
            <div class="draggy-container fade-in block-md block-dk">
              <div class="draggies">
                ${each(
                  shuffledList,
                  (item) => markup`
                    <div${attributes({ class: 'draggy block-sm', 'data-index': list.indexOf(item), 'data-content': item })}>
                      <button${attributes({
                        class: ['btn btn-solid btn-block', isLong && 'btn-long', list.length > 4 && 'btn-sm'],
                      })}>${item}</button>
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
