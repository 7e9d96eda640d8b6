import { route } from '@/core/router/records';
import { Upcoming } from '@/design/feedback/Upcoming';
import { quizLayout } from '@/session/routeParts';

export const routes = [
  route('brainBoost', { component: Upcoming, stackIndex: 1, locked: true, splitViewLayout: quizLayout }),
] as const;
