import type { Markup } from '@slides/markup/markup';
import { type Scale, valueText } from '@slides/scale';
import { plainText } from '@slides/text';
import type { Stage } from './drag';
import { Knob } from './Knob';
import './slider.css';

interface SliderOptions {
  scale: Scale;
  settings: Parameters<typeof valueText>[1];
  /** What is being set, for screen readers. */
  label?: Markup | string;
  /** Where the second knob stands once the slide is complete. */
  answer?: number;
  onChange: (value: number) => void;
}

/** Brings the markup of `sliderPartial` to life. The least value is where the lesson's texts begin. */
export function createSlider(stage: Stage, { scale, settings, label, answer, onChange }: SliderOptions): Knob {
  const find = (selector: string) => stage.element.querySelector(selector) as HTMLElement;
  const isMirrored = Boolean(stage.element.closest('.direction-rtl'));
  const mirrored = (fraction: number) => (isMirrored ? 1 - fraction : fraction);
  const placeOf = (value: number) => `${mirrored(scale.fractionOf(value)) * 100}%`;
  const written = find('.slider-knob-input .slider-knob-value');

  find('.slider').classList.toggle('slider-mirrored', isMirrored);
  if (answer !== undefined) find('.slider-knob-answer').style.left = placeOf(answer);
  return new Knob(stage, {
    knob: '.slider-knob-input',
    area: '.slider',
    scale,
    along: 'x',
    isMirrored,
    label: plainText(label ?? ''),
    textOf: (value) => plainText(valueText(value, settings)),
    fractionAt: (x) => {
      const { left, width } = find('.slider-bar').getBoundingClientRect();
      return mirrored((x - left) / width);
    },
    onChange: (value) => {
      find('.slider').style.setProperty('--at', placeOf(value));
      written.innerHTML = valueText(value, settings);
      onChange(value);
    },
  });
}
