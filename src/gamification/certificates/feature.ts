/*
 * Registers the address and the initial state of the certificates list at once, and leaves the
 * reducer, workflows and screen to a later import.
 */
import { feature } from '@/core/feature';
import { initialAwardedCertificatesState } from './state';

const addresses = {
  awardedCertificates: '/awarded-certificates',
} as const;

declare module '@/core/router/routes' {
  interface Addresses extends Readonly<typeof addresses> {}
}

export const certificateFeature = feature({
  addresses,
  slices: { courseware: { awardedCertificates: initialAwardedCertificatesState } },
  late: () => import('./late'),
});
