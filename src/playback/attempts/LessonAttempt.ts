/*
 * Carries one run through a lesson from the player's messages to the store and the tracking
 * records. An interaction is described with the run's details, given web addresses, scored against
 * its slide, and kept unless an earlier game round was better; its record goes out either way.
 * Finishing settles the score once, then takes over a result already known for this attempt id or
 * judges and records its own. The store is read afresh for each record, so the order of tracking
 * and dispatching decides what a record says.
 */
import type { Slide } from '@slides/lesson';
import type { PlayerEvents, SlideViewReport } from '@slides/messages';
import { __store } from '@/core/store/createAppStore';
import { interactionQueue } from '@/core/tracking/interactionQueue';
import { interactionTracker } from '@/core/tracking/interactionTracker';
import type { LessonRun, RecordOf } from '@/core/tracking/records';
import { deepMap } from '@/core/utilities';
import { getCourse, getCourseProgress } from '@/courseware/courses/records';
import { lessonActions } from '@/courseware/lessons/actions';
import { lessonSelectors } from '@/courseware/lessons/selectors';
import type { AttemptSlide, Lesson } from '@/courseware/lessons/state';
import { userSelectors } from '@/session/user/selectors';
import { Attempt } from './Attempt';
import { isMissingPackage } from './isMissingPackage';
import { ScoreCalculator } from './ScoreCalculator';
import { trackSlideInteraction } from './trackSlideInteraction';

const isPool = ({ type }: Slide) => type === 'question-pool';

/** One run through a lesson. */
export class LessonAttempt extends Attempt {
  /**
   * True when the result was found in the queue, so that this run has sent no attempt record of
   * its own.
   */
  isKnown = false;

  constructor(
    readonly lesson: Lesson,
    attemptId?: string,
    interactions?: AttemptSlide[],
  ) {
    super(lesson.configuration.slides, attemptId, interactions);
  }

  /** The lesson may go on naming the id that its course had before. */
  private get courseId(): string {
    const { courseId } = this.lesson;
    return getCourse(courseId, __store.getState())?.id ?? courseId;
  }

  private describeLesson(): LessonRun {
    const { id, title, courseVersionNumber } = this.lesson;
    // Without any progress failedAttempts stays undefined, while progress that has no count gives
    // 0.
    const progress = lessonSelectors.getLessonProgress(id, __store.getState());
    return {
      lesson_id: id,
      lesson_title: title,
      course_id: this.courseId,
      courseVersionNumber,
      already_completed: Boolean(progress?.completed),
      attempt: this.attemptId,
      local: { failedAttempts: progress && (progress.numberOfFailedAttempts ?? 0) },
    };
  }

  /**
   * Searches the lesson's own slides only: the id of a question inside a pool gives undefined, and
   * such an interaction gets no score.
   */
  findSlide = (slideId: string): Slide | undefined => this._slides.find(({ id }) => id === slideId);

  override startAttempt(): void {
    // The start time is set first, so the action carries an attempt that has already begun.
    super.startAttempt();
    __store.dispatch(lessonActions.startAttemptLesson(this.lesson.id, this));
  }

  override recordView(view: SlideViewReport): void {
    super.recordView(view);
    __store.dispatch(lessonActions.attemptSlide(this.lesson.id, this.attemptId, { id: view.id }));
    // A number as the name is a position counted from 0, and otherwise the slide's place is looked
    // up. Records count from 1: index 2 becomes "3", and a slide that is not found has index -1
    // and becomes "0".
    const index = typeof view.name === 'number' ? view.name : this._slides.findIndex(({ id }) => id === view.id);
    interactionTracker.trackViewWithDuration({
      ...view,
      ...this.describeLesson(),
      type: 'view',
      name: String(index + 1),
      progress: 0,
    });
  }

  /** A game can be played again in the same run, and what a round has earned stays earned. */
  private findBetterRound({ id, game, weightedScore = 0 }: AttemptSlide): AttemptSlide | undefined {
    // Only a strictly better round is returned. With 2 points known, a round worth 1 gives back
    // the known one, while a round worth 2 or more gives undefined and replaces it. Slides that
    // are not games always take the newest answer.
    const known = game ? this._interactions.get(id) : undefined;
    return weightedScore < (known?.weightedScore ?? 0) ? known : undefined;
  }

  /** Other devices, and whoever reads the records, know the files of a stored lesson by their addresses on the web. */
  private withWebAddresses<Report>(report: Report): Report {
    const { storedFiles } = this.lesson;
    if (!storedFiles) return report;
    // The lesson lists files by web address, so the pairs are turned round to look up an address
    // by its file. Text that is no stored file passes through unchanged.
    const addresses = new Map(Object.entries(storedFiles).map(([address, file]) => [file, address]));
    const toWeb = (file: string) => addresses.get(file) ?? file;
    // Things in their order are one text.
    return deepMap(report, (value) =>
      typeof value === 'string' ? value.split(' | ').map(toWeb).join(' | ') : value,
    ) as Report;
  }

