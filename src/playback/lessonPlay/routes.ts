import { navigationActions as did } from '@/core/router/actions';
import { route } from '@/core/router/records';
import { Upcoming } from '@/design/feedback/Upcoming';

export const lessonPlayRoutes = [
  route('lessonPlay', {
    component: Upcoming,
    stackIndex: 4,
    locked: true,
    splitViewLayout: { main: { toolbarBehaviour: 'none' }, parents: [] },
    entered: ({ id, query }) => did.didNavigateToLessonPlay(id, query.slideIndex),
  }),
] as const;
