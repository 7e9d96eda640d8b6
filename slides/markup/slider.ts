import { type Scale, valueText } from '../scale';
import type { SharedLocals } from './locals';
import { attributes, each, escaped, type Markup, markup } from './markup';

/** What the authors of slides with a slider set, beside its ends and steps. */
interface SliderSettings {
  prefix?: Markup;
  suffix?: Markup;
  decimals?: number;
  /** How many values are written below. */
  labels?: number;
  minLabel?: Markup;
  maxLabel?: Markup;
}

/** What a view with a slider works out for its template. */
export type SliderExtras = ReturnType<typeof sliderLocals>;

interface SliderLocals extends SharedLocals, Omit<SliderExtras, 'labels'> {
  slider?: SliderSettings;
}

/** What a template with a slider needs to know of its scale. */
export const sliderLocals = (scale: Scale, { labels = 3 }: SliderSettings = {}) => ({
  labels,
  labelValues: scale.labels(labels),
  notches: scale.notches(labels),
});

const percent = (part: number, whole: number) => `${whole ? (part / whole) * 100 : 0}%`;

/** A scale with a knob that the learner moves, and one that shows the answer afterwards. */
export function sliderPartial(locals: SliderLocals, answer?: Markup): Markup {
  const { slider = {}, notches, labelValues, config, i18n } = locals;
  const { labels, minLabel, maxLabel } = slider;
  const side = config.direction === 'rtl' ? 'right' : 'left';
  const knob = (name: string, value?: Markup) => markup`
    <div class="slider-knob slider-knob-${escaped(name)}">
      <div class="slider-knob-value text-md text-nowrap">${value}</div>
    </div>`;
  const notch = (_: unknown, i: number) =>
    markup`<div${attributes({ class: 'slider-notch', style: { left: percent(i, notches) } })}></div>`;
  const label = (value: number, i: number) => markup`
    <div${attributes({ class: 'slider-label', style: { [side]: percent(i, labelValues.length - 1) } })}>
      ${valueText(value, slider)}
    </div>`;

  return markup`
    <div class="slider scale-up">
      <div class="slider-bar"></div>
      ${knob('input', escaped(i18n('slider.touch-to-slide')))}
      ${knob('answer', answer)}
      <div class="slider-notches">${each(Array.from({ length: notches + 1 }), notch)}</div>
      ${labels !== 0 && markup`<div class="slider-labels">${each(labelValues, label)}</div>`}
      <div class="slider-label-text">
        ${minLabel && markup`<div class="slider-label-min pull-left">${minLabel}</div>`}
        ${maxLabel && markup`<div class="slider-label-max pull-right">${maxLabel}</div>`}
      </div>
    </div>`;
}
