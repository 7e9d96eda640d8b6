/*
 * Ties the profile's address into the router's types and loads its routes on demand.
 */
import { feature } from '@/core/feature';

const addresses = {
  profile: '/profile',
} as const;

declare module '@/core/router/routes' {
  interface Addresses extends Readonly<typeof addresses> {}
}

export const profileFeature = feature({
  addresses,
  late: () => import('./late'),
});
