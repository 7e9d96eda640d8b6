import { type PlayerEvents, type PlayerToHostMessage, slidedeckEventPrefix } from '@slides/messages';
import { AppEventBus } from '@/core/eventBus';

/** What players say, under the id of what each one plays. */
type PlayerNews = {
  [Name in keyof PlayerEvents as `${ReturnType<typeof slidedeckEventPrefix>}:${Name}`]: PlayerEvents[Name];
};

declare module '@/core/eventBus' {
  interface AppEvents extends PlayerNews {}
}

export type PlayerListeners = { [Name in keyof PlayerEvents]?: (payload: PlayerEvents[Name]) => unknown };

/** Tells everybody who listens what a player has said. */
export const passOn = ({ lessonId, event, payload }: PlayerToHostMessage): void =>
  AppEventBus.emit(`${slidedeckEventPrefix(lessonId)}:${event}`, ...([payload] as unknown as []));

/** Hears what the player of a lesson or quiz says, until the signal aborts. */
export function listenToPlayer(id: string, listeners: PlayerListeners, signal: AbortSignal): void {
  for (const [name, listener] of Object.entries(listeners)) {
    AppEventBus.on(`${slidedeckEventPrefix(id)}:${name as keyof PlayerEvents}`, listener as () => void, signal);
  }
}
