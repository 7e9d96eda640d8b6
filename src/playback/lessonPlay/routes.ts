import { lazyWithRetry } from '@/core/lazyWithRetry';
import { Monitoring } from '@/core/monitoring/monitoring';
import { navigationActions as did } from '@/core/router/actions';
import { route } from '@/core/router/records';
import { put, select, take } from '@/core/store/effects';
import { lessonActions, lessonActivityActions } from '@/courseware/lessons/actions';
import { lessonActivitySelectors } from '@/courseware/lessons/activities';
import { getLessonOrFetch } from '../lessonRoad/workflows';
import { pellumActions } from '../player/actions';
import { LESSON_PLAYER_CONTAINER_ID } from '../player/LessonPlayer';

export const lessonPlayRoutes = [
  route('lessonPlay', {
    component: lazyWithRetry(() => import('./LessonPlay'), 'LessonPlay'),
    stackIndex: 4,
    locked: true,
    splitViewLayout: { main: { toolbarBehaviour: 'none' }, parents: [] },
    entered: ({ id, query }) => did.didNavigateToLessonPlay(id, query.slideIndex),
    *load({ id, query }) {
      yield* take(pellumActions.domIsReady);
      if (!(yield* getLessonOrFetch(id))) {
        Monitoring.captureEvent("Opened a lesson play that doesn't exist", 'error', { lessonId: id });
        __router.navigate('home', {});
        return;
      }
      yield* put(lessonActivityActions.didOpenLessonActivity(id, 'Lesson'));
      yield* take(lessonActivityActions.didOpenLessonActivityCompleted);
      const isAvailable = lessonActivitySelectors.isLessonAvailableForActivity(yield* select(), id, 'Lesson');
      if (!isAvailable) return;
      const slideIndex = Number.parseInt(query.slideIndex ?? '', 10) || 0;
      const openFrom = __router.isSplitViewLayout('lessonPlay') ? 'desktop' : 'mobile';
      yield* put(lessonActions.openLesson(id, slideIndex, undefined, `#${LESSON_PLAYER_CONTAINER_ID}`, openFrom));
    },
  }),
] as const;
