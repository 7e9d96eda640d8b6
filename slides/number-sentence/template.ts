/*
 * Builds the markup of a sentence with a number slot between an up and a down arrow. The slot
 * starts with a placeholder text, and the view later fills it with a run of digits. The view finds
 * the slot and the arrows by their classes, so `number`, `btn-up` and `btn-down` have to stay the
 * same in both.
 */
import type { SlideMarkupTemplate } from '../markup/locals';
import { attributes, escaped, type Markup, markup } from '../markup/markup';
import { questionHeadPartial, slideFootPartial } from '../markup/partials';

/**
 * One character of a written number, which may be a separator as well. Without the optional values
 * it stands fully visible in its place.
 */
export interface Digit {
  text: string;
  opacity?: number;
  /** How far it is from its place, in pixels. */
  x?: number;
  y?: number;
}

/** The place of the number in the sentence. */
export const numberSlotTemplate = ({ zero }: { zero: string }) =>
  markup`<span class="number-wrap"><span class="number" role="img" aria-label="${escaped(zero)}">${escaped(zero)}</span>&nbsp;</span>`;

/**
 * Gives every character a span of its own, so that the view can move them one after the other.
 */
export const digitRunTemplate = ({ digits }: { digits: Digit[] }) =>
  markup`${digits.map(({ text, opacity = 1, x = 0, y = 0 }) => {
    const style = `opacity: ${opacity};transform: translate3d(${x}px, ${y}px, 0)`;
    return markup`<span class="digit" style="${escaped(style)}">${escaped(text)}</span>`;
  })}`;

export const numberSentenceTemplate: SlideMarkupTemplate<'number-sentence', { sentence: Markup }> = (locals) => {
  const { sentence } = locals;
  // The view listens on the outer `btn-up` or `btn-down` element, and marks its first child, the
  // button, as disabled.
  const arrow = (way: 'up' | 'down', entrance: string) => markup`
    <div${attributes({ class: `arrow btn-${way} block-md` })}>
      <button${attributes({
        class: `btn btn-muted btn-circular ${entrance} delay-2`,
        'aria-label': way === 'up' ? '+' : '−',
      })}>
        <span${attributes({ class: `icon icon-chevron-${way} text-lg` })}></span>
      </button>
    </div>`;
  return markup`
    ${questionHeadPartial(locals)}
    <div class="content-fill">
      <div class="content-ver text-center content-fit">
        ${arrow('up', 'slide-down')}
        <div class="block-v-xl fade-in">
          <div class="block-v-xl">
            <div class="text-xxl slide-up" id="title" tabindex="0">${sentence}</div>
          </div>
        </div>
        ${arrow('down', 'slide-up')}
      </div>
    </div>
    ${slideFootPartial(locals)}`;
};
