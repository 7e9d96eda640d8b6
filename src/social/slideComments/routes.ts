/*
 * Declares the list and the slide screen with `Upcoming` as their component. Names, stack indexes,
 * locks and parents match the routes in `late.ts`, so these must change together. Loading, the
 * detail beside the list and the colours taken from the lesson exist only there.
 */
import { navigationActions as did } from '@/core/router/actions';
import { route } from '@/core/router/records';
import { Upcoming } from '@/design/feedback/Upcoming';

export const slideCommentRoutes = [
  route('socialLearning', {
    component: Upcoming,
    stackIndex: 4,
    locked: true,
    splitViewLayout: { main: { toolbarBehaviour: 'sticky' }, parents: [] },
    entered: ({ lessonId }) => did.didNavigateToSocialLearning(lessonId),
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
    parent: ({ lessonId }) => ({ routeName: 'socialLearning', params: { lessonId } }),
  }),
] as const;
