import type { LessonConfiguration, Slide } from '@slides/lesson';
import { __store } from '@/core/store/createAppStore';
import { QuizPlayer } from '../quizzes/QuizPlayer';
import { brainBoostActions } from './actions';
import { BrainBoostAttempt } from './BrainBoostAttempt';

export class BrainBoostPlayer extends QuizPlayer {
  readonly attempt: BrainBoostAttempt;

  constructor(
    sessionId: string,
    slides: Slide[],
    configuration: LessonConfiguration,
    pellumVersion?: string,
    iframeParent?: Element,
  ) {
    super(sessionId, configuration, pellumVersion, iframeParent);
    this.attempt = new BrainBoostAttempt(sessionId, slides);
  }

  protected override async end(isSessionOver: boolean): Promise<void> {
    // It belongs to the slide, which is gone.
    __store.dispatch(brainBoostActions.hideToast());
    await super.end(isSessionOver);
  }

  /** There is nothing to celebrate without a right answer: the screen before says what is next. */
  protected override showResults(): void {
    const { score } = this.attempt;
    const totalSlides = this.attempt.getInteractedSlides().length;
    if (score > 0) __store.dispatch(brainBoostActions.scoreQuizPlay({ score, totalSlides }));
    else __store.dispatch(brainBoostActions.fetchBrainBoostSession());
  }
}
