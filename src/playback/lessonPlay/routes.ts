import { remembers } from '@slides/remembering';
import { configSelectors } from '@/core/config/selectors';
import { lazyWithRetry } from '@/core/lazyWithRetry';
import { Monitoring } from '@/core/monitoring/monitoring';
import { hasSucceeded, waitForOutcome } from '@/core/requests/loads';
import { navigationActions as did } from '@/core/router/actions';
import { route } from '@/core/router/records';
import { all, call, delay, put, race, select, take } from '@/core/store/effects';
import { renewCourseProgress } from '@/courseware/courses/workflows';
import { lessonActions } from '@/courseware/lessons/actions';
import { lessonActivitySelectors } from '@/courseware/lessons/activities';
import { areLocksKnown } from '@/courseware/lessons/records';
import { lessonSelectors } from '@/courseware/lessons/selectors';
import type { Lesson } from '@/courseware/lessons/state';
import { explainActivityLock, loadActivityAccess } from '@/courseware/lessons/workflows';
import { slideProgressActions } from '@/courseware/slideProgress/actions';
import { getLessonOrFetch, loadLessonPlayer } from '../lessonRoad/workflows';
import { lessonDialogActions } from '../loadingDialog/actions';
import { pellumActions } from '../player/actions';
import { loadPlayerAhead } from '../player/loadPlayerAhead';
import { playerRegistry } from '../player/playerRegistry';
import { findStage } from '../player/stages';

/** The screen comes together with what plays in it. */
const LessonPlay = lazyWithRetry(async () => {
  const [screen] = await Promise.all([import('./LessonPlay'), loadLessonPlayer()]);
  return screen;
}, 'LessonPlay');

/** While learners still read about a lesson, all that plays it comes into the browser's cache. */
export function loadLessonPlayAhead({ engine }: Lesson): void {
  // It is asked for again when it is needed.
  LessonPlay.preload().catch(() => undefined);
  loadPlayerAhead(engine?.pellumVersion);
}

/** Nobody waits longer than this to learn where they left a lesson. */
const ATTEMPT_TIME = 3000;

/** A run that was left in the middle may have ended on another device since. */
function* lookForEndElsewhere(lessonId: string) {
  const state = yield* select();
  const attempt = lessonSelectors.getLessonAttempt(lessonId)(state);
  if (attempt && !attempt.isRunning && configSelectors.isOnline(state))
    yield* put(lessonActions.fetchLessonAttempt(lessonId));
}

/** Waits for the reply that says where the learner left the lesson. It was requested with the lesson. */
function* waitForLastAttempt(lessonId: string) {
  const { fetchLessonAttemptSuccess, fetchLessonAttemptFailure } = lessonActions;
  while (yield* select(({ courseware }) => courseware.lessons.awaitedAttempts.includes(lessonId)))
    yield* take([fetchLessonAttemptSuccess, fetchLessonAttemptFailure]);
}

/** Nor longer than this for what its slides remember: without it, packages would begin at their first page, surveys empty. */
const MEMORY_TIME = 10_000;
const RETRY_TIME = 500;

/** It was requested with the lesson, too. A refusal needn't be the last word. */
function* waitForSlides({ id: lessonId, configuration }: Lesson) {
  if (!configuration.slides.some(remembers)) return;
  const state = yield* select();
  if (!state.courseware.lessons.awaitedSlides.includes(lessonId) || !configSelectors.isOnline(state)) return;
  const asking = slideProgressActions.fetchSlidesProgress([lessonId]);
  if (hasSucceeded(yield* waitForOutcome(asking))) return;
  yield* delay(RETRY_TIME);
  yield* waitForOutcome(asking);
}

export const lessonPlayRoutes = [
  route('lessonPlay', {
    component: LessonPlay,
    stackIndex: 4,
    locked: true,
    splitViewLayout: { main: { toolbarBehaviour: 'none' }, parents: [] },
    entered: ({ id, query }) => did.didNavigateToLessonPlay(id, query.slideIndex),
    *load({ id, query }) {
      // The screen that is still moving out says so, too.
      do yield* take(pellumActions.domIsReady);
      while (!findStage({ routeName: 'lessonPlay', params: { id } }));
      // A link to another slide doesn't cover the lesson that plays.
      const isCovered = !playerRegistry.hasPlayer(id);
      if (isCovered) yield* put(lessonDialogActions.openLessonLoadingDialog(__l10n.t('loader.loading')));
      let isOpening = false;
      try {
        const lesson = yield* getLessonOrFetch(id);
        if (!lesson) {
          Monitoring.captureEvent("Opened a lesson play that doesn't exist", 'error', { lessonId: id });
          return { routeName: 'home', params: {} };
        }
        // The lesson's own screen says that something could not be loaded, and offers to try again.
        if (!areLocksKnown(lesson, yield* select())) {
          return { routeName: 'lesson', params: { id } };
        }
        yield* loadActivityAccess(id, 'Lesson');
        const isAvailable = lessonActivitySelectors.isLessonAvailableForActivity(yield* select(), id, 'Lesson');
        if (!isAvailable) return;
        yield* call(lookForEndElsewhere, id);
        yield* all([
          race({ known: call(waitForLastAttempt, id), late: delay(ATTEMPT_TIME) }),
          race({ known: call(waitForSlides, lesson), late: delay(MEMORY_TIME) }),
        ]);
        const asked = Number.parseInt(query.slideIndex ?? '', 10);
        const slideIndex = Number.isNaN(asked) ? undefined : asked;
        const openFrom = __router.isSplitViewLayout('lessonPlay') ? 'desktop' : 'mobile';
        yield* call(() => playerRegistry.untilClosed(id));
        isOpening = true;
        yield* put(lessonActions.openLesson(id, slideIndex, undefined, openFrom));
      } finally {
        // From then on the player says how far it is.
        if (isCovered && !isOpening) yield* put(lessonDialogActions.closeLessonLoadingDialog());
      }
    },
    loaded: ({ id }) => explainActivityLock(id, 'Lesson'),
    *renew({ id }) {
      const courseId = yield* select(lessonSelectors.getLessonCourseId(id));
      if (courseId) yield* renewCourseProgress(courseId);
    },
  }),
] as const;
