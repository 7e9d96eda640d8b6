/*
 * Registers the micro-credentials feature with its address and its initial state under
 * `courseware`.
 */
import { feature } from '@/core/feature';
import { initialMicroCredentialsState } from './state';

const addresses = {
  microCredentials: '/micro-credentials',
} as const;

declare module '@/core/router/routes' {
  interface Addresses extends Readonly<typeof addresses> {}
}

export const microCredentialFeature = feature({
  addresses,
  slices: { courseware: { microCredentials: initialMicroCredentialsState } },
  // The dynamic import keeps this code out of the initial load.
  late: () => import('./late'),
});
