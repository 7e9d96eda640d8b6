import { Knob } from '@pellum/slide/Knob';
import { QuestionView } from '@pellum/slide/QuestionView';
import { markOutcome, tellValue } from '@pellum/slide/verdict';
import type { AnswerDetail } from '../questions';
import { Scale, valueText } from '../scale';
import { plainText } from '../text';
import { shareOut } from './amounts';
import { ratioTemplate } from './template';
import './style.css';

/** Bars that are made longer and shorter. Tied ones always add up to the total. */
export class RatioView extends QuestionView<'ratio'> {
  protected readonly template = ratioTemplate;
  private readonly settings = { suffix: '%' as never, ...this.data.ratio };
  private readonly total = Number(this.settings.total ?? 100);
  private readonly scale = new Scale({ max: this.total, increment: this.settings.increment });
  private readonly bars = this.needed(this.settings.bars);
  private readonly isTied = !this.settings.independent && this.bars.length > 1;
  private amounts: number[] = this.bars.map(() => 0);
  private readonly touched = new Set<number>();
  private readonly knobs: Knob[] = [];
  private isSharing = false;

  override render(): void {
    super.render();
    const isMirrored = this.options.lessonConfiguration.direction === 'rtl';
    for (const [i, bar] of this.bars.entries()) {
      const track = `[data-answer-id="${i}"] .ratio-bar-container`;
      const knob = new Knob(this, {
        knob: track,
        area: track,
        scale: this.scale,
        along: 'x',
        isMirrored,
        label: plainText(bar.title ?? ''),
        textOf: this.textOf,
        fractionAt: (x) => {
          const { left, width } = (this.find(track) as HTMLElement).getBoundingClientRect();
          const fraction = (x - left) / width;
          return isMirrored ? 1 - fraction : fraction;
        },
        onChange: (value) => this.change(i, value),
      });
      this.knobs.push(knob);
    }
  }

  private textOf = (value: number) => plainText(valueText(value, this.settings));

  private change(index: number, value: number): void {
    this.amounts[index] = value;
    this.touched.add(index);
    this.write(index, value);
    if (this.isSharing) return;
    if (this.isTied) {
      this.isSharing = true;
      this.amounts = shareOut(this.amounts, index, this.total, this.scale);
      for (const [i, knob] of this.knobs.entries()) {
        const amount = this.amounts[i] ?? 0;
        knob.moveTo(amount);
        this.write(i, amount);
      }
      this.isSharing = false;
    }
    this.satisfy(this.isTied || this.touched.size === this.bars.length);
  }

  private write(index: number, value: number): void {
    const row = this.element.querySelectorAll<HTMLElement>('.ratio-row')[index];
    row?.style.setProperty('--share', String(this.scale.fractionOf(value)));
    const amount = row?.querySelector('.ratio-value-amount');
    if (amount) amount.innerHTML = valueText(value, this.settings);
  }

  private isRightBar = (index: number) => this.amounts[index] === this.scale.snap(Number(this.bars[index]?.value ?? 0));

  protected isRight(): boolean {
    return this.bars.every((_, i) => this.isRightBar(i));
  }

  /** Each bar moves to where it should have been. */
  protected override showOutcome(): void {
    for (const [i, row] of [...this.element.querySelectorAll<HTMLElement>('.ratio-row')].entries()) {
      const right = Number(this.bars[i]?.value ?? 0);
      markOutcome(row, this.isRightBar(i), row.querySelector<HTMLElement>('.ratio-title') ?? row);
      this.write(i, right);
      const slider = row.querySelector<HTMLElement>('[role="slider"]');
      if (slider) tellValue(slider, this.textOf(this.amounts[i] ?? 0), this.textOf(this.scale.snap(right)));
    }
  }

  protected answerDetails(): AnswerDetail[] {
    return this.bars.map(({ title: content }, i) => ({
      question: { type: 'text', category: this.data.title, content },
      answer: { id: undefined, content: this.amounts[i], correct: this.isRightBar(i) },
    }));
  }
}
