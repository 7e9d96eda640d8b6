import type { Slide } from '@slides/lesson';
import type { PlayerEvents } from '@slides/messages';
import { __store } from '@/core/store/createAppStore';
import { appTracker, trackingPlan } from '@/core/tracking/tracking';
import { type Origin, QuizAttempt } from '../quizzes/QuizAttempt';
import { rapidRefreshActions } from './actions';
import { isPerfectGame } from './points';

export class RapidRefreshAttempt extends QuizAttempt {
  constructor(
    courseId: string,
    readonly session: number,
    slides: Slide[],
  ) {
    super(courseId, 'Rapid Refresh', slides);
  }

  protected override findOrigin(): Origin {
    return { lesson_id: this.id, course_id: this.id };
  }

  /** Statements that were all judged right are a right answer. The game itself tells only its points. */
  override recordInteraction(interaction: PlayerEvents['interaction']): void {
    const isPerfect = 'id' in interaction && isPerfectGame(interaction);
    super.recordInteraction(isPerfect ? { ...interaction, correct: true } : interaction);
  }

  /** Nobody gets past a question without an answer: whoever has given the last one has done the session. */
  get isComplete(): boolean {
    const last = this._slides.findLast(({ type }) => type !== 'exit');
    return last !== undefined && this.isDone(last);
  }

  override finishAttempt(): boolean {
    if (!super.finishAttempt()) return false;
    if (this.isComplete) this.complete();
    return true;
  }

  private complete(): void {
    const session = { lessonsCompleted: 0, id: this.attemptId, value: String(this.session) };
    const local = { courseId: this.id };
    appTracker.trackEvent({ type: 'event', name: 'rapid-refresh-session-completed', ...session, local });
    trackingPlan.rapidRefreshSessionCompleted(session);
    __store.dispatch(rapidRefreshActions.completeRapidRefresh(this.id, this.interactions));
  }
}
