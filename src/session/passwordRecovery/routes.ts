import { route } from '@/core/router/records';
import { Upcoming } from '@/design/feedback/Upcoming';

export const passwordRecoveryRoutes = [
  route('forgotPassword', { component: Upcoming, stackIndex: 0, locked: true, isPublic: true }),
  route('magicLink', { component: Upcoming, stackIndex: 0, locked: true, isPublic: true }),
  route('resetPassword', { component: Upcoming, stackIndex: 0, locked: true, isPublic: true }),
] as const;
