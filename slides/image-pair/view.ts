import { type AnswerOption, type ChoiceQuestion, ChoiceView, choicesOf } from '@pellum/slide/ChoiceView';
import type { Markup } from '../markup/markup';
import { shuffled } from '../shuffled';
import { imagePairQuestions } from './questions';
import { imagePairTemplate } from './template';
import './style.css';

/** Two pictures at a time. Where several can be right, none or both may be. */
export class ImagePairView extends ChoiceView<'image-pair', object> {
  protected readonly template = imagePairTemplate;
  protected override readonly choiceSelector = '.image-container';
  protected readonly questions = this.askedQuestions.map(
    ({ question, answers }): ChoiceQuestion => ({ question, choices: shuffled(choicesOf(answers as AnswerOption[])) }),
  );

  protected override get selectable(): number {
    return this.data.multi ? 2 : 1;
  }

  protected override extractQuestions() {
    return imagePairQuestions<Markup>(this.data);
  }

  protected override extras() {
    const questions = this.questions.map(({ question, choices }) => ({
      question,
      answers: choices.map((choice) => ({ type: 'image', ...choice })),
    }));
    return { metadata: { ...this.options.metadata, questions } };
  }

  override render(): void {
    super.render();
    this.element.classList.toggle('keeps-prompt', Boolean(this.data.multi));
  }

  /** Where there can be several, there can be none. */
  protected override isJudged(pair: ChoiceQuestion): boolean {
    return Boolean(this.data.multi) || super.isJudged(pair);
  }

  protected override hasOneRight(pair: ChoiceQuestion): boolean {
    return !this.data.multi && super.hasOneRight(pair);
  }

  /** Any choice is an answer where there can be several, also none: a pair may have no right picture. */
  protected override satisfy(isSatisfied = true): void {
    super.satisfy(isSatisfied || Boolean(this.data.multi));
  }
}
