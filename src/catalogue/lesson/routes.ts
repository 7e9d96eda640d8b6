/*
 * Routes for a lesson's start screen, and two entrances that draw nothing and send the learner on.
 * Loading the start screen waits for the lesson with its progress, reads it back from the store,
 * hands other lesson types to a route of their own, and ends with the ranking and the access
 * check. `launchLesson` fetches the lesson and then navigates to that screen, while
 * `peerAuthoringLesson` goes straight to play at one slide.
 */
import { configSelectors } from '@/core/config/selectors';
import { HostedWebviewUtils } from '@/core/hostingPage';
import { lazyWithRetry } from '@/core/lazyWithRetry';
import { hasSucceeded, waitForOutcome } from '@/core/requests/loads';
import { navigationActions as did } from '@/core/router/actions';
import { route } from '@/core/router/records';
import { put, select } from '@/core/store/effects';
import { toCourseOf } from '@/courseware/courses/origin';
import { lessonActions } from '@/courseware/lessons/actions';
import { lessonHelpers } from '@/courseware/lessons/helpers';
import { lessonSelectors } from '@/courseware/lessons/selectors';
import type { Lesson } from '@/courseware/lessons/state';
import { explainActivityLock, loadActivityAccess } from '@/courseware/lessons/workflows';
import { slideProgressActions } from '@/courseware/slideProgress/actions';
import { loadLessonPlayAhead } from '@/playback/lessonPlay/routes';
import { getLessonOrFetch } from '@/playback/lessonRoad/workflows';
import { socialLearningActions } from '@/social/slideComments/actions';

const tellOfLesson = () => HostedWebviewUtils.triggerEvent('startLessonRendered');

/**
 * A lesson without a course has no ranking to ask for. The request is only put, so nothing waits
 * for its answer.
 */
function* loadRanking({ courseId }: Lesson) {
  if (courseId) yield* put(lessonActions.fetchCourseLeaderboard(courseId));
}

export const lessonRoutes = [
  route('lesson', {
    component: lazyWithRetry(() => import('./Lesson'), 'Lesson'),
    stackIndex: 3,
    locked: true,
    splitViewLayout: {
      main: {
        toolbarBehaviour: 'transparent',
        hasFullPicture: true,
        getTitle: (state, { id }) => lessonSelectors.getTitle(state, id),
        getToolbarTextColor: (state, { id }) => lessonSelectors.getTextColor(state, id),
      },
      parents: ['course'],
    },
    entered: ({ id }) => did.didNavigateToLesson(id),
    *load({ id, query }) {
      yield* put(socialLearningActions.fetchSocialLearningSummary(id));
      // The wait has to come before the select below, which reads what this request has left in
      // the store.
      const outcome = yield* waitForOutcome(lessonActions.fetchLessonWithProgress(id));
      const lesson = lessonSelectors.getLesson(id, yield* select());
      // The screen says what went wrong.
      if (!lesson) return false;
      // Checked before the outcome: a stored lesson of another type is sent on, with its query,
      // even when this request failed.
      if (lesson.lessonType !== 'Lesson') {
        return lessonHelpers.toRoute(id, lesson.lessonType, query);
      }
      // The store may hold the lesson from an earlier visit, so finding it does not prove that
      // this request succeeded.
      if (!hasSucceeded(outcome)) return false;
      loadLessonPlayAhead(lesson);
      yield* loadRanking(lesson);
      return yield* loadActivityAccess(id, 'Lesson');
    },
    *loaded({ id }) {
      tellOfLesson();
      yield* explainActivityLock(id, 'Lesson');
    },
    *renew({ id }) {
      // Nothing is renewed for a lesson that never reached the store.
      if (!lessonSelectors.getLesson(id, yield* select())) return;
      // It may have been played meanwhile. The result comes first: with neither that nor its run, it would seem undone.
      yield* waitForOutcome(lessonActions.fetchLessonsProgress([id]));
      yield* put(lessonActions.fetchLessonAttempt(id));
      yield* put(slideProgressActions.fetchSlidesProgress([id]));
      // And what it waits for may have been done.
      yield* loadActivityAccess(id, 'Lesson');
    },
    parent: toCourseOf(lessonSelectors.getLesson),
    searchItemType: 'Lesson',
  }),
  route('launchLesson', {
    component: () => null,
    stackIndex: 0,
    locked: true,
    entered: ({ query }) => did.didNavigateToLaunchLesson(query.lesson ?? ''),
    *load({ query: { lesson } }) {
      if (!lesson) {
        yield* put(did.fallbackDefaultRoute());
        return;
      }
      // The outcome is not looked at: the lesson route loads for itself and deals with a failure
      // there.
      yield* waitForOutcome(lessonActions.fetchLessonWithProgress(lesson, false));
      const isRestricted = yield* select(configSelectors.getRestrictToLessonScreen);
      // Query values are text, hence 'true' and not a boolean. Without the restriction the key is
      // left out altogether.
      const query = isRestricted ? { restrictToLessonScreen: 'true' } : {};
      __router.navigate('lesson', { id: lesson, query }, true, isRestricted);
    },
  }),
  // Links to what learners have shown on a slide open the lesson there.
  route('peerAuthoringLesson', {
    component: () => null,
    stackIndex: 0,
    locked: true,
    *load({ id, slideId }) {
      const lesson = yield* getLessonOrFetch(id);
      // Also true when no lesson was found, as `undefined` is not 'Lesson'. The lesson route then
      // takes over with the same id.
      if (lesson?.lessonType !== 'Lesson') {
        return { routeName: 'lesson', params: { id } };
      }
      tellOfLesson();
      yield* loadRanking(lesson);
      // The index travels in the query as text: 3 becomes '3'.
      const slideIndex = String(lessonHelpers.findSlideIndexBySlideId(lesson, slideId));
      return { routeName: 'lessonPlay', params: { id, query: { slideIndex } } };
    },
  }),
] as const;
