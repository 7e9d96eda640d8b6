import type { Markup } from '@slides/markup/markup';
import type { Question } from '@slides/questions';
import type { SlideTypeId } from '@slides/records';
import { type AnswerDetail, QuestionView } from './QuestionView';

export interface Choice {
  id: string;
  content?: Markup;
  correct: boolean;
}

export interface ChoiceQuestion {
  question: Question['question'];
  choices: Choice[];
}

/** Lessons may or may not have given an answer its id, and said whether it is right. */
export const toChoice = (answer: { id?: string; content?: Markup; correct?: unknown }, index: number): Choice => ({
  id: answer.id || `answer-${index}`,
  content: answer.content,
  correct: Boolean(answer.correct),
});

/** A question with answers to choose from. A tap on a "selectable" element chooses, another one takes it back. */
export abstract class ChoiceView<Id extends SlideTypeId, Extras = unknown> extends QuestionView<Id, Extras> {
  protected abstract readonly questions: ChoiceQuestion[];
  private readonly chosen = new Set<Choice>();

  /** How many answers of each question can be chosen. */
  protected get selectable(): number {
    return 1;
  }

  override render(): void {
    super.render();
    this.showChosen();
    this.onTap('.selectable', (element) => this.toggle(element));
  }

  protected choiceOf({ dataset }: HTMLElement): Choice | undefined {
    const id = dataset.answerId ?? dataset.id;
    return this.questions.flatMap(({ choices }) => choices).find((choice) => choice.id === id);
  }

  protected toggle(element: HTMLElement): void {
    const choice = this.choiceOf(element);
    if (!choice) return;
    if (this.chosen.has(choice)) this.unchoose(choice);
    else this.choose(choice);
  }

  protected choose(choice: Choice): void {
    const { choices } = this.questions.find((question) => question.choices.includes(choice)) as ChoiceQuestion;
    const others = this.chosenOf(choices);
    // Where only one can be chosen the new one takes the place of the old.
    if (this.selectable === 1) for (const other of others) this.chosen.delete(other);
    else if (others.length >= this.selectable) return;
    this.chosen.add(choice);
    this.update();
  }

  private unchoose(choice: Choice): void {
    this.chosen.delete(choice);
    this.update();
  }

  private update(): void {
    if (this.isAnswered) return;
    this.showChosen();
    this.satisfy(this.questions.every(({ choices }) => this.chosenOf(choices).length > 0));
  }

  private showChosen(): void {
    for (const element of this.element.querySelectorAll<HTMLElement>('.selectable')) {
      const choice = this.choiceOf(element);
      const isChosen = Boolean(choice && this.chosen.has(choice));
      element.classList.toggle('active', isChosen);
      (element.querySelector('button') ?? element).setAttribute('aria-pressed', String(isChosen));
    }
  }

  private chosenOf = (choices: Choice[]) => choices.filter((choice) => this.chosen.has(choice));

  /** All right answers have to be chosen, or as many of them as can be, and no wrong one. */
  protected isRight(): boolean {
    return this.questions.every(({ choices }) => {
      const chosen = this.chosenOf(choices);
      const wanted = Math.min(this.selectable, choices.filter(({ correct }) => correct).length);
      return chosen.length === wanted && chosen.every(({ correct }) => correct);
    });
  }

  protected answerDetails(): AnswerDetail[] {
    return this.questions.flatMap(({ question, choices }) => {
      const chosen = this.chosenOf(choices);
      const nothing = { id: undefined, content: '', correct: false };
      return (chosen.length ? chosen : [nothing]).map(({ id, content, correct }) => ({
        question,
        answer: { id, content, correct },
      }));
    });
  }
}
