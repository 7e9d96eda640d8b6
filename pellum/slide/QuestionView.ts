import type { Markup } from '@slides/markup/markup';
import type { AnswerDetail, Question } from '@slides/questions';
import type { SlideTypeId } from '@slides/records';
import { i18n } from '../phrases/PlayerI18n';
import type { SlideResult, SlideState } from './SlideView';
import { TimedView } from './TimedView';
import { solutionText, verdictText } from './verdict';

/** The answers that were chosen get a moment of their own before the right one is shown. */
const outcomeDelay = 800;
/** What was wrong is marked before the right answer takes its place. */
const solutionDelay = 1800;
/** How long the outcome stays on screen where no feedback follows: long enough to see it, too short to wait. */
const outcomeTime = { right: 1800, wrong: 3600 };

/**
 * A slide that asks something. It opens when the learner can answer, counts the time where there is a limit, and ends
 * with the done button or with the time. A type says what the learner has chosen, and whether it is right.
 */
export abstract class QuestionView<Id extends SlideTypeId, Extras = unknown> extends TimedView<Id, Extras> {
  private isAsked = false;
  protected isAnswered = false;
  private endsByItself = false;
  private hasFeedback = false;
  private questionsOfSlide?: Question<Markup>[];

  override get takesInput(): boolean {
    return super.takesInput && !this.isAnswered;
  }

  /** The slide's questions: as the lesson lists them, or else read out of the slide's data. */
  protected get askedQuestions(): Question<Markup>[] {
    const { questions } = this.options.metadata;
    this.questionsOfSlide ??= questions?.length ? questions : this.extractQuestions();
    return this.questionsOfSlide;
  }

  /** Lessons that were never normalised don't list their questions. */
  protected extractQuestions(): Question<Markup>[] {
    return [];
  }

  protected override get metadata() {
    return { ...super.metadata, questions: this.askedQuestions };
  }

  /** What most slides ask. */
  protected get titleQuestion(): AnswerDetail['question'] {
    return { type: this.data.titleType ?? 'text', content: this.data.title };
  }

  /** One entry for each question at least, also where the learner chose nothing. */
  protected abstract answerDetails(): AnswerDetail[];
  protected abstract isRight(): boolean;

  override render(): void {
    super.render();
    this.find('.content-scroll')?.classList.add('content-fit');
  }

  override show(): void {
    this.enter(this.limit ? 'game-count-down' : 'game-playing');
    this.element.classList.toggle('game-slide', Boolean(this.limit));
    super.show();
  }

  override setState(state: SlideState): void {
    super.setState(state);
    if (state !== 'prompt' || this.isAsked) return;
    this.isAsked = true;
    this.ask();
    if (this.limit) this.countDown(() => this.play());
  }

  /** The question is there to be read. Where time is limited, the answers can't be given yet. */
  protected ask(): void {}

  private play(): void {
    this.enter('game-playing');
    this.clock.start(this.limit ?? 0, () => this.answer(true));
  }

  protected override done(): void {
    this.answer();
  }

  /** Nothing is left to do: the question ends by itself, and leaves a moment to see that. */
  protected end(): void {
    this.endsByItself = true;
    this.answer();
  }

  /** Ends the question: by the done button, by the time, or by itself. */
  protected answer(isTooSlow = false): void {
    if (this.isAnswered) return;
    this.isAnswered = true;
    this.clock.stop();
    this.find('dialog')?.remove();
    // What its author has left out costs nobody a star.
    const isRight = this.isEmpty || this.isRight();
    // Where only right answers are taken, what is right by now was so in time.
    const isLate = isTooSlow && !(this.data.reject && isRight);
    const isCorrect = !isLate && isRight;
    const result: SlideResult = { isCorrect, isTooSlow: isLate, answerDetails: this.answerDetails() };
    // A lesson without feedback tests what learners know, and keeps the right answers to itself.
    const showsOutcome = this.options.lessonConfiguration.hasAnswerFeedback;
    this.enter('game-outro');
    if (showsOutcome) {
      this.element.classList.add(isRight ? 'is-right' : 'is-wrong');
      this.setState('complete');
      this.timer().set(outcomeDelay, () => {
        this.showOutcome();
        // Its marks take room.
        this.showMore();
      });
      if (!isRight) this.timer().set(solutionDelay, () => this.showSolution());
    }
    this.finish(result);
    this.hasFeedback = this.getsFeedback(result);
    if (this.hasFeedback) return;
    if (showsOutcome) this.say(verdictText(isCorrect));
    if (isLate) this.sayTooSlow();
    const isSeen = showsOutcome || isLate || this.endsByItself;
    const time = showsOutcome && !isRight ? outcomeTime.wrong : outcomeTime.right;
    this.timer().set(isSeen ? time : 0, () => this.leadOn());
  }

  /** The right answers are marked by now, but may be out of sight. */
  protected showOutcome(): void {}

  /** Puts the right answer in the place of a wrong one, where it can't be marked beside it. */
  protected showSolution(): void {}

  /** Where no feedback waits for the learner, the slide leads on before they can look for the right answer by ear. */
  protected saySolution(words: string): void {
    if (!this.hasFeedback) this.say(`${words}: ${solutionText()}`);
  }

  private sayTooSlow(): void {
    this.element.classList.add('too-slow');
    this.find('.slide-footer-prompt')?.replaceChildren(i18n('slide-answer.too-slow'));
  }
}

interface ChoiceState {
  isChosen: boolean;
  isRight?: boolean;
  /** No other answer is right. */
  isSolution?: boolean;
  /** No further answer can be chosen. */
  isFull?: boolean;
  /** The part that carries the look of an answer, when it isn't the button. */
  box?: HTMLElement;
}

/** Gives a box the look of an answer. Right and wrong show once the question is over. */
function markAnswer(box: HTMLElement, { isChosen, isRight, isSolution }: ChoiceState): void {
  box.classList.add('answer');
  box.classList.toggle('answer-chosen', isChosen);
  box.classList.toggle('answer-right', isRight === true);
  box.classList.toggle('answer-wrong', isRight === false);
  box.classList.toggle('answer-solution', isSolution === true);
}

/** Shows to eyes and screen readers whether an answer is chosen, and whether it can be. */
export function showChoice(element: HTMLElement, state: ChoiceState): void {
  const { isChosen, isFull = false, box } = state;
  const isClosed = isFull && !isChosen;
  element.classList.toggle('active', isChosen);
  element.classList.toggle('disabled', isClosed);
  const button = element.querySelector('button') ?? element;
  button.setAttribute('aria-pressed', String(isChosen));
  button.setAttribute('aria-disabled', String(isClosed));
  markAnswer(box ?? button, state);
}
