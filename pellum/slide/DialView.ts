import type { SlideTypeId } from '@slides/records';
import { valueText } from '@slides/scale';
import { plainText } from '@slides/text';
import { innerSizeOf } from './innerSize';
import { Knob } from './Knob';
import { followTurns } from './turning';
import { ValueView } from './ValueView';
import './dial.css';

/** Between the ring and what is written beside it, in pixels. */
const gap = 16;
/** What is longer has a line for each word: in pixels, and in characters. */
const longLabel = 80;
const longValue = 9;

/** A question that is answered by turning a dial. Its scale begins and ends at the top. */
export abstract class DialView<Id extends SlideTypeId, Extras = unknown> extends ValueView<Id, Extras> {
  /** The part of a whole turn on which the scale lies. */
  protected readonly reach: number = 1;
  /** The values of the labels, in their order. */
  protected abstract readonly labelValues: number[];

  protected turnOf = (value: number) => `${360 * this.reach * this.scale.fractionOf(value)}deg`;

  override render(): void {
    super.render();
    const { scale, reach } = this;
    this.place('.dial-label', this.labelValues.map(this.turnOf));
    this.place('.dial-knob-answer', [this.turnOf(this.correctValue)]);
    this.measure('.dial-knob-answer-value');
    this.arrangeLabels();
    this.onFit(() => {
      if (this.arrangeLabels()) this.fit();
      else this.thinOutLabels();
    });
    new Knob(this, {
      knob: '.dial-knob-input',
      area: '.dial',
      scale,
      label: plainText(this.data.title ?? ''),
      textOf: this.textOf,
      fractionAt: followTurns(this, { dial: '.dial', reach }),
      onChange: (value) => this.setValue(value),
    });
  }

  /** Each label keeps clear of the ring, whatever is written there, and the dial leaves them their room. */
  private arrangeLabels(): boolean {
    const dial = this.find('.dial') as HTMLElement;
    const labels = [...this.element.querySelectorAll<HTMLElement>('.dial-label-text')];
    const space = innerSizeOf(dial.parentElement as HTMLElement).width / 2;
    const radii = labels.map((label, i) => {
      const turn = (2 * Math.PI * this.reach * this.scale.fractionOf(this.labelValues[i] ?? 0)) % (2 * Math.PI);
      label.style.width = '';
      if (label.offsetWidth > longLabel) label.style.width = 'min-content';
      const [aside, above] = [Math.abs(Math.sin(turn)), Math.abs(Math.cos(turn))];
      const { offsetWidth: width, offsetHeight: height } = label;
      const distance = gap + (aside * width + above * height) / 2;
      label.style.setProperty('--distance', `${distance}px`);
      return aside < 0.1 ? Number.POSITIVE_INFINITY : (space - width / 2) / aside - distance;
    });
    const radius = Math.min(...radii);
    const before = dial.style.cssText;
    dial.style.setProperty('--widest', Number.isFinite(radius) ? `${2 * radius}px` : '');
    dial.style.setProperty('--tallest', `${Math.max(0, ...labels.map(({ offsetHeight }) => offsetHeight))}px`);
    return dial.style.cssText !== before;
  }

  /** Of values that lie close together, only the first is written. */
  private thinOutLabels(): void {
    const shown: DOMRect[] = [];
    for (const label of this.element.querySelectorAll<HTMLElement>('.dial-label-text')) {
      const box = label.getBoundingClientRect();
      const isFree = shown.every(
        ({ left, right, top, bottom }) =>
          box.left >= right || box.right <= left || box.top >= bottom || box.bottom <= top,
      );
      label.style.visibility = isFree ? '' : 'hidden';
      if (isFree) shown.push(box);
    }
  }

  protected place(selector: string, turns: string[]): void {
    for (const [i, part] of [...this.element.querySelectorAll<HTMLElement>(selector)].entries()) {
      part.style.setProperty('--turn', turns[i] ?? '');
    }
  }

  protected override setValue(value: number): void {
    super.setValue(value);
    this.find('.dial')?.style.setProperty('--turn', this.turnOf(value));
    const written = this.find('.dial-knob-input-value');
    if (written) written.innerHTML = valueText(value, this.writing);
    written?.classList.add('dial-value-set');
    this.measure('.dial-knob-input-value');
  }

  /** Long values get smaller letters and a line for each word. */
  private measure(selector: string): void {
    const value = this.find(selector);
    const text = value?.textContent ?? '';
    const isLong = text.length > longValue;
    const lines = isLong ? text.split(/\s/) : [text];
    value?.classList.toggle('text-nowrap', !isLong);
    value?.style.setProperty('--characters', String(Math.max(1, ...lines.map(({ length }) => length))));
  }
}
