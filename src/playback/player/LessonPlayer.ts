import type { PlayerLessonConfiguration, Slide } from '@slides/lesson';
import type { DownloadConfiguration, PlayerContext, SlideStarInfo } from '@slides/messages';
import { slideIndexToExpandedIndex } from '@slides/numbering';
import { firstOpenQuestion, keptRun } from '@slides/question-pool/run';
import { appConfig } from '@/core/config/appConfig';
import { platform } from '@/core/device/platform';
import { statusBar } from '@/core/device/statusBar';
import { Monitoring } from '@/core/monitoring/monitoring';
import { __store } from '@/core/store/createAppStore';
import { trackingPlan } from '@/core/tracking/trackingPlan';
import { lessonActions } from '@/courseware/lessons/actions';
import { lessonSelectors } from '@/courseware/lessons/selectors';
import type { AttemptSlide, Lesson } from '@/courseware/lessons/state';
import { slideProgressSelectors } from '@/courseware/slideProgress/selectors';
import { userSelectors } from '@/session/user/selectors';
import { isMissingPackage } from '../attempts/isMissingPackage';
import { LessonAttempt } from '../attempts/LessonAttempt';
import { ScoreCalculator } from '../attempts/ScoreCalculator';
import { pellumActions } from './actions';
import { PellumPlayer } from './PellumPlayer';
import { UnsentWords } from './UnsentWords';

const downloadConfiguration = (): DownloadConfiguration => ({
  CLOUDINARY_CDN_URL: appConfig.CLOUDINARY_CDN_URL,
  CLOUDINARY_URL: appConfig.CLOUDINARY_URL,
  CLOUDINARY_VIDEO_FOLDER: appConfig.CLOUDINARY_VIDEO_FOLDER,
  CLOUDINARY_IMAGE_FOLDER: appConfig.CLOUDINARY_IMAGE_FOLDER,
  CLOUDINARY_IMAGE_MOBILE_TRANSFORMATION: appConfig.CLOUDINARY_IMAGE_MOBILE_TRANSFORMATION,
  CLOUDINARY_IMAGE_DESKTOP_TRANSFORMATION: appConfig.CLOUDINARY_IMAGE_DESKTOP_TRANSFORMATION,
});

export const withoutComments = (slide: Slide): Slide => {
  const { socialLearning } = slide.data;
  return socialLearning?.enabled
    ? { ...slide, data: { ...slide.data, socialLearning: { ...socialLearning, enabled: false } } }
    : slide;
};

/** Plays one lesson, and goes on where the learner left it. */
export class LessonPlayer extends PellumPlayer {
  readonly attempt: LessonAttempt;
  /** The slides of a run that goes on, with what was done on them. */
  private seen: AttemptSlide[] = [];
  private opening?: Promise<boolean>;
  private wasLeft?: boolean;

  constructor(
    readonly lesson: Lesson,
    iframeParent?: Element,
  ) {
    super(lesson.id, lesson.configuration, lesson.engine?.pellumVersion, iframeParent);
    this.attempt = this.createAttempt(lesson);
  }

  private get slides(): Slide[] {
    return this.lesson.configuration.slides;
  }

  /**
   * The position at which an opened lesson shows a slide, counted as learners see it. It is never the closing card, which
   * ends the run.
   */
  placeOf(index: number, question = 0): number {
    const { slides } = this;
    const last = slideIndexToExpandedIndex(slides, slides.findLastIndex(({ type }) => type !== 'exit') + 1) - 1;
    return Math.min(slideIndexToExpandedIndex(slides, index) + question, Math.max(0, last));
  }

  createAttempt(lesson: Lesson): LessonAttempt {
    const stored = lessonSelectors.getLessonAttempt(lesson.id)(__store.getState());
    this.seen = stored?.slides ?? [];
    // Slides with nothing but an id were only seen, not answered. Questions of a pool count through the pool.
    const isOfLesson = ({ id }: AttemptSlide) => this.slides.some((slide) => slide.id === id);
    const answered = this.seen.filter((slide) => Object.keys(slide).length > 1 && isOfLesson(slide));
    return new LessonAttempt(lesson, stored?.attemptId, answered);
  }

  /**
   * At a package without which the lesson can't succeed, else behind the furthest slide that is done: a video, a question
   * without a result, or a pool or package that was left half done, is shown again.
   */
  findSlideIndexForResume(): number {
    const halfDone = this.seen.filter(isMissingPackage);
    const missing = this.slides.findIndex(({ id }) => halfDone.some((slide) => slide.id === id));
    if (missing >= 0) return missing;
    const furthest = this.slides.findLastIndex(({ id }) => this.seen.some((slide) => slide.id === id));
    const slide = this.slides[furthest];
    if (!slide) return 0;
    if (slide.type === 'video' || this.findOpenQuestion(slide) >= 0) return furthest;
    const { isCompleted, weightedScore } = this.seen.find(({ id }) => id === slide.id) ?? {};
    if (isCompleted === false) return furthest;
    const next = Math.min(furthest + 1, this.slides.length - 1);
    return ScoreCalculator.getSlideWeight(slide) <= 0 || Number.isFinite(weightedScore) ? next : furthest;
  }

  /** In a question pool, the place of the first drawn question without an answer; -1 where there is none. */
  private findOpenQuestion(slide: Slide | undefined): number {
    if (slide?.type !== 'question-pool') return -1;
    const states = slideProgressSelectors.getSlideContentEngineStates(this.id)(__store.getState());
    const run = keptRun(slide, states[slide.id], this.attempt.attemptId);
    return run ? firstOpenQuestion(run) : -1;
  }

