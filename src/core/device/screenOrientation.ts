import { bridge } from './bridge';

export const screenOrientation = {
  lockToPortrait(): void {
    // Browsers refuse a lock outside full screen, which is no failure.
    bridge.screen?.orientation?.lock?.('portrait').catch(() => undefined);
  },

  unlock: () => bridge.screen?.orientation?.unlock?.(),
};
