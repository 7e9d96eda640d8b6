/*
 * Declares the three settings routes with `Upcoming` as their component; names, stack indexes and
 * locks equal those in `late`, where the screens are.
 */
import { route } from '@/core/router/records';
import { Upcoming } from '@/design/feedback/Upcoming';
import { titled, to } from '../routeParts';

export const accountSettingsRoutes = [
  route('accountSettings', {
    component: Upcoming,
    stackIndex: 1,
    viewLayout: titled('profile.account-settings'),
    parent: to('profile'),
  }),
  route('linkAccounts', { component: Upcoming, stackIndex: 2, locked: true }),
  route('changePassword', { component: Upcoming, stackIndex: 2, locked: true }),
] as const;
