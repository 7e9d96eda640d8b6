import { navigationActions as did } from '@/core/router/actions';
import { route } from '@/core/router/records';
import { Upcoming } from '@/design/feedback/Upcoming';
import { beforeSignIn } from '../login/routes';

export const registrationRoutes = [
  route('register', {
    component: Upcoming,
    stackIndex: 0,
    locked: true,
    splitViewLayout: beforeSignIn,
    isPublic: true,
    entered: ({ code, query }) => did.didNavigateToRegister(code, query.email, query.courseId),
  }),
] as const;
