import type { Markup } from '@slides/markup/markup';
import type { AnswerDetail, Question } from '@slides/questions';
import type { SlideTypeId } from '@slides/records';
import { listOf } from '@slides/utilities';
import { asButton } from './keys';
import { pace } from './motion';
import { QuestionView, showChoice } from './QuestionView';
import { solutionText, tellVerdict, verdictText } from './verdict';
import { nameOf, nameParts } from './words';

export interface Choice {
  id: string;
  content?: Markup;
  /** Absent where nothing is right or wrong. */
  correct?: boolean;
}

export interface ChoiceQuestion {
  question: Question['question'];
  choices: Choice[];
}

/** Lessons may or may not have given an answer its id, and said whether it is right. Without content it is none. */
export type AnswerOption = Partial<Choice>;

export const choicesOf = (answers: AnswerOption[] | undefined): Choice[] =>
  listOf(answers)
    .map(({ id, content, correct }, i) => ({ id: id || `answer-${i}`, content, correct: Boolean(correct) }))
    .filter(({ content }) => content !== undefined);

/** A question with answers to choose from, by a tap unless the type brings gestures of its own. */
export abstract class ChoiceView<Id extends SlideTypeId, Extras = unknown> extends QuestionView<Id, Extras> {
  protected abstract readonly questions: ChoiceQuestion[];
  /** What the template writes for each choice, in the order of the choices. */
  protected readonly choiceSelector: string = '.selectable';
  private readonly chosen = new Set<Choice>();

  /** How many answers of each question can be chosen. */
  protected get selectable(): number {
    return Number(this.data.selectable) || 1;
  }

  override render(): void {
    super.render();
    this.element.classList.toggle('several', this.selectable > 1);
    nameParts(this.choiceElements.map(asButton));
    this.showChosen();
    this.onSingleTap(this.choiceSelector, (element) => this.choose(element));
    this.look();
  }

  /** Questions without answers hold nobody. */
  private look(): void {
    this.satisfy(this.questions.every(({ choices }) => !choices.length || this.chosenOf(choices).length > 0));
  }

  protected get choiceElements(): HTMLElement[] {
    return [...this.element.querySelectorAll<HTMLElement>(this.choiceSelector)];
  }

  private get allChoices(): Choice[] {
    return this.questions.flatMap(({ choices }) => choices);
  }

  protected choiceOf(element: HTMLElement): Choice | undefined {
    return this.allChoices[this.choiceElements.indexOf(element)];
  }

  private questionOf = (choice: Choice | undefined) =>
    this.questions.find(({ choices }) => choices.some((other) => other === choice));

  /** A single choice gives way to the next one; where there can be several, a second tap takes one back. */
  protected choose(element: HTMLElement): void {
    const choice = this.choiceOf(element);
    const question = this.questionOf(choice);
    if (!choice || !question || !this.takesInput) return;
    if (this.data.reject && !choice.correct && this.isJudged(question)) {
      this.refuse(element);
      return;
    }
    if (this.selectable === 1) for (const other of question.choices) this.chosen.delete(other);
    if (!this.chosen.delete(choice) && !this.isFull(question)) this.chosen.add(choice);
    this.showChosen();
    this.look();
  }

  /** Where its author has marked no right answer, none is wrong, and none is refused. */
  protected isJudged({ choices }: ChoiceQuestion): boolean {
    return choices.some(({ correct }) => correct);
  }

  /** Where there is only one, it has a tick also when it was missed. */
  protected hasOneRight({ choices }: ChoiceQuestion): boolean {
    return choices.filter(({ correct }) => correct).length === 1;
  }

  private chosenOf = (choices: Choice[]) => choices.filter((choice) => this.chosen.has(choice));

  private isFull = ({ choices }: ChoiceQuestion) => this.chosenOf(choices).length >= this.selectable;

  /** The part of a choice that carries the look of an answer. */
  protected boxOf(element: HTMLElement): HTMLElement {
    return element.querySelector('button') ?? element;
  }

  private showChosen(): void {
    const elements = this.choiceElements;
    for (const question of this.questions) {
      const isFull = this.selectable > 1 && this.isFull(question);
      for (const choice of question.choices) {
        const element = elements.shift();
        if (!element) continue;
        const isChosen = this.chosen.has(choice);
        const isRight = this.isJudged(question) ? choice.correct : undefined;
        const isSolution = isRight && this.hasOneRight(question);
        showChoice(element, { isChosen, isFull, isRight, isSolution, box: this.boxOf(element) });
      }
    }
  }

  /** All right answers have to be chosen, or as many of them as can be, and no wrong one. */
  private isMastered = (question: ChoiceQuestion): boolean => {
    if (!this.isJudged(question)) return true;
    const { choices } = question;
    const chosen = this.chosenOf(choices);
    const wanted = Math.min(this.selectable, choices.filter(({ correct }) => correct).length);
    return chosen.length === wanted && chosen.every(({ correct }) => correct === true);
  };

  protected isRight(): boolean {
    return this.questions.every(this.isMastered);
  }

  /**
   * Brings the right answer into view that was missed, of the first question where there are several; and with it the
   * learner's own, where there is room for both.
   */
  protected override showOutcome(): void {
    for (const element of this.choiceElements) {
      const choice = this.choiceOf(element);
      const question = this.questionOf(choice);
      if (!choice || !question || !this.isJudged(question)) continue;
      const button = asButton(element);
      if (element.classList.contains('active')) tellVerdict(button, verdictText(choice.correct === true));
      else if (choice.correct) {
        this.saySolution(nameOf(button));
        tellVerdict(button, solutionText());
      }
    }
    const missed = this.questions.find((question) => !this.isMastered(question));
    const { choices = [] } = missed ?? this.questions[0] ?? {};
    const answers = this.choiceElements.filter((element) =>
      choices.some((choice) => choice === this.choiceOf(element)),
    );
    const isOwn = ({ classList }: HTMLElement) => classList.contains('active');
    answers.find(isOwn)?.scrollIntoView({ behavior: 'instant', block: 'nearest', inline: 'nearest' });
    const right = answers.filter((element) => this.choiceOf(element)?.correct);
    const goal = right.find((element) => isOwn(element) === !missed) ?? right[0];
    goal?.scrollIntoView({ behavior: pace(), block: 'nearest', inline: 'center' });
  }

  protected answerDetails(): AnswerDetail[] {
    return this.questions.flatMap((asked) => {
      const { question, choices } = asked;
      const chosen = this.chosenOf(choices);
      // Where there is nothing to choose, that is the right answer.
      const nothing = { id: undefined, content: '', correct: this.isMastered(asked) };
      return (chosen.length ? chosen : [nothing]).map(({ id, content, correct }) => ({
        question,
        answer: { id, content, correct: correct === true || !this.isJudged(asked) },
      }));
    });
  }
}
