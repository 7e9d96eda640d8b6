/*
 * Declares the addresses of the three settings screens up front, and imports the rest only when
 * `late` is called.
 */
import { feature } from '@/core/feature';

const addresses = {
  accountSettings: '/account-settings',
  linkAccounts: '/link-accounts',
  changePassword: '/change-password',
} as const;

declare module '@/core/router/routes' {
  // Derived from the object, so the types follow its names and paths.
  interface Addresses extends Readonly<typeof addresses> {}
}

export const accountSettingsFeature = feature({
  addresses,
  late: () => import('./late'),
});