  /**
   * Where points decide, a run whose last question has its answer goes on at the closing card. Any other lesson only counts
   * as seen when its last slide was viewed in the same opening.
   */
  private findPlaceForResume(): number {
    const index = this.findSlideIndexForResume();
    const slide = this.slides[index];
    const hasPoints = this.slides.some((slide) => ScoreCalculator.getSlideWeight(slide) > 0);
    const isOver = slide?.type === 'exit' && hasPoints && lessonSelectors.isScored(this.lesson);
    return isOver
      ? slideIndexToExpandedIndex(this.slides, index)
      : this.placeOf(index, Math.max(0, this.findOpenQuestion(slide)));
  }

  getLessonConfigurationForPellum(): PlayerLessonConfiguration {
    const state = __store.getState();
    const configuration = structuredClone(this.pellumAssets.getConfiguration());
    const hasComments = userSelectors.hasSocialLearningEnabled(state.user);
    return {
      ...configuration,
      slides: hasComments ? configuration.slides : configuration.slides.map(withoutComments),
      userState: slideProgressSelectors.getSlideContentEngineStates(this.id)(state),
      config: { ...configuration.styleConfiguration, contextAllowsFreeNavigation: false },
      title: configuration.title || this.lesson.title,
    } as PlayerLessonConfiguration;
  }

  getStarInfoForSlides(): Record<string, SlideStarInfo> {
    const state = __store.getState();
    const progress = slideProgressSelectors.getSlideProgress(this.id)(state);
    const left = lessonSelectors.getRemainingStars(this.id)(state);
    return Object.fromEntries(
      this.slides.flatMap(({ id, data }) => {
        const { challenge_configuration: stars } = data;
        if (!stars) return [];
        const earned = progress?.items[id]?.earnedStars ?? 0;
        return [[id, { earned, available: Math.min((stars.nb_stars ?? stars.weighting ?? 0) - earned, left) }]];
      }),
    );
  }

  override getContextForPellum(): PlayerContext {
    const state = __store.getState();
    const enableStars = lessonSelectors.hasStarsEnabled(this.lesson)(state);
    return {
      slidedeck: {
        id: this.id,
        userId: userSelectors.getId(state),
        email: userSelectors.getEmail(state),
        firstName: userSelectors.getFirstName(state),
        lastName: userSelectors.getLastName(state),
        name: userSelectors.getName(state),
        stars: enableStars ? this.getStarInfoForSlides() : {},
        disableAnswerFeedback: !this.lesson.configuration.styleConfiguration.hasAnswerFeedback,
        enableStars,
        alreadyCompleted: lessonSelectors.getLessonProgress(this.id, state)?.completed,
        isScored: lessonSelectors.isScored(this.lesson),
        platform: platform.get(),
        attempt: this.attempt.attemptId,
        config: this.getLessonConfigurationForPellum(),
        aiccURL: appConfig.apiUrl('/aicc'),
      },
      uploadConfiguration: {},
      downloadConfiguration: downloadConfiguration(),
      featureFlags: {},
      unsentWords: new UnsentWords(this.id).all,
    };
  }

  /** A second opening waits for the same. */
  override open(): Promise<boolean> {
    this.opening ??= this.start();
    return this.opening;
  }

  private async start(): Promise<boolean> {
    if (!(await super.open())) return false;
    const { id, courseVersionNumber } = this.lesson;
    const resumed = this.findPlaceForResume();
    // Set at the first slide too, since the store may still hold the position in another lesson.
    __store.dispatch(pellumActions.setLastCompletedSlideIndex(resumed - 1));
    if (resumed > 0) this.goToPage(resumed);
    const { attemptId, interactions } = this.attempt;
    trackingPlan.lessonStarted({ id, attempt_id: attemptId, attempt_slide_completed_count: interactions.length });
    this.attempt.startAttempt();
    this.attempt.startRecording(id);
    __store.dispatch(lessonActions.updateLessonOpened(id, courseVersionNumber, attemptId));
    this.pellumBridge.registerStarListener();
    return true;
  }

  override close(isSessionOver = false): Promise<void> {
    this.wasLeft ??= !__router.isShown('lessonPlay', { id: this.id });
    return super.close(isSessionOver);
  }

  protected override async end(isSessionOver: boolean): Promise<void> {
    const { id } = this.lesson;
    const { isAttemptStarted, attemptId } = this.attempt;
    // Before anything else: the learner may be signed out a moment later, and the result has to be recorded as theirs.
    this.attempt.stopRecording(id);
    await super.end(isSessionOver);
    if (isAttemptStarted) {
      const has_seen_last_slide = this.attempt.hasSeenLastSlide();
      trackingPlan.lessonClosed({ id, attempt_id: attemptId, has_seen_last_slide });
    }
    statusBar.show();
    // No summary if the session is over.
    const wasPlayed = isAttemptStarted && !isSessionOver;
    __store.dispatch(lessonActions.closeLesson(id, this.attempt.successful, wasPlayed, this.wasLeft));
  }

  override completed(): void {
    super.completed();
    this.attempt.finishAttempt();
    // A reload leads to the lesson's own screen: the player's address would start another run.
    if (__router.getMain().routeName === 'lessonPlay') __router.setReloadRoute('lesson', { id: this.id });
  }

  /** Where a link leads. The lesson may have lost the slide since. */
  goToSlide(index: number): void {
    const slideCount = this.slides.length;
    if (this.slides[index]) this.goToPage(this.placeOf(index));
    else Monitoring.captureEvent('Overflow! navigation to slide', 'error', { pageIndex: index, slideCount });
  }
}
