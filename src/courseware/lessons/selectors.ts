/*
 * Answers what screens ask about lessons: their status, whether they are open, what comes next,
 * which slides they show and how an attempt stands. Records, locks, modules and completion are
 * worked out in neighbouring modules; the code here combines them and gathers all of it in
 * lessonSelectors. Many selectors take the lesson id first and return a function of the state,
 * while others take both at once, so the form has to be checked before use. Lists of slides are
 * memoized, so that a saved answer doesn't hand out a new list.
 */
import type { LessonConfiguration, Slide } from '@slides/lesson';
import { expandedSlideCount, questionsOf } from '@slides/numbering';
import { drawnQuestions, isPoolRun } from '@slides/question-pool/run';
import { weakMapMemoize } from 'reselect';
import { configSelectors } from '@/core/config/selectors';
import type { RootState } from '@/core/store/state';
import { recordOf } from '@/core/utilities';
import { userSelectors } from '@/session/user/selectors';
import { isAvailableForPlatform } from '../availability';
import { courseSelectors } from '../courses/selectors';
import { coveringFailure } from '../failures';
import type { CoursewareStatus, UnlockPayloadItem } from '../records';
import { wasUnlocked } from '../seenLocks/state';
import { slideProgressSelectors } from '../slideProgress/selectors';
import { coursewareStatus } from '../status';
import { getLessonStyleObject } from '../styles';
import { getLockFailure } from './activities';
import { getCourseCompletion } from './completion';
import {
  activityId,
  isLessonAvailable,
  isLocked,
  isLockedFromCompletion,
  isLockedFromLastAttempt,
  isLockedToday,
  type LessonItem,
} from './locks';
import {
  getLessonSummariesWithModules,
  getLessonSummariesWithoutModules,
  getMemoizedLessonsSummariesWithProgress,
  getMemoizedModules,
} from './modules';
import type { LessonProgress } from './progress';
import {
  getLesson,
  getLessonProgress,
  getLessonsProgress,
  isLessonDone,
  isLessonOnDevice,
  isLessonProgressKnown,
} from './records';
import type { Lesson, LessonSummary } from './state';
import { getInteractionSummaryItem } from './summary';

/**
 * The first match wins. Without progress the answer is 'new' before availability is even asked, so
 * a caller who cares about dates or other locks must check those first, as getLessonStatus does. A
 * completed lesson is reported as such even if the course requires it.
 */
function getProgressToCompletionStatus(
  summary: LessonItem,
  progress: LessonProgress | undefined,
  courseId: string | undefined,
  state: RootState,
): CoursewareStatus {
  if (!progress) return coursewareStatus('new', 'lesson.completions.new');
  if (!isLessonAvailable(summary, state)) return coursewareStatus('locked', 'lesson.status.locked');
  if (progress.completed) return coursewareStatus('complete', 'lesson.completions.completed');
  // Without a course id 'required' can't be told, and an open lesson counts as 'new'.
  if (courseId && courseSelectors.isLessonMandatory(courseId, progress.lessonId, state))
    return coursewareStatus('required', 'lesson.status.required');
  return coursewareStatus('new', 'lesson.completions.new');
}

/**
 * Progress is looked up under activityId(item), which goes for items of any kind, rather than
 * under a field read here.
 */
const getLessonCompletionStatus = (item: LessonItem, courseId: string | undefined, state: RootState) =>
  getProgressToCompletionStatus(item, getLessonProgress(activityId(item), state), courseId, state);

/**
 * Checks from the outside in: the platform first, then availability, then the learner's progress.
 * An unsupported lesson is thus 'platform-disabled' even when it is locked as well, and a closed
 * one is 'locked' even when no progress is stored.
 */
function getLessonStatus(item: LessonItem, state: RootState, courseId?: string): CoursewareStatus {
  if (!isAvailableForPlatform(item)) return coursewareStatus('platform-disabled', 'lesson.status.platform-disabled');
  if (!isLessonAvailable(item, state)) return coursewareStatus('locked', 'lesson.status.locked');
  return getLessonCompletionStatus(item, courseId, state);
}

function findNext(lessonId: string | undefined, state: RootState): LessonSummary | undefined {
  const lesson = lessonId ? getLesson(lessonId, state) : undefined;
  // An unknown lesson or course gives an empty list, so the search below finds nothing instead of
  // failing.
  const summaries = (lesson && courseSelectors.getCourse(lesson.courseId, state)?.lessonSummaries) ?? [];
  const index = summaries.findIndex((summary) => summary.lessonId === lessonId);
  // The test for a negative index matters: -1 + 1 is 0, and an unknown lesson would be followed by
  // the first of the course. After the last lesson the lookup itself gives undefined.
  return index < 0 ? undefined : summaries[index + 1];
}

