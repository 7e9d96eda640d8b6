import type { Slide } from '@slides/lesson';
import type { PlayerEvents, SlideViewReport } from '@slides/messages';
import { __store } from '@/core/store/createAppStore';
import { interactionTracker } from '@/core/tracking/interactionTracker';
import type { QuizRun } from '@/core/tracking/records';
import { Attempt } from '@/playback/attempts/Attempt';
import { trackSlideInteraction } from '@/playback/attempts/trackSlideInteraction';
import { userSelectors } from '@/session/user/selectors';

/** Which lesson and course an answer names. */
export type Origin = { lesson_id: string; course_id: string };

export type Answer = { slide_id: string } & Partial<Origin>;

/** One run through a quiz. Its records name the quiz: for the lessons that its slides come from they don't count. */
export abstract class QuizAttempt extends Attempt {
  constructor(
    readonly id: string,
    private readonly title: string,
    slides: Slide[],
  ) {
    super(slides);
  }

  protected abstract findOrigin(answer: Answer): Partial<Origin>;

  private get run(): QuizRun {
    return { quiz_id: this.id, attempt: this.attemptId };
  }

  override startRecording(id: string): void {
    super.startRecording(id);
    // Nobody goes on with a quiz whose page has gone. One that the browser keeps may be given up without another word.
    window.addEventListener('pagehide', () => this.isAttemptFinished || this.finishAttempt(), {
      signal: this.recorded.signal,
    });
  }

  override recordView(view: SlideViewReport): void {
    super.recordView(view);
    interactionTracker.trackViewWithDuration({
      ...view,
      ...this.run,
      type: 'view',
      name: String(view.name ?? this._slides.findIndex(({ id }) => id === view.id) + 1),
      lesson_title: this.title,
      already_completed: false as const,
    });
  }

  override recordInteraction(interaction: PlayerEvents['interaction']): void {
    // A quiz begins anew each time, so its engines have nothing to remember.
    if ('isLessonUserState' in interaction) return;
    super.recordInteraction(interaction);
    trackSlideInteraction({
      ...interaction,
      ...this.findOrigin(interaction),
      ...this.run,
      type: 'slide',
      user_external_identifier: userSelectors.getExternalIdentifier(__store.getState().user),
    });
  }
}
