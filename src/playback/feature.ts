/*
 * Declares the playback feature: its address, the initial states of its slices and its early part.
 * The dynamic import keeps reducers and workflows out of this module's static imports.
 */
import { feature } from '@/core/feature';
import { initialOfflineState } from '@/courseware/offline/state';
import { lessonDialogInitialState } from './loadingDialog/state';
import { initialPellumState } from './player/state';

const addresses = {
  lessonPlay: '/lesson/:id/play',
} as const;

declare module '@/core/router/routes' {
  interface Addresses extends Readonly<typeof addresses> {}
}

export const playbackFeature = feature({
  addresses,
  slices: {
    offline: initialOfflineState,
    pellum: initialPellumState,
    lessonDialog: lessonDialogInitialState,
  },
  early: () => import('./early'),
});
