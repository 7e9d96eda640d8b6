import { type Choice, ChoiceView, toChoice } from '@pellum/slide/ChoiceView';
import { shuffled } from '@pellum/slide/QuestionView';
import { multipleChoiceGameTemplate } from './template';
import './style.css';

/** "All of the above" makes sense only below the others. */
const pointsUp = ({ content }: Choice) => /the above/i.test(content ?? '');

export class MultipleChoiceGameView extends ChoiceView<'multiple-choice-game', { isLong: boolean }> {
  protected readonly template = multipleChoiceGameTemplate;
  private readonly choices = this.arrange((this.data.answers ?? []).filter(Boolean).map(toChoice));
  protected readonly questions = [
    { question: { type: this.data.titleType ?? 'text', content: this.data.title }, choices: this.choices },
  ];

  protected override get selectable(): number {
    return this.data.selectable || 1;
  }

  protected override extras() {
    return { answers: this.choices, isLong: this.choices.some(({ content = '' }) => content.length > 20) };
  }

  private arrange(choices: Choice[]): Choice[] {
    const ordered = this.data.randomize === false ? choices : shuffled(choices);
    return [...ordered.filter((choice) => !pointsUp(choice)), ...ordered.filter(pointsUp)];
  }
}
