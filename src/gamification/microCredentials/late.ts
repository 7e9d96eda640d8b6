import { route } from '@/core/router/records';
import { Upcoming } from '@/design/feedback/Upcoming';
import { titled, to } from '@/session/routeParts';

export const routes = [
  route('microCredentials', {
    component: Upcoming,
    stackIndex: 2,
    viewLayout: titled('micro-credentials.title'),
    parent: to('performance'),
  }),
] as const;
