/*
 * Records a Brainboost quiz on top of `QuizAttempt`. An interaction first updates the toast and
 * reports the slide through the store, then goes to the base class; the score is worked out from
 * `interactions`. Finishing adds a tracking entry for the whole play.
 */
import type { Slide } from '@slides/lesson';
import type { PlayerEvents } from '@slides/messages';
import { listOf } from '@slides/utilities';
import { __store } from '@/core/store/createAppStore';
import { interactionTracker } from '@/core/tracking/interactionTracker';
import type { AttemptSlide } from '@/courseware/lessons/state';
import { listenToPlayer } from '@/playback/player/playerEvents';
import { type Answer, type Origin, QuizAttempt } from '../quizzes/QuizAttempt';
import { brainBoostActions } from './actions';

export class BrainBoostAttempt extends QuizAttempt {
  constructor(sessionId: string, slides: Slide[]) {
    super(sessionId, 'Brainboost', slides);
  }

  /** For a slide that doesn't say where it comes from, the player does. */
  protected override findOrigin({ slide_id, lesson_id, course_id }: Answer): Partial<Origin> {
    // Lesson and course fall back separately: a slide that names only its lesson keeps that and
    // takes the course from the answer. An unknown slide id leaves both to the answer.
    const { lessonId, courseId } = this._slides.find(({ id }) => id === slide_id)?.metadata ?? {};
    return { lesson_id: lessonId ?? lesson_id, course_id: courseId ?? course_id };
  }

  /** Games are played for points: they are neither right nor wrong. */
  getInteractedSlides = (): AttemptSlide[] =>
    this.interactions.filter(({ answerDetails, game }) => listOf(answerDetails).length > 0 && !game);

  onNextSlide = ({ slideIndex }: PlayerEvents['next-slide']): void => {
    // The comparison with `undefined` lets the first slide, index 0, hide the toast too.
    if (slideIndex !== undefined) __store.dispatch(brainBoostActions.hideToast());
  };

  override recordInteraction(interaction: PlayerEvents['interaction']): void {
    if ('id' in interaction) {
      const { lesson_id: lessonId, course_id: courseId } = this.findOrigin(interaction);
      // Without both ids there is neither a toast nor a slide report, but the interaction is still
      // recorded below. A missing `correct` counts as not right.
      if (lessonId && courseId) {
        __store.dispatch(brainBoostActions.showToast(interaction.correct === true));
        __store.dispatch(brainBoostActions.brainBoostSlideComplete({ slideId: interaction.id, lessonId, courseId }));
      }
    }
    super.recordInteraction(interaction);
  }

  /** From 0 to 1. */
  override calculateScore(): number {
    const answered = this.getInteractedSlides();
    // Three right out of four give 0.75. With nothing answered the divisor becomes 1, which yields
    // 0 instead of `NaN`.
    return answered.filter(({ correct }) => correct === true).length / (answered.length || 1);
  }

  override startRecording(id: string): void {
    super.startRecording(id);
    listenToPlayer(id, { 'next-slide': this.onNextSlide }, this.recorded.signal);
  }

  override finishAttempt(): boolean {
    // When the base class declines to finish, nothing is tracked.
    if (!super.finishAttempt()) return false;
    // Defaults apply from left to right: a missing end becomes now, and a missing start becomes
    // that end, which gives a duration of zero.
    const { endedAt = Date.now(), startedAt = endedAt } = this;
    interactionTracker.trackQuizPlayInteraction({
      type: 'quiz-play',
      startedTimestamp: startedAt,
      endedTimestamp: endedAt,
      score: this.score,
      quizId: this.id,
    });
    return true;
  }
}