/** What a learner can go on with after a lesson, if the course has more and this device can play it. */
function getNextAccessibleLessonFromCurrentLessonId(
  lessonId: string | undefined,
  state: RootState,
): LessonSummary | null {
  // Just the direct successor is considered. If that is locked the answer is null, and no later
  // lesson is tried.
  const next = findNext(lessonId, state);
  if (!next || configSelectors.getRestrictToLessonScreen(state)) return null;
  // Without a connection, outside the web, the next lesson must already be on the device.
  const isPlayable = configSelectors.isOnlineOrWeb(state) || isLessonOnDevice(next.lessonId, state);
  return isPlayable && isLessonAvailable(next, state) ? next : null;
}

/** The back end has still to say what comes after a lesson, or whether that is open. */
const isNextLessonComing =
  (lessonId: string) =>
  (state: RootState): boolean => {
    const courseId = getLesson(lessonId, state)?.courseId;
    // In these cases nothing is on its way, so a screen that waits for the answer would wait in
    // vain.
    if (!courseId || !configSelectors.isOnline(state) || configSelectors.getRestrictToLessonScreen(state)) return false;
    const { courses, lessons } = state.courseware;
    // Until the course arrives its order is unknown. An error recorded for it ends the wait.
    if (!courseSelectors.getCourse(courseId, state)) return !recordOf(courses.courseSyncErrorCode, courseId);
    // With the course there, what is left to wait for is the progress of the next lesson. A failed
    // request marks it in missingProgress, which ends the wait; after the last lesson there is
    // none to begin with.
    const next = findNext(lessonId, state);
    return Boolean(
      next && !isLessonProgressKnown(next.lessonId, state) && !recordOf(lessons.missingProgress, next.lessonId),
    );
  };

/** Learners see the questions of a question pool in place of the pool. Until some are drawn, nobody knows which. */
const expandPool = (slide: Slide, drawn?: unknown): Slide[] =>
  slide.type === 'question-pool'
    ? (drawnQuestions(slide, drawn) ??
      questionsOf(slide)
        .slice(0, expandedSlideCount(slide))
        .map((question) => ({ ...question, data: { ...question.data, title: 'Question Pool Slide' } })))
    : [slide];

/**
 * One shared list, so that a lesson that isn't there yet gives the same reference at each call and
 * nothing seems to have changed.
 */
const NO_SLIDES: Slide[] = [];

/** The same list while the questions of its pools are answered. */
const expandedSlides = weakMapMemoize(({ slides }: LessonConfiguration, draws: string) => {
  // The draws arrive as text because the memoizer compares strings by value and objects by
  // identity. Two states with the same draws therefore lead to the same cached slides.
  const drawn: Record<string, string[]> = JSON.parse(draws);
  // A pool that has no draw yet finds undefined here, and expandPool falls back on its first
  // questions.
  return slides.flatMap((slide) => expandPool(slide, { slides: drawn[slide.id] }));
});

/**
 * Keeps the drawn ids of each pool and leaves the answers out: a run of pool p with slides q3 and
 * q1 becomes {"p":["q3","q1"]}. An answer changes the states but not this text, which is what
 * keeps expandedSlides from computing anew.
 */
const drawsOf = weakMapMemoize((states: Record<string, unknown>) =>
  JSON.stringify(
    Object.fromEntries(Object.entries(states).flatMap(([id, state]) => (isPoolRun(state) ? [[id, state.slides]] : []))),
  ),
);

const styleOf = (lesson?: Lesson) => lesson?.configuration.styleConfiguration;

/** The score that it takes to complete a lesson; 0 where scores don't count. */
const getPassMark = (lesson?: Lesson): number => (lesson?.isScoringEnabled && styleOf(lesson)?.minimumScore) || 0;

/**
 * Gives undefined where no attempt is known, which may also mean that the back end hasn't replied;
 * isWayInKnown tells the two apart.
 */
const getLessonAttempt =
  (lessonId: string) =>
  ({ courseware }: RootState) =>
    recordOf(courseware.lessons.lessonsAttempts, lessonId);

/**
 * An attempt without a slide doesn't count: a learner who has seen nothing yet has nothing to go
 * on with.
 */
const getIsLessonInProgress =
  (lessonId: string) =>
  (state: RootState): boolean => {
    const attempt = getLessonAttempt(lessonId)(state);
    return Boolean(attempt?.attemptId && attempt.slides.length);
  };

/** Until then nobody knows whether the learner would start a lesson, go on or begin anew. */
const isWayInKnown =
  (lessonId: string) =>
  (state: RootState): boolean =>
    isLessonProgressKnown(lessonId, state) && Object.hasOwn(state.courseware.lessons.knownAttempts, lessonId);

/**
 * Undefined while either the lesson or its course is missing, since the course is found through
 * the lesson.
 */
const getLessonCourse = (lessonId: string) => (state: RootState) => {
  const courseId = getLesson(lessonId, state)?.courseId;
  return courseId ? courseSelectors.getCourse(courseId, state) : undefined;
};

