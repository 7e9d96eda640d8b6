/*
 * Draws the title and below it an accordion with one item for each entry of the list. Every item
 * holds a button and its content, under the class names that the view's layout points to.
 */
import type { SlideMarkupTemplate } from '../markup/locals';
import { attributes, each, markup } from '../markup/markup';
import { slideFootPartial } from '../markup/partials';
import { listOf } from '../utilities';

export const expandableListTemplate: SlideMarkupTemplate<'expandable-list'> = (locals) => {
  const last = listOf(locals.list).length - 1;
  // The last item is checked first, so a single item is 'last' and not 'first'. Three items become
  // first, middle and last.
  const position = (i: number) => (i === last && 'last') || (i === 0 && 'first') || 'middle';
  return markup`
    <div class="content-scroll content-fill">
      <div class="content-scroll-inner block-v-md">
        <div class="block-v-md">
          <div class="text-xxl text-center slide-up" id="title" tabindex="0" role="heading" aria-level="2">${locals.title}</div>
        </div>
        <div class="row block-v-md">
          <div class="col-sm-12 col-md-10 col-md-offset-1">
            <div class="accordion">
              ${each(
                locals.list,
                ({ title, content }, i) => markup`
                  <div${attributes({ class: `item item-${position(i)}` })}>
                    <div class="item-button btn btn-solid"><div class="accordion-text text-start">${title}</div></div>
                    <div class="item-content block-dk block-md"><div class="text-md">${content}</div></div>
                  </div>`,
              )}
            </div>
          </div>
        </div>
      </div>
    </div>
    ${slideFootPartial(locals)}`;
};
