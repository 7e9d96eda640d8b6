import { ValueView } from '@pellum/slide/ValueView';
import { markOutcome } from '@pellum/slide/verdict';
import { Scale } from '../scale';
import { plainText } from '../text';
import { splitAtNumber } from './sentence';
import { numberPickerTemplate, type PickerSentence } from './template';
import './style.css';

/** A finger turns a wheel by one digit on this way, in pixels. */
const digitWay = 48;

/** Wheels that turn each other, as on a counter: after 9 the one before moves on too. */
export class NumberPickerView extends ValueView<'number-picker', PickerSentence> {
  protected readonly template = numberPickerTemplate;
  private readonly settings = this.data.number ?? {};
  protected override readonly writing = this.settings;
  private readonly digits = this.settings.digits ?? 2;
  private readonly most = Math.min(this.settings.max ?? 99, 10 ** this.digits - 1);
  protected readonly scale = new Scale({ min: Math.max(0, this.settings.min ?? 0), max: this.most });

  protected override extras() {
    const { prefix, suffix } = this.settings;
    const [around, behind] = [prefix, suffix].map((text) => plainText(text ?? ''));
    const number = { value: this.data.answer?.value, prefix: around, suffix: behind };
    const isLong = this.digits + plainText(`${prefix ?? ''}${suffix ?? ''}`).length > 3;
    return { ...splitAtNumber(this.data.title ?? '', number), isLong };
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
        const steps = Math.round(dy / digitWay);
        if (steps !== turned) this.turn(element, steps - turned);
        turned = steps;
      },
    });
    // The slide can be answered at once, since the number shown at first may be the right one.
    this.setValue(this.scale.snap(this.settings.initial ?? 0));
    this.find('.invisible')?.classList.remove('invisible');
  }

  /** The wheels turn to the right number. */
  protected override showOutcome(): void {
    const number = this.find('.number-pickers') as HTMLElement;
    if (!this.isRight()) this.setValue(this.scale.snap(this.correctValue));
    // Each wheel holds all digits.
    number.setAttribute('role', 'group');
    number.setAttribute('aria-label', this.textOf(this.value));
    markOutcome(number, true);
  }

  private prepare(wheel: HTMLElement): void {
    const label = plainText(this.data.title ?? '');
    for (const [name, sign] of Object.entries({ up: '+', down: '−' })) {
      wheel
        .querySelector(`.number-picker-arr-${name}`)
        ?.setAttribute('aria-label', `${sign}${this.worth(wheel)}, ${label}`);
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
  }

  protected override setValue(value: number): void {
    const isFirst = this.value === undefined;
    super.setValue(value);
    const digits = String(value).padStart(this.digits, '0');
    for (const [i, wheel] of this.wheels.entries()) {
      this.roll(wheel, Number(digits[i]), isFirst);
      wheel.classList.toggle('disabled-up', value + this.worth(wheel) > this.scale.most);
      wheel.classList.toggle('disabled-down', value - this.worth(wheel) < this.scale.least);
    }
  }

  /** The strip has a second 0 after the 9, so that the wheel rolls on. */
  private roll(wheel: HTMLElement, digit: number, isFirst: boolean): void {
    const strip = wheel.querySelector('.number-picker-nums-scroller') as HTMLElement;
    const before = Number(strip.dataset.digit ?? digit);
    const from = before === 0 && digit === 9 ? 10 : before;
    const to = before === 9 && digit === 0 ? 10 : digit;
    const place = (cell: number) => `0 ${-cell * 80}px`;
    strip.dataset.digit = String(digit);
    strip.style.translate = place(digit);
    if (isFirst || from === to) return;
    strip.animate?.({ translate: [place(from), place(to)] }, { duration: 200, easing: 'ease-out' });
  }
}
