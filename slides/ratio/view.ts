import { Knob } from '@pellum/slide/Knob';
import { QuestionView } from '@pellum/slide/QuestionView';
import { markOutcome, tellValue } from '@pellum/slide/verdict';
import type { AnswerDetail } from '../questions';
import { Scale, valueText } from '../scale';
import { plainText } from '../text';
import { areNearest, nearestAmounts, shareOut, wantedAmounts } from './amounts';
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
  private readonly wanted = this.readWanted();
  private amounts: number[] = this.bars.map(() => 0);
  /** The bars that the learner has set, the last one at the end. */
  private set: number[] = [];
  /** The amounts as they were when the learner turned to that one. Whoever moves it there and back finds them again. */
  private before = this.amounts;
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

  private readWanted(): number[] {
    const values = this.bars.map(({ value }) => Number(value ?? 0));
    return this.isTied ? wantedAmounts(values, this.total) : values;
  }

  private textOf = (value: number) => plainText(valueText(value, this.settings));

  private change(index: number, value: number): void {
    this.write(index, value);
    if (this.isSharing) return;
    if (this.set.at(-1) !== index) {
      this.before = [...this.amounts];
      this.set = [...this.set.filter((bar) => bar !== index), index];
    }
    this.amounts[index] = value;
    if (this.isTied) {
      this.isSharing = true;
      const move = { bar: index, to: value, set: this.set.slice(0, -1) };
      this.amounts = shareOut(this.before, move, this.total, this.scale);
      for (const [i, knob] of this.knobs.entries()) {
        const amount = this.amounts[i] ?? 0;
        // The bar that has the keys tells its own amount.
        if (i !== index && amount !== knob.value)
          this.say(`${plainText(this.bars[i]?.title ?? '')}: ${this.textOf(amount)}`);
        knob.moveTo(amount);
        this.write(i, amount);
      }
      this.isSharing = false;
    }
    this.satisfy(this.isTied || this.set.length === this.bars.length);
  }

  private write(index: number, value: number): void {
    const row = this.element.querySelectorAll<HTMLElement>('.ratio-row')[index];
    row?.style.setProperty('--share', String(this.scale.fractionOf(value)));
    const amount = row?.querySelector('.ratio-value-amount');
    if (amount) amount.innerHTML = valueText(value, this.settings);
  }

  /** Where its author has named no amount, none is wrong; nor where tied bars, which make up the total, should all be 0. */
  private get isJudged(): boolean {
    return this.bars.some(({ value }) => (this.isTied ? Number(value) : value !== undefined));
  }

  /** The right amounts that can be set: the learner's own where they are right. */
  private get solution(): number[] {
    const { amounts, wanted, total, scale } = this;
    if (!this.isJudged) return amounts;
    if (!this.isTied) return wanted.map((amount) => scale.snap(amount));
    // Tied bars may have to share what their steps leave over.
    return areNearest(amounts, wanted, total, scale) ? amounts : nearestAmounts(wanted, total, scale, amounts);
  }

  protected isRight(): boolean {
    const { amounts, solution } = this;
    return amounts.every((amount, i) => amount === solution[i]);
  }

  /** Each bar moves to where it should have been. */
  protected override showOutcome(): void {
    if (!this.isJudged) return;
    const { amounts, solution } = this;
    for (const [i, row] of [...this.element.querySelectorAll<HTMLElement>('.ratio-row')].entries()) {
      const right = solution[i] ?? 0;
      markOutcome(row, amounts[i] === right, row.querySelector<HTMLElement>('.ratio-title') ?? row);
      this.write(i, right);
      const slider = row.querySelector<HTMLElement>('[role="slider"]');
      if (slider) tellValue(slider, this.textOf(amounts[i] ?? 0), this.textOf(right));
    }
  }

  protected answerDetails(): AnswerDetail[] {
    const { amounts, solution } = this;
    return this.bars.map(({ title: content }, i) => ({
      question: { type: 'text', category: this.data.title, content },
      answer: { id: undefined, content: amounts[i], correct: amounts[i] === solution[i] },
    }));
  }
}
