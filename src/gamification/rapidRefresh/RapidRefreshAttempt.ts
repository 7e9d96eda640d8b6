import type { Slide } from '@slides/lesson';
import { __store } from '@/core/store/createAppStore';
import { appTracker, trackingPlan } from '@/core/tracking/tracking';
import { type Origin, QuizAttempt } from '../quizzes/QuizAttempt';
import { rapidRefreshActions } from './actions';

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

  /** Only who has come to the end has done the session. */
  complete(): void {
    const session = { lessonsCompleted: 0, id: this.attemptId, value: String(this.session) };
    const local = { courseId: this.id };
    appTracker.trackEvent({ type: 'event', name: 'rapid-refresh-session-completed', ...session, local });
    trackingPlan.rapidRefreshSessionCompleted(session);
    __store.dispatch(rapidRefreshActions.completeRapidRefresh(this.id, this.interactions));
  }
}
