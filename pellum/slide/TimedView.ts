import { timeLimit } from '@slides/lesson';
import type { SlideTypeId } from '@slides/records';
import { i18n } from '../phrases/PlayerI18n';
import { isArriving, whenArrived } from './arrivals';
import { Clock } from './Clock';
import { SlideView } from './SlideView';

const phases = ['game-intro', 'game-count-down', 'game-playing', 'game-outro'] as const;

export type Phase = (typeof phases)[number];

const countDownSteps = 3;
const countDownStep = 700;

/** In seconds: the time left is told at its beginning, and then when there is so much. */
const toldTimes = [60, 30, 10];

/** 0:14 */
const inMinutes = (time: number) => {
  const seconds = Math.ceil(time / 1000);
  return `${Math.floor(seconds / 60)}:${String(seconds % 60).padStart(2, '0')}`;
};

/** A slide that is played in phases, against the clock where there is a time limit. */
export abstract class TimedView<Id extends SlideTypeId, Extras = unknown> extends SlideView<Id, Extras> {
  /** In milliseconds. */
  protected readonly limit = timeLimit(this.data.game);
  /**
   * `start` begins a round, `addTime` makes it longer. It stands still while the learner is elsewhere, and while something
   * that they may need is on its way.
   */
  protected readonly clock = new Clock(
    this.gone,
    (timeLeft) => this.showTime(timeLeft),
    () => this.phase === 'game-playing' && isArriving(this.element),
  );
  private phase?: Phase;
  /** The time left that was told last, in seconds. */
  private toldTime?: number;

  private get isPaused(): boolean {
    return this.isResting && Boolean(this.limit) && (this.phase === 'game-count-down' || this.phase === 'game-playing');
  }

  override get takesInput(): boolean {
    return super.takesInput && this.phase !== 'game-count-down' && !this.isPaused;
  }

  protected enter(phase: Phase): void {
    this.phase = phase;
    for (const name of phases) this.element.classList.toggle(name, name === phase);
    this.showPause();
  }

  override rest(isResting: boolean): void {
    super.rest(isResting);
    this.clock.pause(isResting);
    this.showPause();
  }

  private showPause(): void {
    this.element.classList.toggle('game-paused', this.isPaused);
    this.endDrags();
  }

  /** Time to read, before it counts. None of it runs for pictures and films that are still on their way. */
  protected countDown(onEnd: () => void): void {
    this.enter('game-count-down');
    this.toldTime = undefined;
    this.element.classList.add('game-awaited');
    const count = () => {
      this.element.classList.remove('game-awaited');
      this.clock.start(countDownSteps * countDownStep, () => {
        this.find('.game-stepper')?.replaceChildren();
        onEnd();
      });
    };
    whenArrived(this.element, count, this.gone);
  }

  protected showTime(timeLeft: number): void {
    if (this.phase === 'game-count-down') {
      this.showStep(Math.ceil(timeLeft / countDownStep));
      return;
    }
    const bar = this.find('.game-progress-bar');
    if (bar) bar.style.scale = `${Math.min(1, timeLeft / (this.limit ?? timeLeft))} 1`;
    this.find('.game-timer')?.replaceChildren(inMinutes(timeLeft));
    if (this.phase === 'game-playing') this.tellTime(Math.ceil(timeLeft / 1000));
  }

  private tellTime(seconds: number): void {
    const isTold = this.toldTime === undefined || toldTimes.includes(seconds);
    if (!isTold || seconds === this.toldTime) return;
    this.toldTime = seconds;
    this.say(i18n('heard.time-left', { smart_count: seconds }));
  }

  private showStep(step: number): void {
    const stepper = this.find('.game-stepper');
    if (!stepper || !step || stepper.textContent === String(step)) return;
    stepper.textContent = String(step);
    stepper.animate({ opacity: [0, 1, 1, 1, 0] }, { duration: countDownStep, fill: 'forwards' });
  }
}
