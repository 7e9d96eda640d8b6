import { timeLimit } from '@slides/lesson';
import type { Question, QuestionAnswer } from '@slides/questions';
import type { SlideTypeId } from '@slides/records';
import { SlideView } from './SlideView';

/** What the learner answered to one question, as the host's summaries read it. */
export interface AnswerDetail {
  question: Question['question'];
  answer: Pick<QuestionAnswer, 'id' | 'content' | 'correct'>;
}

type Phase = 'game-count-down' | 'game-playing' | 'game-outro';

const countDown = [3, 2, 1];
const countDownStep = 700;
/** How long the outcome stays on screen where no feedback follows: long enough to see it, too short to wait. */
const outcomeTime = 1200;

/**
 * A slide that asks something. It opens when the learner can answer, counts the time where there is a limit, and ends
 * with the done button or with the time. A type says what the learner has chosen, and whether it is right.
 */
export abstract class QuestionView<Id extends SlideTypeId, Extras = unknown> extends SlideView<Id, Extras> {
  private readonly limit = timeLimit(this.data.game);
  private readonly clock = this.timer();
  private isOpen = false;
  protected isAnswered = false;

  /** One entry for each question at least, also where the learner chose nothing. */
  protected abstract answerDetails(): AnswerDetail[];
  protected abstract isRight(): boolean;

  override show(): void {
    this.enter(this.limit ? 'game-count-down' : 'game-playing');
    this.element.classList.toggle('game-slide', Boolean(this.limit));
    super.show();
  }

  override setState(state: Parameters<SlideView['setState']>[0]): void {
    super.setState(state);
    if (state !== 'prompt' || this.isOpen) return;
    this.isOpen = true;
    if (this.limit) this.count(countDown, this.limit);
    else this.open();
  }

  /** The learner can answer from now on. */
  protected open(): void {}

  private count([step, ...rest]: number[], limit: number): void {
    const stepper = this.find('.game-stepper');
    if (stepper) stepper.textContent = step ? String(step) : '';
    if (step) this.clock.set(countDownStep, () => this.count(rest, limit));
    else this.play(limit);
  }

  private play(limit: number): void {
    this.enter('game-playing');
    this.find('.game-progress-bar')?.animate([{ scale: '1 1' }, { scale: '0 1' }], {
      duration: limit,
      fill: 'forwards',
    });
    this.clock.set(limit, () => this.answer(true));
    this.open();
  }

  private enter(phase: Phase): void {
    this.element.classList.remove('game-count-down', 'game-playing', 'game-outro');
    this.element.classList.add(phase);
  }

  protected override done(): void {
    this.answer(false);
  }

  private answer(isTooSlow: boolean): void {
    if (this.isAnswered) return;
    this.isAnswered = true;
    this.clock.cancel();
    for (const animation of this.find('.game-progress-bar')?.getAnimations() ?? []) animation.pause();
    const result = { isCorrect: !isTooSlow && this.isRight(), isTooSlow, answerDetails: this.answerDetails() };
    this.enter('game-outro');
    this.setState('complete');
    this.finish(result);
    if (!this.getsFeedback(result)) this.clock.set(outcomeTime, () => this.next());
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
