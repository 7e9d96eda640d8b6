import { configSelectors } from '@/core/config/selectors';
import { navigationActions as did } from '@/core/router/actions';
import { leadsTo, route } from '@/core/router/records';
import { put, select } from '@/core/store/effects';
import { toCourseOf } from '@/courseware/courses/origin';
import { lessonSelectors } from '@/courseware/lessons/selectors';
import { Upcoming } from '@/design/feedback/Upcoming';

export const lessonRoutes = [
  route('lesson', {
    component: Upcoming,
    stackIndex: 3,
    locked: true,
    splitViewLayout: {
      main: {
        toolbarBehaviour: 'transparent',
        getTitle: (state) => lessonSelectors.getTitle(state),
        getToolbarTextColor: lessonSelectors.getTextColor,
      },
      parents: ['course'],
    },
    entered: ({ id }) => did.didNavigateToLesson(id),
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
      const isRestricted = yield* select(configSelectors.getRestrictToLessonScreen);
      const query = isRestricted ? { restrictToLessonScreen: 'true' } : {};
      __router.navigate('lesson', { id: lesson, query }, true, isRestricted);
    },
  }),
  // The player cannot open at a slide yet.
  leadsTo('peerAuthoringLesson', ({ id }) => ({ routeName: 'lesson', params: { id } })),
] as const;
