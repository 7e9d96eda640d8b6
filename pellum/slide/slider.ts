import type { Markup } from '@slides/markup/markup';
import { type Scale, valueText } from '@slides/scale';
import { plainText } from '@slides/text';
import type { Stage } from './drag';
import { Knob } from './Knob';
import './slider.css';

/** Between the two values, in pixels. */
const gap = 6;

interface SliderOptions {
  scale: Scale;
  settings: Parameters<typeof valueText>[1];
  /** What is being set, for screen readers. */
  label?: Markup | string;
  /** Where the second knob stands once the slide is complete. */
  answer?: number;
  onChange: (value: number) => void;
}

/** Where labels would run into each other, only every second one shows, or every third. Both ends stay. */
function thinOut(labels: HTMLElement[]): void {
  const last = labels.length - 1;
  for (let step = 1; step <= last; step++) {
    for (const [i, label] of labels.entries()) label.hidden = i % step !== 0 && i !== last;
    const boxes = labels.filter(({ hidden }) => !hidden).map((label) => label.getBoundingClientRect());
    const hasRoom = boxes.every(({ left, right }, i) => {
      const next = boxes[i + 1];
      return !next || right + 8 < next.left || next.right + 8 < left;
    });
    if (hasRoom) return;
  }
}

/** How far values may hang over the ends of the bar. */
const overhang = 32;

/** The right value takes its place over its knob; the learner's own stands beside it where both are close, or above. */
function keepApart(own: HTMLElement, right: HTMLElement, bar: HTMLElement): void {
  own.style.setProperty('--apart', '0px');
  own.classList.remove('above');
  const [ownBox, rightBox, barBox] = [own, right, bar].map((part) => part.getBoundingClientRect()) as [
    DOMRect,
    DOMRect,
    DOMRect,
  ];
  const [before, after] = [rightBox.left - gap - ownBox.right, rightBox.right + gap - ownBox.left];
  if (before >= 0 || after <= 0) return;
  const fitsBefore = ownBox.left + before >= barBox.left - overhang;
  const fitsAfter = ownBox.right + after <= barBox.right + overhang;
  const isBefore = ownBox.left + ownBox.right <= rightBox.left + rightBox.right;
  if (!fitsBefore && !fitsAfter) own.classList.add('above');
  else own.style.setProperty('--apart', `${fitsBefore && (isBefore || !fitsAfter) ? before : after}px`);
}

/** Brings the markup of `sliderPartial` to life. The least value is where the lesson's texts begin. */
export function createSlider(stage: Stage, { scale, settings, label, answer, onChange }: SliderOptions): Knob {
  const find = (selector: string) => stage.element.querySelector(selector) as HTMLElement;
  const isMirrored = Boolean(stage.element.closest('.direction-rtl'));
  const mirrored = (fraction: number) => (isMirrored ? 1 - fraction : fraction);
  /** Where a knob stands, from 0 on the left to 1 on the right. */
  const place = (element: HTMLElement, value: number) =>
    element.style.setProperty('--at', String(mirrored(scale.fractionOf(value))));
  const written = find('.slider-knob-input .slider-knob-value');

  find('.slider').classList.toggle('slider-mirrored', isMirrored);
  if (answer !== undefined) place(find('.slider-knob-answer'), answer);
  const settle = () => keepApart(written, find('.slider-knob-answer .slider-knob-value'), find('.slider-bar'));
  stage.onFit(() => {
    find('.slider').style.setProperty('--length', `${find('.slider-bar').offsetWidth}px`);
    settle();
    thinOut([...stage.element.querySelectorAll<HTMLElement>('.slider-label')]);
  });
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
      place(find('.slider'), value);
      written.innerHTML = valueText(value, settings);
      settle();
      onChange(value);
    },
  });
}
