/*
 * Builds the markup of the slide: the title in one column, and in the other a draggable button
 * between two drop places. The view hands in the categories with their ids. Its selectors and its
 * lookup of the chosen category rely on the class names and data attributes written here, so a
 * name changed here has to change there too.
 */
import type { SlideMarkupTemplate } from '../markup/locals';
import { attributes, type Markup, markup } from '../markup/markup';
import { multiContent } from '../markup/media';
import { questionHeadPartial, slideFootPartial } from '../markup/partials';

export interface Category {
  id?: string;
  content?: Markup;
  correct: boolean;
}

interface CategoriseExtras {
  categories: Category[];
  /** One more class for the item's button. */
  buttonClass?: string;
}

/**
 * The flag becomes part of a class name: a right category at the top gets droppy-top and
 * droppy-true, and the view finds the solution by droppy-true. data-answer-id has to carry the id
 * unchanged, since the view compares it with the ids in its own list.
 */
function category(place: 'top' | 'bottom', { id, content, correct }: Category) {
  const names = `category droppy droppy-${place} block-v-md delay-4 droppy-${correct}`;
  const isTop = place === 'top';
  return markup`
    <div${attributes({ class: names, 'data-correct': correct, 'data-answer-id': id })}>
      <div${attributes({ class: ['droppy-child block-dk text-center text-lg', isTop ? 'slide-left' : 'slide-right'] })}>
        <div${attributes({ class: ['content-ver', isTop && 'block-sm'] })}>${content}</div>
      </div>
    </div>`;
}

export const categoriseTemplate: SlideMarkupTemplate<'categorise', CategoriseExtras> = (locals) => {
  const { buttonText, buttonClass, categories } = locals;
  // A third category would be ignored; if one of the two is missing, the checks below leave its
  // place out.
  const [top, bottom] = categories;
  const names = ['btn btn-solid btn-block selectable draggy-btn fade-in delay-6', buttonClass];
  return markup`
    ${questionHeadPartial(locals)}
    <div class="content-fill content-fit">
      <div class="row content-lg-fill content-sm-ver content-md-ver">
        <div class="col-lg-6 col-sm-12 content-lg-ver block-v-md">
          <div class="slide-title text-lg-right text-md-center text-sm-center fade-in tight">
            ${multiContent(locals, 'title')}
          </div>
        </div>
        <div class="col-lg-6 col-sm-12 content-lg-ver block-v-md">
          <div class="draggy-parent">
            ${top && category('top', top)}
            <div class="draggy block-v-md">
              <button${attributes({ class: names })}><div class="btn-text">${buttonText}</div></button>
            </div>
            ${bottom && category('bottom', bottom)}
          </div>
        </div>
      </div>
    </div>
    ${slideFootPartial(locals)}`;
};
