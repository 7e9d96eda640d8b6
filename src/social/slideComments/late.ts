/*
 * Defines the list of commented slides in a lesson and the screen of one such slide, with the data
 * both need. Either route runs `loadComments`, which asks for the summary, the lesson and its
 * comments. The titles, colours and the slide to open beside the list are then read from the store
 * by selectors. The way back leads from slide to list to lesson.
 */
import { lazyWithRetry } from '@/core/lazyWithRetry';
import { waitForOutcome } from '@/core/requests/loads';
import { navigationActions as did } from '@/core/router/actions';
import { route } from '@/core/router/records';
import type { RouteMatch } from '@/core/router/routes';
import { all, put, type Step, select } from '@/core/store/effects';
import { lessonActions } from '@/courseware/lessons/actions';
import { lessonSelectors } from '@/courseware/lessons/selectors';
import { socialLearningActions } from './actions';
import { socialLearningSelectors } from './selectors';

const toLesson = ({ lessonId }: { lessonId: string }): RouteMatch => ({
  routeName: 'lesson',
  params: { id: lessonId },
});

function* loadComments({ lessonId }: { lessonId: string }): Step<RouteMatch | undefined> {
  // Where comments are switched off, nothing is requested and the lesson's address is the result.
  if (!(yield* select(socialLearningSelectors.isSocialLearningEnabled))) return toLesson({ lessonId });
  // Only dispatched, not waited for: a slow or failed summary doesn't hold up the screen.
  yield* put(socialLearningActions.fetchSocialLearningSummary(lessonId));
  // Waits, since a wide window opens the first slide with comments beside the list.
  yield* all([
    waitForOutcome(lessonActions.fetchLessonWithProgress(lessonId)),
    waitForOutcome(socialLearningActions.fetchAllCommentsForALesson(lessonId)),
  ]);
  return undefined;
}

export const routes = [
  route('socialLearning', {
    component: lazyWithRetry(() => import('./SocialLearningLesson'), 'SocialLearningLesson'),
    stackIndex: 4,
    locked: true,
    splitViewLayout: {
      main: {
        toolbarBehaviour: 'sticky',
        getTitle: (state, { lessonId }) => lessonSelectors.getTitle(state, lessonId),
        getToolbarTextColor: (state, { lessonId }) => lessonSelectors.getTextColor(state, lessonId),
        getToolbarBackground: (state, { lessonId }) => socialLearningSelectors.getBackground(state, lessonId),
      },
      parents: [],
    },
    entered: ({ lessonId }) => did.didNavigateToSocialLearning(lessonId),
    load: loadComments,
    parent: toLesson,
    // Takes the first slide that still exists in the lesson. If there is none, the result is
    // undefined and there is no detail to open.
    detail({ lessonId }, state) {
      const [first] = socialLearningSelectors.getCommentedSlides(lessonId)(state);
      return first && { routeName: 'socialLearningSlide', params: { lessonId, slideId: first.id } };
    },
  }),
  route('socialLearningSlide', {
    component: lazyWithRetry(() => import('./SocialLearningSlide'), 'SocialLearningSlide'),
    stackIndex: 5,
    locked: true,
    splitViewLayout: {
      main: { toolbarBehaviour: 'transparent', getToolbarTextColor: () => 'black' },
      parents: ['socialLearning'],
    },
    entered: ({ lessonId }) => did.didNavigateToSocialLearning(lessonId),
    load: loadComments,
    parent: ({ lessonId }) => ({ routeName: 'socialLearning', params: { lessonId } }),
  }),
] as const;
