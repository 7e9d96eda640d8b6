/*
 * Joins the slide player to a quiz attempt and takes both from opening to end. Opening starts the
 * attempt and its recording; ending finishes them, shows the results if they are wanted and then
 * resolves the promise that playQuiz waits for. Subclasses bring the attempt and the way to show
 * results.
 */
import type { LessonConfiguration, PlayerLessonConfiguration } from '@slides/lesson';
import type { PlayerContext } from '@slides/messages';
import { appConfig } from '@/core/config/appConfig';
import { platform } from '@/core/device/platform';
import { __store } from '@/core/store/createAppStore';
import { withoutComments } from '@/playback/player/LessonPlayer';
import { PellumPlayer } from '@/playback/player/PellumPlayer';
import { userSelectors } from '@/session/user/selectors';
import type { QuizAttempt } from './QuizAttempt';

/** Plays a quiz: without stars and comments, and from its beginning each time. */
export abstract class QuizPlayer extends PellumPlayer {
  /**
   * A subclass sets it after its super call, so nothing that runs during construction may read it.
   */
  abstract readonly attempt: QuizAttempt;
  private readonly gone = new AbortController();
  /**
   * Has to stand above the promise: fields are initialised in order, and further down this empty
   * function would overwrite the resolver.
   */
  private settle: () => void = () => undefined;
  /** Resolves when the quiz has ended, however that came about. */
  readonly over = new Promise<void>((resolve) => {
    this.settle = resolve;
  });

  protected abstract showResults(): void;

  getLessonConfigurationForPellum(configuration: LessonConfiguration): PlayerLessonConfiguration {
    return {
      ...configuration,
      slides: configuration.slides.map(withoutComments),
      config: { ...configuration.styleConfiguration, isQuiz: true },
    };
  }

  override getContextForPellum(): PlayerContext {
    return {
      slidedeck: {
        id: this.id,
        userId: userSelectors.getId(__store.getState()),
        stars: {},
        enableStars: false,
        alreadyCompleted: false,
        disableAnswerFeedback: false,
        isScored: true,
        platform: platform.get(),
        config: this.getLessonConfigurationForPellum(this.pellumAssets.getConfiguration()),
        aiccURL: appConfig.apiUrl('/aicc'),
      },
      uploadConfiguration: {},
    };
  }

  override async open(): Promise<boolean> {
    if (!(await super.open())) return false;
    this.attempt.startAttempt();
    this.attempt.startRecording(this.id);
    // The attempt is finished when the page is hidden. If the browser then brings the page back
    // from its cache, the player would show a quiz that no longer records, so it closes.
    window.addEventListener('pageshow', () => this.attempt.isAttemptFinished && this.close(), {
      signal: this.gone.signal,
    });
    return true;
  }

  protected override async end(isSessionOver: boolean): Promise<void> {
    // First: a moment later the learner may be signed out, and the result is theirs.
    const { isAttemptStarted, isAttemptFinished } = this.attempt;
    if (isAttemptStarted && !isAttemptFinished) this.attempt.finishAttempt();
    this.attempt.stopRecording(this.id);
    await super.end(isSessionOver);
    // A learner who has gone elsewhere doesn't wait for results.
    if (isAttemptStarted && this.hasExited && !isSessionOver) this.showResults();
    // Comes after the results, so that whoever waits goes on only when they have been asked for.
    this.settle();
    this.gone.abort();
  }
}
