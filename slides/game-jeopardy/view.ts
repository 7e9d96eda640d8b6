/*
 * Runs a quiz board on which each question can be opened once. `begin` deals the menu and strikes
 * out questions that have nothing to ask. From then on a tap on a question goes to `ask`, which
 * shows one statement with two answers, and a tap on an answer goes to `answer`, which either
 * returns to the board or ends the game. The two share `asked`, so `ask` has to come first. Which
 * questions remain is kept in the markup alone, as a class on their buttons.
 */
import { i18n } from '@pellum/phrases/PlayerI18n';
import { GameView } from '@pellum/slide/GameView';
import { wordsOf } from '@pellum/slide/words';
import { type Markup, markup } from '../markup/markup';
import type { Question } from '../questions';
import { shuffled } from '../shuffled';
import { listOf } from '../utilities';
import { statementQuestion } from './questions';
import { gameJeopardyTemplate, jeopardyMenuTemplate, jeopardyQuestionTemplate, pointsOfRow } from './template';
import './style.css';

const answered = 'question-answered';
/**
 * Matches the questions that can still be opened. Taps, focus and the test for the end of the game
 * all rely on it.
 */
const openQuestion = `.btn-question:not(.${answered})`;

/** A board of questions. Those further down bring more, and the first wrong answer ends the game. */
export class GameJeopardyView extends GameView<'game-jeopardy'> {
  protected readonly template = gameJeopardyTemplate;
  private readonly categories = listOf(this.data.categories).map(({ title, questions }) => ({
    title,
    questions: listOf(questions),
  }));

  private asked: Question<Markup> = {};

  override render(): void {
    super.render();
    // Together, since the answers come where the question was tapped.
    this.onSingleTap(`${openQuestion}, .btn-check`, (button) =>
      button.matches('.btn-check') ? this.answer(button) : this.ask(button),
    );
  }

  protected begin(): void {
    this.deal('.game-menu', jeopardyMenuTemplate({ categories: this.categories }));
    // What authors have left empty can't be asked, and nothing waits for it.
    for (const button of this.element.querySelectorAll<HTMLElement>('.btn-question')) {
      if (!this.statementsOf(button).length) this.strike(button);
    }
    // Comes after the striking, so that the focus goes to a question that can be opened.
    this.close();
    if (!this.find(openQuestion)) this.end();
  }

  /**
   * The button carries its column and row as numbers. A place that doesn't exist gives an empty
   * list, as does one whose statements have no text.
   */
  private statementsOf({ dataset }: HTMLElement) {
    const { questions } = this.categories[Number(dataset.category)] ?? {};
    return listOf(questions?.[Number(dataset.question)]?.mix).filter(({ text }) => text);
  }

  private strike(button: HTMLElement): void {
    button.classList.add(answered);
    button.setAttribute('aria-disabled', 'true');
  }

  private close(): void {
    this.element.classList.remove('show-question');
    this.deal('.game-question', markup``);
    this.focusOn(openQuestion);
  }

  private ask(button: HTMLElement): void {
    const { title } = this.categories[Number(button.dataset.category)] ?? {};
    const stars = pointsOfRow(Number(button.dataset.question));
    const [statement = {}] = shuffled(this.statementsOf(button));
    this.asked = statementQuestion(title, statement);
    const { question = {}, answers: [yes, no] = [] } = this.asked;
    // Leaves before the button is struck and the board is covered, so a question without two
    // answers changes nothing on the screen.
    if (!yes || !no) return;
    this.strike(button);
    this.element.classList.add('show-question');
    const round = { question, answers: { true: yes, false: no }, stars, i18n };
    this.deal('.game-question', jeopardyQuestionTemplate(round));
    this.focusOn('.btn-check');
    this.say(wordsOf(this.find('.game-question h2') as HTMLElement));
  }

  private answer(button: HTMLElement): void {
    const { question, answers } = this.asked;
    const chosen = listOf(answers).find(({ id }) => id === button.dataset.answerId);
    if (chosen) this.note(question, chosen);
    const isRight = 'isCorrect' in button.dataset;
    this.judge(button, isRight, Number(button.dataset.stars));
    // The current question was struck in `ask`, so this finds only the others. A right answer to
    // the last one therefore ends the game too.
    const isOver = !isRight || !this.find(openQuestion);
    this.goOn(isRight, () => (isOver ? this.end() : this.close()));
  }
}
