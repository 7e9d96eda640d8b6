import type { Markup } from '@slides/markup/markup';
import type { SlideTypeId } from '@slides/records';
import { valueText } from '@slides/scale';
import { plainText } from '@slides/text';
import { Knob } from './Knob';
import { followTurns } from './turning';
import { ValueView } from './ValueView';
import './dial.css';

/** A question that is answered by turning a dial. Its scale begins and ends at the top. */
export abstract class DialView<Id extends SlideTypeId, Extras = unknown> extends ValueView<Id, Extras> {
  /** What is written beside each value. */
  protected abstract readonly writing: { prefix?: Markup; suffix?: Markup; decimals?: number };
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
    new Knob(this, {
      knob: '.dial-knob-input',
      area: '.dial',
      scale,
      label: plainText(this.data.title ?? ''),
      textOf: (value) => plainText(valueText(value, this.writing)),
      fractionAt: followTurns(this, { dial: '.dial', reach }),
      onChange: (value) => this.setValue(value),
    });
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
  }
}
