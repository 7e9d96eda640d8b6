/** The player's end of the messages to and from the page that frames it. */

import type { HostEvents, HostToPlayerMessage, PayloadOf, PlayerContext, PlayerEvents } from '@slides/messages';
import { EventBus } from './framework/EventBus';
import { settings } from './settings';

declare global {
  /** What the host handed over at the start. */
  var __: PlayerContext | undefined;
}

/** What the host says. */
export const playerBus = new EventBus<HostEvents>();

let hostOrigin = '';

/** Whether a message comes from the page around the player, and that page may speak to it. */
export const isFromHost = ({ source, origin }: MessageEvent) =>
  source === window.parent && (origin === location.origin || settings.HOSTS.includes(origin));

function parse(text: unknown): HostToPlayerMessage | undefined {
  try {
    const message = JSON.parse(String(text));
    return typeof message?.event === 'string' ? message : undefined;
  } catch {
    return undefined;
  }
}

export function listenToHost(): void {
  window.addEventListener('message', (event) => {
    const message = isFromHost(event) ? parse(event.data) : undefined;
    if (!message) return;
    hostOrigin = event.origin;
    if (message.event === 'player-context') globalThis.__ = message.payload;
    playerBus.emit(message.event, ...([message.payload] as unknown as []));
  });
}

/** Without a host, as on a preview page, there is nobody to tell. */
export function publish<Name extends keyof PlayerEvents>(event: Name, ...[payload]: PayloadOf<PlayerEvents, Name>) {
  if (!globalThis.__) return;
  const message = { lessonId: globalThis.__.slidedeck.id, event, payload };
  window.parent.postMessage(JSON.stringify(message), hostOrigin);
}