  override recordInteraction(reported: PlayerEvents['interaction']): void {
    const run = this.describeLesson();
    // The state of unfinished answers is only tracked: it is neither scored nor kept among the
    // interactions.
    if ('isLessonUserState' in reported) {
      trackSlideInteraction({ ...reported, ...run });
      return;
    }
    const interaction = this.withWebAddresses(reported);
    const slide = 'id' in interaction && this.findSlide(interaction.id);
    // Stays undefined for a survey answer, which has no id, and for an id that is not among the
    // slides. Their records still go out below.
    let weightedScore = slide
      ? ScoreCalculator.calculate(interaction, ScoreCalculator.getSlideWeight(slide))
      : undefined;
    if (slide) {
      const scored = { ...interaction, weightedScore };
      const better = this.findBetterRound(scored);
      // A run that is taken up again begins with the score that the back end has heard last.
      if (better) weightedScore = better.weightedScore;
      else {
        // The base class keeps the round and may play the sound for right or wrong, so a worse
        // game round does neither and leaves the store as it is.
        super.recordInteraction(scored);
        __store.dispatch(lessonActions.attemptSlide(this.lesson.id, this.attemptId, scored));
      }
    }
    // The record tells of this round but carries the best score so far: after a round worth 2, one
    // with 0 points is sent with its own total and a weightedScore of 2. The fields after the
    // spreads win over those that the player sent.
    trackSlideInteraction({
      ...interaction,
      ...run,
      weightedScore,
      type: 'slide',
      lesson_external_identifier: this.lesson.externalId,
      user_external_identifier: userSelectors.getExternalIdentifier(__store.getState().user),
      is_lesson: true,
    });
  }

  /** A question pool is never shown itself: its last question brings its end. */
  override hasSeenLastSlide(): boolean {
    const last = this._slides.findLast(({ type }) => type !== 'exit');
    // Views name the pool's questions and not the pool, so a search for its id among them would
    // fail. Its latest interaction tells instead whether it is completed.
    return last && isPool(last) ? this.isDone(last) : super.hasSeenLastSlide();
  }

  /** A slide may count for more or less by now than when it was answered. */
  private getEarned(slide: Slide): number {
    const { correct, weightedScore = 0 } = this._interactions.get(slide.id) ?? {};
    const weight = ScoreCalculator.getSlideWeight(slide);
    // A right answer earns the full present weight, even if it was stored with less. Anything else
    // keeps its points up to that weight: 3 stored points on a slide that now weighs 2 earn 2. A
    // slide without an interaction earns 0.
    return correct === true ? weight : Math.min(weightedScore, weight);
  }

  override calculateScore(): number {
    const weight = this._slides.reduce((sum, slide) => sum + ScoreCalculator.getSlideWeight(slide), 0);
    // With no weight there is nothing to divide by, so having seen the last slide decides between
    // all and nothing.
    if (weight <= 0) return this.hasSeenLastSlide() ? 100 : 0;
    const earned = this._slides.reduce((sum, slide) => sum + this.getEarned(slide), 0);
    // With weights 2 and 1 and only the first answer right, 200 / 3 is rounded to 67.
    return Math.round((100 * earned) / weight);
  }

  areRequiredPackagesCompleted = (): boolean => !this.interactions.some(isMissingPackage);

  override finishAttempt(): boolean {
    // The base class sets the end time and the score, and returns false on any later call, so that
    // a result is neither recorded nor dispatched twice.
    if (!super.finishAttempt()) return false;
    const known = interactionQueue.findResult(this.attemptId);
    if (known) {
      // The known result replaces the score that was just calculated, and recordResult is skipped,
      // so the two can't contradict each other.
      this.isKnown = true;
      this._score = known.score;
      this._successful = known.successful;
    } else this.recordResult();
    // Comes last because the action carries this attempt, whose score and success must be settled
    // by then.
    __store.dispatch(lessonActions.finishAttemptLesson(this.lesson.id, this));
    return true;
  }

  private describeProgress(): RecordOf<'attempt'>['local'] {
    const state = __store.getState();
    const { completed, numberOfFailedAttempts = 0 } = lessonSelectors.getLessonProgress(this.lesson.id, state) ?? {};
    const { lessonsCompleted = 0 } = getCourseProgress(this.courseId, state) ?? {};
    // These counts are read before the finish action is dispatched, so they don't include this run
    // yet. A lesson that was completed before leaves lessonsCompleted out.
    return { failedAttempts: numberOfFailedAttempts, ...(!completed && { lessonsCompleted }) };
  }

  private recordResult(): void {
    const { id, courseVersionNumber, externalId } = this.lesson;
    // A run that never started takes its end as its start and so lasts no time.
    const { endedAt = Date.now(), startedAt = endedAt } = this;
    const neededScore = lessonSelectors.getLessonMinimumScore(id)(__store.getState());
    // Reaching the needed score is enough: 50 passes against 50 but not against 51. A lesson that
    // isn't scored asks for the last slide instead, and in both cases a required package that is
    // missing still fails the run.
    const isGoodEnough = lessonSelectors.isScored(this.lesson) ? this.score >= neededScore : this.hasSeenLastSlide();
    this._successful = isGoodEnough && this.areRequiredPackagesCompleted();
    interactionTracker.trackAttemptInteraction({
      type: 'attempt',
      // The back end takes each id once, so a run that ends in two tabs or on two devices has one result.
      ClientId: this.attemptId,
      started_timestamp: startedAt,
      ended_timestamp: endedAt,
      attempt: this.attemptId,
      score: this.score,
      success: this._successful,
      successful: this._successful,
      entity: id,
      courseId: this.courseId,
      courseVersionNumber,
      lessonExternalIdentifier: externalId,
      needed_score: neededScore,
      counted_to_course_reset: false,
      scorm_data: '',
      earned_stars: 0,
      needed_stars: 0,
      max_stars: 0,
      local: this.describeProgress(),
    });
  }
}
