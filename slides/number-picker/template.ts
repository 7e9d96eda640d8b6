/*
 * Renders the sentence before the number, a row of wheels between prefix and suffix, and the
 * sentence after it. All the wheels are the same constant markup, and none shows the starting
 * value here. The view must supply the cut sentence and the number of wheels, since the template
 * works out neither.
 */
import type { SlideMarkupTemplate } from '../markup/locals';
import { attributes, escaped, type Markup, markup } from '../markup/markup';
import { questionHeadPartial, slideFootPartial } from '../markup/partials';

export interface PickerSentence {
  before: Markup;
  after: Markup;
  /** The wheels get narrower on small screens. */
  isLong: boolean;
  /** How many wheels there are. */
  digits: number;
  /** There are numbers below 0. */
  hasMinus: boolean;
}

const arrow = (way: 'up' | 'down') => markup`
  <button${attributes({ class: `btn btn-solid btn-block text-sm number-picker-arr-${way}` })}>
    <span${attributes({ class: `icon icon-chevron-${way} text-lg` })}></span>
  </button>`;

/**
 * Eleven rows, each moved down by its index in row heights: 0 to 9 stand at 0% to 900%, and the
 * last, 10 % 10, repeats the 0 at 1000%. Hidden from screen readers, which would otherwise read
 * out every digit of every wheel.
 */
const wheel = markup`
  <div class="number-picker block-dk">
    ${arrow('up')}
    <div class="number-picker-nums" aria-hidden="true">
      <div class="number-picker-nums-scroller">
        ${Array.from(
          { length: 11 },
          (_, i) => markup`
            <div${attributes({ class: 'number-picker-num block-h-md', style: { translate: `0 ${i * 100}%` } })}>
              <div class="text-fixed">${escaped(i % 10)}</div>
            </div>`,
        )}
      </div>
    </div>
    ${arrow('down')}
  </div>`;

export const numberPickerTemplate: SlideMarkupTemplate<'number-picker', PickerSentence> = (locals) => {
  // The group may be absent from the data; the default keeps the look-ups of prefix and suffix
  // from failing.
  const { before, after, isLong, digits, hasMinus, number = {} } = locals;
  // A part of the sentence that is empty gets no heading, so a number at the very end leaves
  // nothing below the wheels.
  return markup`
    ${questionHeadPartial(locals)}
    <div class="content-fill invisible">
      <div class="content-fit block-v-xl content text-center">
        ${before && markup`<div class="block-v-md"><h1 class="number-picker-title slide-down" id="title" tabindex="0">${before}</h1></div>`}
        <div${attributes({ class: ['number-pickers scale-up block-v-md', isLong && 'pickers-sm'], role: 'group' })}>
          ${number.prefix && markup`<div class="number-picker-prefix text-right text-xxl">${number.prefix}</div>`}
          ${hasMinus && markup`<div class="number-picker-minus text-xxl">−</div>`}
          ${Array.from({ length: digits }, () => wheel)}
          ${number.suffix && markup`<div class="number-picker-suffix text-left text-xxl">${number.suffix}</div>`}
        </div>
        ${after && markup`<div class="block-v-md"><h1 class="number-picker-title slide-up">${after}</h1></div>`}
      </div>
    </div>
    ${slideFootPartial(locals)}`;
};
