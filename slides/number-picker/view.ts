import { animate } from '@pellum/slide/motion';
import { ValueView } from '@pellum/slide/ValueView';
import { markOutcome, markSolution } from '@pellum/slide/verdict';
import { Scale } from '../scale';
import { plainText } from '../text';
import { splitAtNumber } from './sentence';
import { numberPickerTemplate, type PickerSentence } from './template';
import './style.css';

/** A finger turns a wheel by one digit on this way, in pixels. */
const digitWay = 48;

const digitsOf = (value: number) => String(Math.trunc(Math.abs(value))).length;

/** Wheels that turn each other, as on a counter: after 9 the one before moves on too, and below 0 comes -1. */
export class NumberPickerView extends ValueView<'number-picker', PickerSentence> {
  protected readonly template = numberPickerTemplate;
  private readonly settings = this.data.number ?? {};
  protected override readonly writing = this.settings;
  /** As many as the author wants, or as the answer needs. */
  private readonly digits = Math.max(this.settings.digits ?? 2, digitsOf(this.correctValue || 0));
  protected readonly scale = this.createScale();

  /** An answer outside the author's limits opens them wide: at a limit of its own, the wheels would stop right there. */
  private createScale(): Scale {
    const { min = 0, max = 99 } = this.settings;
    const widest = 10 ** this.digits - 1;
    return new Scale({
      min: this.correctValue < min ? -widest : Math.max(-widest, min),
      max: this.correctValue > max ? widest : Math.min(widest, max),
    });
  }

  protected override extras() {
    const { prefix, suffix } = this.settings;
    const [around, behind] = [prefix, suffix].map((text) => plainText(text ?? ''));
    const number = { value: this.data.answer?.value, prefix: around, suffix: behind };
    const isLong = this.digits + plainText(`${prefix ?? ''}${suffix ?? ''}`).length > 3;
    const wheels = { digits: this.digits, hasMinus: this.scale.least < 0 };
    return { ...splitAtNumber(this.data.title ?? '', number), ...wheels, isLong };
  }

  private get wheels(): HTMLElement[] {
    return [...this.element.querySelectorAll<HTMLElement>('.number-picker')];
  }

  override render(): void {
    super.render();
    for (const wheel of this.wheels) this.prepare(wheel);
    this.onTap('.number-picker-arr-up', (arrow) => this.turn(arrow, 1));
    this.onTap('.number-picker-arr-down', (arrow) => this.turn(arrow, -1));
    let turned = 0;
    this.onDrag('.number-picker-nums', {
      along: 'y',
      onStart: () => {
        turned = 0;
      },
      onMove: ({ element, dy }) => {
        // Downwards come the smaller digits.
        const steps = -Math.round(dy / digitWay);
        if (steps !== turned) this.turn(element, steps - turned);
        turned = steps;
      },
    });
    // The slide can be answered at once, since the number shown at first may be the right one.
    this.element.classList.add('keeps-prompt');
    this.setValue(this.scale.snap(this.settings.initial ?? 0));
    this.find('.invisible')?.classList.remove('invisible');
  }

  /** The wheels turn to the right number. */
  protected override showOutcome(): void {
    const number = this.find('.number-pickers') as HTMLElement;
    const isRight = this.isRight();
    if (!isRight) this.setValue(this.scale.snap(this.correctValue));
    if (isRight) markOutcome(number, true);
    else markSolution(number);
  }

  private prepare(wheel: HTMLElement): void {
    for (const [name, sign] of Object.entries({ up: '+', down: '−' })) {
      wheel.querySelector(`.number-picker-arr-${name}`)?.setAttribute('aria-label', `${sign}${this.worth(wheel)}`);
    }
  }

  /** 100 for the wheel of the hundreds. */
  private worth(wheel: HTMLElement): number {
    return 10 ** (this.digits - 1 - this.wheels.indexOf(wheel));
  }

  private turn(part: HTMLElement, steps: number): void {
    const wheel = part.closest('.number-picker') as HTMLElement;
    const value = (this.value ?? 0) + steps * this.worth(wheel);
    if (value >= this.scale.least && value <= this.scale.most) this.setValue(value);
    this.say(this.textOf(this.value));
  }

  protected override setValue(value: number): void {
    const isFirst = this.value === undefined;
    super.setValue(value);
    const number = this.find('.number-pickers');
    number?.classList.toggle('is-negative', value < 0);
    // Each wheel holds all digits: what they show together has to be said.
    number?.setAttribute('aria-label', this.textOf(value));
    const digits = String(Math.abs(value)).padStart(this.digits, '0');
    for (const [i, wheel] of this.wheels.entries()) {
      this.roll(wheel, Number(digits[i]), isFirst);
      this.close(wheel, 'up', value + this.worth(wheel) > this.scale.most);
      this.close(wheel, 'down', value - this.worth(wheel) < this.scale.least);
    }
  }

  private close(wheel: HTMLElement, way: 'up' | 'down', isEnd: boolean): void {
    wheel.classList.toggle(`disabled-${way}`, isEnd);
    wheel.querySelector(`.number-picker-arr-${way}`)?.setAttribute('aria-disabled', String(isEnd));
  }

  /** The strip has a second 0 after the 9, so that the wheel rolls on. */
  private roll(wheel: HTMLElement, digit: number, isFirst: boolean): void {
    const strip = wheel.querySelector('.number-picker-nums-scroller') as HTMLElement;
    const before = Number(strip.dataset.digit ?? digit);
    const from = before === 0 && digit === 9 ? 10 : before;
    const to = before === 9 && digit === 0 ? 10 : digit;
    const place = (cell: number) => `0 ${-cell * 100}%`;
    strip.dataset.digit = String(digit);
    strip.style.translate = place(digit);
    if (isFirst || from === to) return;
    animate(strip, { translate: [place(from), place(to)] }, { duration: 200, easing: 'ease-out' });
  }
}
