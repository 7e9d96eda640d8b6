/*
 * Arranges the answers once and gives that same list to the question and to the template, so what
 * is judged matches what is shown.
 */
import { type Choice, ChoiceView, choicesOf } from '@pellum/slide/ChoiceView';
import { enlargePictures } from '@pellum/slide/enlargePictures';
import { shuffled } from '../shuffled';
import { isLong } from '../text';
import { multipleChoiceGameTemplate } from './template';
import './style.css';

/** "All of the above" makes sense only below the others. */
const pointsUp = ({ content }: Choice) => /the above/i.test(content ?? '');

export class MultipleChoiceGameView extends ChoiceView<'multiple-choice-game', { isLong: boolean }> {
  protected readonly template = multipleChoiceGameTemplate;
  /**
   * Must stand above `questions`: fields are set from top to bottom, and that one reads this.
   */
  private readonly choices = this.arrange(choicesOf(this.data.answers));
  protected readonly questions = [{ question: this.titleQuestion, choices: this.choices }];

  protected override extras() {
    return { answers: this.choices, isLong: isLong(this.choices.map(({ content }) => content)) };
  }

  override render(): void {
    super.render();
    enlargePictures(this.element);
  }

  private arrange(choices: Choice[]): Choice[] {
    const ordered = this.data.randomize === false ? choices : shuffled(choices);
    // Both filters keep the order: B, "All of the above", A becomes B, A, "All of the above".
    return [...ordered.filter((choice) => !pointsUp(choice)), ...ordered.filter(pointsUp)];
  }
}
