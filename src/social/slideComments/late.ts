import { navigationActions as did } from '@/core/router/actions';
import { route } from '@/core/router/records';
import { put } from '@/core/store/effects';
import { lessonActions } from '@/courseware/lessons/actions';
import { Upcoming } from '@/design/feedback/Upcoming';
import { socialLearningActions } from './actions';
import { socialLearningSelectors } from './selectors';

function* loadComments({ lessonId }: { lessonId: string }) {
  yield* put(lessonActions.fetchLessonWithProgress(lessonId));
  yield* put(socialLearningActions.fetchSocialLearningSummary(lessonId));
  yield* put(socialLearningActions.fetchAllCommentsForALesson(lessonId));
}

export const routes = [
  route('socialLearning', {
    component: Upcoming,
    stackIndex: 4,
    locked: true,
    splitViewLayout: {
      main: {
        toolbarBehaviour: 'sticky',
        getTitle: socialLearningSelectors.getTitle,
        getToolbarTextColor: socialLearningSelectors.getTextColor,
        getToolbarBackground: socialLearningSelectors.getBackground,
      },
      parents: [],
    },
    entered: ({ lessonId }) => did.didNavigateToSocialLearning(lessonId),
    load: loadComments,
    parent: ({ lessonId }) => ({ routeName: 'lesson', params: { id: lessonId } }),
  }),
  route('socialLearningSlide', {
    component: Upcoming,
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
