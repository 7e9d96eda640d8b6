import { navigationActions as did } from '@/core/router/actions';
import { route } from '@/core/router/records';
import { Upcoming } from '@/design/feedback/Upcoming';
import { quizLayout } from '@/session/routeParts';

export const routes = [
  route('rapidRefresh', {
    component: Upcoming,
    stackIndex: 1,
    locked: true,
    splitViewLayout: quizLayout,
    entered: ({ id, session }) => did.didNavigateToRapidRefresh(id, Number(session)),
  }),
] as const;
