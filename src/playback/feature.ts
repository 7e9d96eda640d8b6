import { feature } from '@/core/feature';
import { lessonDialogInitialState } from './loadingDialog/state';
import { initialOfflineState } from './offline/state';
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
