import { EventBus } from '@slides/EventBus';

/**
 * What parts of the app that do not know each other tell on the bus, by name, with its payload. The core knows no
 * feature: whoever hears of something, or tells it, adds it beside that code:
 *
 *     declare module '@/core/eventBus' {
 *       interface AppEvents {
 *         'new-star': StarNews;
 *       }
 *     }
 */
// biome-ignore lint/suspicious/noEmptyInterface: features fill it by declaration merging
export interface AppEvents {}

export const AppEventBus = new EventBus<AppEvents>();
