import { timeLimit } from '@slides/lesson';
import type { Question, QuestionAnswer } from '@slides/questions';
import type { SlideTypeId } from '@slides/records';
import { i18n } from '../phrases/PlayerI18n';
import { type SlideState, SlideView } from './SlideView';

/** What the learner answered to one question, as the host's summaries read it. */
export interface AnswerDetail {
  question: Question['question'];
  answer: Pick<QuestionAnswer, 'id' | 'content' | 'correct'>;
}

type Phase = 'game-count-down' | 'game-playing' | 'game-outro';

const countDownStep = 700;
/** The answers that were chosen get a moment of their own before the right one is shown. */
const outcomeDelay = 800;
/** How long the outcome stays on screen where no feedback follows: long enough to see it, too short to wait. */
const outcomeTime = 1800;

/**
 * A slide that asks something. It opens when the learner can answer, counts the time where there is a limit, and ends
 * with the done button or with the time. A type says what the learner has chosen, and whether it is right.
 */
export abstract class QuestionView<Id extends SlideTypeId, Extras = unknown> extends SlideView<Id, Extras> {
  private readonly limit = timeLimit(this.data.game);
  /** The step of the countdown, or the time left. What runs is an animation, so that it can rest. */
  private running?: Animation;
  private isResting = false;
  private isAsked = false;
  protected isAnswered = false;

  /** What most slides ask. */
  protected get titleQuestion(): AnswerDetail['question'] {
    return { type: this.data.titleType ?? 'text', content: this.data.title };
  }

  /** One entry for each question at least, also where the learner chose nothing. */
  protected abstract answerDetails(): AnswerDetail[];
  protected abstract isRight(): boolean;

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
    if (this.limit) this.countDown(3, this.limit);
  }

  /** The question is there to be read. Where time is limited, the answers can't be given yet. */
  protected ask(): void {}

  private countDown(step: number, limit: number): void {
    const stepper = this.find('.game-stepper') as HTMLElement;
    stepper.textContent = step ? String(step) : '';
    if (step) this.run(stepper, { opacity: [0, 1, 1, 1, 0] }, countDownStep, () => this.countDown(step - 1, limit));
    else this.play(limit);
  }

  private play(limit: number): void {
    this.enter('game-playing');
    this.run(this.find('.game-progress-bar') as HTMLElement, { scale: ['1 1', '0 1'] }, limit, () => this.answer(true));
  }

  private run(element: HTMLElement, keyframes: PropertyIndexedKeyframes, duration: number, onEnd: () => void): void {
    this.running = element.animate(keyframes, { duration, fill: 'forwards' });
    this.running.onfinish = onEnd;
    if (this.isResting) this.running.pause();
  }

  override rest(isResting: boolean): void {
    this.isResting = isResting;
    if (!this.limit || this.isAnswered) return;
    this.element.classList.toggle('game-paused', isResting);
    if (isResting) this.running?.pause();
    else this.running?.play();
  }

  private enter(phase: Phase): void {
    this.element.classList.remove('game-count-down', 'game-playing', 'game-outro');
    this.element.classList.add(phase);
  }

  protected override done(): void {
    this.answer(false);
  }

  override destroy(): void {
    super.destroy();
    this.running?.cancel();
  }

  private answer(isTooSlow: boolean): void {
    if (this.isAnswered) return;
    this.isAnswered = true;
    this.running?.pause();
    this.find('dialog')?.remove();
    const result = { isCorrect: !isTooSlow && this.isRight(), isTooSlow, answerDetails: this.answerDetails() };
    // A lesson without feedback tests what learners know, and keeps the right answers to itself.
    const showsOutcome = this.options.lessonConfiguration.hasAnswerFeedback;
    this.enter('game-outro');
    if (showsOutcome) {
      this.setState('complete');
      this.timer().set(outcomeDelay, () => this.showOutcome());
    }
    this.finish(result);
    if (this.getsFeedback(result)) return;
    if (isTooSlow) this.sayTooSlow();
    this.timer().set(showsOutcome || isTooSlow ? outcomeTime : 0, () => this.next());
  }

  /** The right answers are marked by now, but may be out of sight. */
  protected showOutcome(): void {}

  private sayTooSlow(): void {
    this.element.classList.add('too-slow');
    this.find('.slide-footer-prompt')?.replaceChildren(i18n('slide-answer.too-slow'));
  }
}

export function shuffled<Item>(items: readonly Item[]): Item[] {
  const result = [...items];
  for (let i = result.length - 1; i > 0; i--) {
    const j = Math.floor(Math.random() * (i + 1));
    [result[i], result[j]] = [result[j] as Item, result[i] as Item];
  }
  return result;
}
