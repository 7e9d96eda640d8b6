import { IS_DEVICE_BUILD } from '@/core/device/deviceBuild';
import { feature } from '@/core/feature';

/** Only devices store lessons. A press is answered at once, so it is there early. */
export const offlineFeature = feature({
  early: async () => (IS_DEVICE_BUILD ? { watchers: [(await import('./workflows')).downloadWatchers] } : {}),
});
