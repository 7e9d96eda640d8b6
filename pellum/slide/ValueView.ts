import type { AnswerDetail } from '@slides/questions';
import type { SlideTypeId } from '@slides/records';
import { exactText, type Scale, valueText } from '@slides/scale';
import { plainText } from '@slides/text';
import { pace } from './motion';
import { QuestionView } from './QuestionView';
import { tellValue } from './verdict';

/** A question that is answered with a number on a scale. The type's own knob calls `setValue`. */
export abstract class ValueView<Id extends SlideTypeId, Extras = unknown> extends QuestionView<Id, Extras> {
  protected abstract readonly scale: Scale;
  /** What stands around the values. */
  protected readonly writing: Parameters<typeof valueText>[1] = {};
  protected value?: number;

  protected get correctValue(): number {
    return Number(this.data.answer?.value);
  }

  /** For screen readers. */
  protected textOf = (value?: number) => (value === undefined ? '' : plainText(valueText(value, this.writing)));

  protected setValue(value: number): void {
    this.value = value;
    this.satisfy();
  }

  /** Where its author has named no right value, none is wrong. */
  protected get isJudged(): boolean {
    return Number.isFinite(this.correctValue);
  }

  /** The learner can't get nearer than to the next value of the scale. */
  protected isRight(): boolean {
    return !this.isJudged || this.value === this.scale.snap(this.correctValue);
  }

  /** The feedback may have pushed it out of sight. */
  protected override showOutcome(): void {
    const slider = this.isJudged && this.find('[role="slider"]');
    if (slider) slider.scrollIntoView({ behavior: pace(), block: 'nearest' });
    const own = this.textOf(this.value);
    const right = this.isRight() ? own : plainText(exactText(this.scale.snap(this.correctValue), this.writing));
    if (slider) tellValue(slider, own, right);
    if (!this.isRight()) this.saySolution(right);
  }

  protected answerDetails(): AnswerDetail[] {
    const { titleQuestion, value = '' } = this;
    return [{ question: titleQuestion, answer: { id: undefined, content: value, correct: this.isRight() } }];
  }
}
