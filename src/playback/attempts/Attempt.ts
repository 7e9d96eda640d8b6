import type { Slide } from '@slides/lesson';
import type { PlayerEvents, SlideViewReport } from '@slides/messages';
import { SoundPlayer } from '@/core/device/soundPlayer';
import { LearnerFeatureFlag } from '@/core/featureFlags/flags';
import { getFeatureFlag } from '@/core/featureFlags/selectors';
import { Monitoring } from '@/core/monitoring/monitoring';
import type { AttemptSlide } from '@/courseware/lessons/state';
import { listenToPlayer } from '../player/playerEvents';

/** One run of a learner through slides: what they saw, what they answered and how well. */
export class Attempt {
  private _startedAt?: number;
  private _endedAt?: number;
  protected _score?: number;
  protected _successful?: boolean;
  protected readonly _interactions: Map<string, AttemptSlide>;
  protected readonly _views: SlideViewReport[] = [];
  protected readonly recorded = new AbortController();

  constructor(
    protected readonly _slides: Slide[],
    readonly attemptId: string = crypto.randomUUID(),
    interactions: AttemptSlide[] = [],
  ) {
    this._interactions = new Map(interactions.map((interaction) => [interaction.id, interaction]));
  }

  calculateScore(): number {
    return 0;
  }

  recordView(view: SlideViewReport): void {
    this._views.push(view);
  }

  recordInteraction(interaction: PlayerEvents['interaction']): void {
    // Survey answers and the states of slides have no id: they don't count for the result.
    if (!('id' in interaction)) return;
    const { id, playedSound, correct } = interaction;
    this._interactions.set(id, interaction);
    if (!playedSound && typeof correct === 'boolean') {
      SoundPlayer.play(correct ? 'correct.mp3' : 'incorrect.mp3').catch(() => undefined);
    }
  }

  /** The closing card doesn't count as the last slide. */
  hasSeenLastSlide(): boolean {
    const last = this._slides.findLast(({ type }) => type !== 'exit');
    return last !== undefined && this._views.some(({ id }) => id === last.id);
  }

  /** A question pool tells after each of its questions how it stands. */
  protected isDone({ id }: Slide): boolean {
    const result = this._interactions.get(id);
    return result !== undefined && result.isCompleted !== false;
  }

  startAttempt(): void {
    if (this._startedAt) {
      Monitoring.captureEvent('Attempted to start attempt multiple times', 'error', { started: this._startedAt });
      return;
    }
    this._startedAt = Date.now();
  }

  startRecording(id: string): void {
    const listeners = {
      interaction: (interaction: PlayerEvents['interaction']) => this.recordInteraction(interaction),
      view: (view: SlideViewReport) => this.recordView(view),
    };
    listenToPlayer(id, listeners, this.recorded.signal);
  }

  /** Says whether this was the end: only the first counts. */
  finishAttempt(): boolean {
    if (this._endedAt) {
      const details = { ended: this._endedAt, hasSeenLastSlide: this.hasSeenLastSlide() };
      Monitoring.captureEvent('Attempted to finish attempt multiple times', 'error', details);
      return false;
    }
    this._endedAt = Date.now();
    this._score = this.calculateScore();
    return true;
  }

  /** A run that is left in the middle goes on there next time, where the organisation wants that. */
  stopRecording(_id: string): void {
    const canResume = getFeatureFlag(LearnerFeatureFlag.resumeLesson)?.enabled;
    if (this.isAttemptStarted && !this.isAttemptFinished && !canResume) this.finishAttempt();
    this.recorded.abort();
  }

  get startedAt(): number | undefined {
    return this._startedAt;
  }
  get isAttemptStarted(): boolean {
    return this._startedAt !== undefined;
  }
  get endedAt(): number | undefined {
    return this._endedAt;
  }
  get isAttemptFinished(): boolean {
    return this._endedAt !== undefined;
  }
  get score(): number {
    return this._score ?? 0;
  }
  get successful(): boolean {
    return this._successful ?? false;
  }
  get interactions(): AttemptSlide[] {
    return [...this._interactions.values()];
  }
}
