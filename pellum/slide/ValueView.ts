import type { AnswerDetail } from '@slides/questions';
import type { SlideTypeId } from '@slides/records';
import type { Scale } from '@slides/scale';
import { pace } from './motion';
import { QuestionView } from './QuestionView';

/** A question that is answered with a number on a scale. The type's own knob calls `setValue`. */
export abstract class ValueView<Id extends SlideTypeId, Extras = unknown> extends QuestionView<Id, Extras> {
  protected abstract readonly scale: Scale;
  protected value?: number;

  protected get correctValue(): number {
    return Number(this.data.answer?.value);
  }

  protected setValue(value: number): void {
    this.value = value;
    this.satisfy();
  }

  /** The learner can't get nearer than to the next value of the scale. */
  protected isRight(): boolean {
    return this.value === this.scale.snap(this.correctValue);
  }

  /** The feedback may have pushed it out of sight. */
  protected override showOutcome(): void {
    this.find('[role="slider"]')?.scrollIntoView({ behavior: pace(), block: 'nearest' });
  }

  protected answerDetails(): AnswerDetail[] {
    const { titleQuestion, value = '' } = this;
    return [{ question: titleQuestion, answer: { id: undefined, content: value, correct: this.isRight() } }];
  }
}