export const lessonSelectors = {
  getLesson,
  getLessonProgress,
  getLessonsProgress,
  /** Also when it is closed by now, which its status says instead. */
  isLessonCompleted: (lessonId: string, state: RootState): boolean =>
    Boolean(getLessonProgress(lessonId, state)?.completed),
  getLessonAttempt,
  getIsLessonInProgress,
  isWayInKnown,
  // A failure to fetch comes before a lock. The lesson is passed along, so that having it can bear
  // on whether the recorded code still matters, and a lock is looked for only once the lesson is
  // known.
  getFetchErrorCode(state: RootState, id: string) {
    const code = recordOf(state.courseware.lessons.fetchLessonErrorCode, id);
    const lesson = getLesson(id, state);
    const failure = coveringFailure(code, lesson);
    return failure ?? (lesson && getLockFailure(lesson, state));
  },
  isLoading: ({ courseware }: RootState) => courseware.isLoading,
  getOfflineDownloadStatus:
    (lessonId: string) =>
    ({ offline }: RootState) =>
      recordOf(offline.status, lessonId),

  isLessonAvailable,
  isLocked,
  isLockedToday,
  isLockedFromLastAttempt,
  isLockedFromCompletion,
  getLessonStatus,
  getLessonCompletionStatus,
  getProgressToCompletionStatus,

  getCourseCompletion,
  getNextAccessibleLessonFromCurrentLessonId,
  isNextLessonComing,
  // Gives the titles of the prerequisites still to be done, in their own order; the list is empty
  // when there is nothing left or no summary.
  getLessonPrerequisites: (summary?: LessonSummary) => (state: RootState) =>
    (summary?.prerequisites ?? []).filter(({ id }) => !isLessonDone(id, state)).map(({ title }) => title),
  // A lesson without prerequisites comes out as unlocked, because every holds for an empty list.
  // wasUnlocked is the earlier state, to be set against the present one.
  getUnlockPayloadFromPrerequisites:
    (summaries: LessonSummary[]) =>
    (state: RootState): UnlockPayloadItem[] =>
      summaries.map(({ lessonId, title, prerequisites }) => ({
        id: lessonId,
        title,
        unlocked: (prerequisites ?? []).every(({ id }) => isLessonDone(id, state)),
        wasUnlocked: wasUnlocked(lessonId, getLessonProgress(lessonId, state), state),
      })),
  // Follows the order of the given ids, and gives undefined when all are done or the list is
  // empty.
  getFirstIncompleteLessonId: (lessonIds: string[]) => (state: RootState) =>
    lessonIds.find((id) => !isLessonDone(id, state)),

  getLessonCourseId: (lessonId: string) => (state: RootState) => getLesson(lessonId, state)?.courseId,
  getLessonCourse,
  getLessonSummariesWithModules,
  getLessonSummariesWithoutModules,
  getMemoizedLessonsSummariesWithProgress,
  getMemoizedModules,

  // Here the state comes first and the id second, the other way round from getLesson.
  getTitle: (state: RootState, id: string) => getLesson(id, state)?.title,
  getTextColor(state: RootState, id: string) {
    const lesson = getLesson(id, state);
    return lesson && getLessonStyleObject(lesson).text;
  },
  // An unknown lesson gives an empty text, so callers needn't handle undefined.
  getDescription: (lessonId: string) => (state: RootState) => getLesson(lessonId, state)?.description ?? '',
  getLessonSlides: (lessonId: string) => (state: RootState) => {
    const lesson = getLesson(lessonId, state);
    // The saved states change with every answer, so they go through drawsOf before they reach the
    // memoized list.
    const states = slideProgressSelectors.getSlideContentEngineStates(lessonId)(state);
    return lesson ? expandedSlides(lesson.configuration, drawsOf(states)) : NO_SLIDES;
  },
  // Reads the setting even where scoring is switched off: with a minimum of 70 and no scoring this
  // gives 70, but getPassMark gives 0.
  getLessonMinimumScore: (lessonId: string) => (state: RootState) =>
    styleOf(getLesson(lessonId, state))?.minimumScore ?? 0,
  getPassMark,
  // False also for a lesson with scoring enabled whose minimum is 0 or isn't set.
  isScored: (lesson?: Lesson) => getPassMark(lesson) > 0,
  /** What the lesson has left to give. Without a connection nobody else knows which stars it has brought before. */
  getRemainingStars: (lessonId: string) => (state: RootState) =>
    getLessonCourse(lessonId)(state)?.lessonSummaries.find((summary) => summary.lessonId === lessonId)
      ?.remainingStars ?? Number.POSITIVE_INFINITY,
  // Both have to agree: stars are switched on for the learner as well as for the lesson.
  hasStarsEnabled:
    (lesson: Pick<LessonItem, 'features'>) =>
    ({ user }: RootState) =>
      userSelectors.hasStarsEnabled(user) && Boolean(lesson.features?.areStarsEnabled),

  getIsSummaryDialogOpen: ({ courseware }: RootState) => courseware.lessons.summaryDialogOpen,
  /** Only after a finished run: one that was left before its end still has an open attempt. */
  hasInteractionSummary: (lessonId: string) => (state: RootState) =>
    !getLessonAttempt(lessonId)(state) && !styleOf(getLesson(lessonId, state))?.disableInteractionSummary,
  /** Spelt so by those who call it from outside. */
  getInteractionhSummaryItem: getInteractionSummaryItem,
};
