/*
 * Turns the slide's columns into questions, shuffles the choices of each and hands them to the
 * template.
 */
import { type AnswerOption, type ChoiceQuestion, ChoiceView, choicesOf } from '@pellum/slide/ChoiceView';
import type { Markup } from '../markup/markup';
import { shuffled } from '../shuffled';
import { isLong } from '../text';
import { matrixQuestions } from './questions';
import { matrixTemplate } from './template';
import './style.css';

export class MatrixView extends ChoiceView<'matrix', { isLong: boolean }> {
  protected readonly template = matrixTemplate;
  /**
   * Shuffled once, when the view is constructed. `extras` reads this stored list, so the drawn
   * order is the order kept here, and it cannot run before the field is set.
   */
  protected readonly questions = this.askedQuestions.map(
    ({ question, questionDetails, answers }): ChoiceQuestion => ({
      question: question ?? questionDetails,
      choices: shuffled(choicesOf(answers as AnswerOption[])),
    }),
  );

  protected override extractQuestions() {
    return matrixQuestions<Markup>(this.data);
  }

  protected override extras() {
    const questions = this.questions.map(({ question, choices }) => ({
      question,
      answers: choices.map((choice) => ({ type: 'text', ...choice })),
    }));
    // The choices of all columns are measured together, so their buttons share one `isLong`.
    const texts = this.questions.flatMap(({ choices }) => choices.map(({ content }) => content));
    return { metadata: { ...this.options.metadata, questions }, isLong: isLong(texts) };
  }
}
