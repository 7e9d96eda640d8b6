import { EventBus } from '@slides/EventBus';

/**
 * The events of the bus, with their payloads. It connects parts of the app that do not import each other. The core knows
 * no feature, so each event is declared beside the code that sends it or listens to it:
 *
 *     declare module '@/core/eventBus' {
 *       interface AppEvents {
 *         'new-star': StarNews;
 *       }
 *     }
 */
export interface AppEvents {
  /** Nobody sees the app any longer, and somebody does again. */
  'pause-tracking': undefined;
  'resume-tracking': undefined;
}

export const AppEventBus = new EventBus<AppEvents>();
