/*
 * Draws the connect slide as rows of two boxes, a left half beside the right half of the same row,
 * over one canvas that lies behind the whole slide. The rows follow `leftItems`, and the right
 * half is looked up by index. The data attributes written here are how the view later finds its
 * way back from a box to its side and its place in the data.
 */
import type { SlideMarkupTemplate } from '../markup/locals';
import { attributes, each, type Markup, markup } from '../markup/markup';
import { multiContent } from '../markup/media';
import { questionHeadPartial, slideFootPartial } from '../markup/partials';

interface Half {
  content?: Markup;
  contentType?: string;
}

export interface ConnectHalves {
  /** In the order of the rows. `index` tells which right half stands in the same row. */
  leftItems: (Half & { index: number; id?: string })[];
  rightItems: (Half & { index: number; ids: string[] })[];
}

export const connectTemplate: SlideMarkupTemplate<'connect', ConnectHalves> = (locals) => {
  const { leftItems, rightItems, config } = locals;
  // Without an item the box is still drawn, but empty, so the row keeps its two columns.
  const half = (item: Half | undefined, position: string, data: object) => markup`
    <div${attributes({ class: `block-v-sm col-sm-6 col-lg-5 ${position}` })}>
      <div${attributes({ class: 'connect-box block-md block-dk', ...data })}>${item && multiContent({ config }, 'content', item)}</div>
    </div>`;
  return markup`
    ${questionHeadPartial(locals)}
    <div class="full-screen connect-canvas-container"><canvas class="connect-canvas"></canvas></div>
    <div class="content-fill">
      <div class="content-fit connect-boxes content-md-fill content-sm-ver block-v-lg">
        <div class="content-md-ver text-center">
          <div class="fade-in">${multiContent(locals, 'title')}</div>
          ${each(leftItems, (left, e) => {
            const right = rightItems[left.index];
            return markup`
              <div class="row">
                ${half(left, `col-lg-offset-1 slide-right delay-${e + 4}`, {
                  'data-index': left.index,
                  'data-type': 'left',
                  'data-question-id': left.id,
                })}
                ${half(right, `slide-left delay-${e + 4}`, {
                  'data-index': right?.index,
                  'data-type': 'right',
                  'data-answer-ids': right && JSON.stringify(right.ids),
                })}
              </div>`;
          })}
        </div>
      </div>
    </div>
    ${slideFootPartial(locals)}`;
};
