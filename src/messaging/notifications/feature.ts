/*
 * Registers the address of the notifications screen and leaves its routes to a late import.
 */
import { feature } from '@/core/feature';

const addresses = {
  notifications: '/notifications',
} as const;

declare module '@/core/router/routes' {
  interface Addresses extends Readonly<typeof addresses> {}
}

export const notificationFeature = feature({
  addresses,
  late: () => import('./late'),
});
