import type { Slide } from '@slides/lesson';
import {
  type LessonUserState,
  type PlayerInteraction,
  type SlideViewReport,
  type SurveyAnswer,
  slidedeckEventPrefix,
} from '@slides/messages';
import { SoundPlayer } from '@/core/device/soundPlayer';
import { AppEventBus } from '@/core/eventBus';
import { LearnerFeatureFlag } from '@/core/featureFlags/flags';
import { getFeatureFlag } from '@/core/featureFlags/selectors';
import { Monitoring } from '@/core/monitoring/monitoring';

export type StoredInteraction = Partial<PlayerInteraction> & { id: string; weightedScore?: number };

export type ReportedInteraction = PlayerInteraction | SurveyAnswer | LessonUserState;

/** One run of a learner through slides: what they saw, what they answered and how well. */
export class Attempt {
  private _startedAt?: number;
  private _endedAt?: number;
  private _score?: number;
  protected _successful?: boolean;
  protected readonly _interactions: Map<string, StoredInteraction>;
  protected readonly _views: SlideViewReport[] = [];
  private stops: (() => void)[] = [];

  constructor(
    protected readonly _slides: Slide[],
    readonly attemptId: string = crypto.randomUUID(),
    interactions: StoredInteraction[] = [],
  ) {
    this._interactions = new Map(interactions.map((interaction) => [interaction.id, interaction]));
  }

  calculateScore(): number {
    return 0;
  }

  recordView(view: SlideViewReport): void {
    this._views.push(view);
  }

  recordInteraction(interaction: ReportedInteraction): void {
    const { id, playedSound, correct } = interaction as PlayerInteraction;
    this._interactions.set(id, interaction as PlayerInteraction);
    if (!playedSound && typeof correct === 'boolean') {
      SoundPlayer.play(correct ? 'correct.mp3' : 'incorrect.mp3').catch(() => undefined);
    }
  }

  /** The card with the way out doesn't count as one. */
  hasSeenLastSlide(): boolean {
    const last = this._slides.findLast(({ type }) => type !== 'exit');
    return last !== undefined && this._views.some(({ id }) => id === last.id);
  }

  startAttempt(): void {
    if (this._startedAt) {
      Monitoring.captureEvent('Attempted to start attempt multiple times', 'error', { started: this._startedAt });
      return;
    }
    this._startedAt = Date.now();
  }

  startRecording(id: string): void {
    const prefix = slidedeckEventPrefix(id);
    this.stops = [
      AppEventBus.on(`${prefix}:interaction`, (interaction) =>
        this.recordInteraction(interaction as PlayerInteraction),
      ),
      AppEventBus.on(`${prefix}:view`, (view) => this.recordView(view as SlideViewReport)),
    ];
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

  /** Who leaves in the middle goes on there next time, where the organisation wants that. */
  stopRecording(_id: string): void {
    const canResume = getFeatureFlag(LearnerFeatureFlag.resumeLesson)?.enabled;
    if (this.isAttemptStarted && !this.isAttemptFinished && !canResume) this.finishAttempt();
    for (const stop of this.stops) stop();
    this.stops = [];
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
  get interactions(): StoredInteraction[] {
    return [...this._interactions.values()];
  }
}
