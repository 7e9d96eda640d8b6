import { useSyncExternalStore } from 'react';
import { AppEventBus } from '@/core/eventBus';

declare module '@/core/eventBus' {
  interface AppEvents {
    'line-back': undefined;
  }
}

let count = 0;
AppEventBus.on('line-back', () => {
  count += 1;
});
const subscribe = (listener: () => void) => AppEventBus.on('line-back', listener);

/**
 * How often the line has come back. What a component could not load by itself is worth another try then. What its route
 * loads comes again without it.
 */
export const useLineReturns = (): number => useSyncExternalStore(subscribe, () => count);
