/*
 * Builds the markup of a slide with a question beside a round dial. dialPartial lays out the
 * title, the knob for the input, the knob that shows the answer, the notches and the optional
 * labels. dialTemplate fills it from the slide's record and from the numbers the view works out.
 * Notches leave here without a position; the view turns them once they are rendered.
 */
import type { GameSettings } from '../lesson';
import type { SharedLocals, SlideMarkupTemplate } from '../markup/locals';
import { attributes, each, type Markup, markup, trusted } from '../markup/markup';
import { questionHeadPartial, slideFootPartial } from '../markup/partials';
import { exactText, valueText } from '../scale';

export interface DialMarks {
  /** How many marks stand around the dial. */
  notches: number;
  /**
   * The numbers to write around the dial; the template turns each into text with valueText.
   */
  labelValues: number[];
}

interface DialLocals extends SharedLocals {
  title?: Markup;
  game?: GameSettings;
}

interface DialParts {
  classes?: (string | false)[];
  notches: number;
  /**
   * Undefined leaves out the whole label box. An empty array is truthy and would still draw the
   * box, with nothing in it.
   */
  labels?: Markup[];
  answer: Markup;
}

/** The question beside its dial, for every slide that has one. */
export const dialPartial = (locals: DialLocals, { classes, notches, labels, answer }: DialParts) => markup`
  ${questionHeadPartial(locals)}
  <div class="content-fit block-v-xl content-fill">
    <div class="row content-lg-fill content-sm-ver content-md-ver">
      <div class="col-lg-6 col-sm-12 content-lg-ver block-v-lg">
        <h1 class="text-lg-right text-center fade-in" id="title" tabindex="0">${locals.title}</h1>
      </div>
      <div class="col-lg-6 col-sm-12 content-lg-ver text-center block-v-lg">
        <div${attributes({ class: ['dial scale-up', classes ?? []] })}>
          <div class="dial-ring"></div>
          <div class="dial-knob dial-knob-input">
            <div class="dial-knob-value dial-knob-input-value text-lg">${trusted(locals.i18n('dial.touch-to-rotate'))}</div>
          </div>
          <div class="dial-knob dial-knob-answer">
            <div class="dial-knob-value dial-knob-answer-value text-lg">${answer}</div>
          </div>
          <div class="dial-notches">
            ${Array.from({ length: notches }, () => markup`<div class="dial-notch"></div>`)}
          </div>
          ${
            labels &&
            markup`
              <div class="dial-labels">
                ${labels.map((label) => markup`<div class="dial-label"><div class="dial-label-text">${label}</div></div>`)}
              </div>`
          }
        </div>
      </div>
    </div>
  </div>
  ${slideFootPartial(locals)}`;

export const dialTemplate: SlideMarkupTemplate<'dial', DialMarks> = (locals) => {
  // A record without dial settings gets an empty object, so that its labels are drawn: only a
  // count of exactly 0 drops them.
  const { dial = {}, answer, notches, labelValues } = locals;
  return dialPartial(locals, {
    notches,
    labels: dial.labels === 0 ? undefined : each(labelValues, (value) => valueText(value, dial)),
    answer: exactText(answer?.value, dial),
  });
};
