import { route } from '@/core/router/records';
import { Upcoming } from '@/design/feedback/Upcoming';
import { titled } from '@/session/routeParts';

export const routes = [
  route('notifications', { component: Upcoming, stackIndex: 1, viewLayout: titled('notifications.title') }),
] as const;
