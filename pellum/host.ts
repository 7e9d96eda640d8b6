/** The player's end of the messages to and from the page that frames it. */

import { EventBus } from '@slides/EventBus';
import type { HostEvents, HostToPlayerMessage, PayloadOf, PlayerContext, PlayerEvents } from '@slides/messages';
import { settings } from './settings';

declare global {
  /** What the host handed over at the start. */
  var __: PlayerContext | undefined;
}

/** What the host says. */
export const playerBus = new EventBus<HostEvents>();

let hostOrigin = '';
/** What the host says while the lesson loads waits for the lesson. */
let waiting: HostToPlayerMessage[] | undefined = [];

/** As a file of the app's package, the player can only be framed by the app, and messages can't name their origins. */
const isFile = () => location.protocol === 'file:';

/** Whether a message comes from the page around the player, and that page may speak to it. */
export const isFromHost = ({ source, origin }: MessageEvent) =>
  source === window.parent && (isFile() || origin === location.origin || settings.HOSTS.includes(origin));

function parse(text: unknown): HostToPlayerMessage | undefined {
  try {
    const message = JSON.parse(String(text));
    return typeof message?.event === 'string' ? message : undefined;
  } catch {
    return undefined;
  }
}

const tell = ({ event, payload }: HostToPlayerMessage) => playerBus.emit(event, ...([payload] as unknown as []));

export function listenToHost(): void {
  window.addEventListener('message', (event) => {
    const message = isFromHost(event) ? parse(event.data) : undefined;
    if (!message) return;
    hostOrigin = event.origin;
    if (message.event === 'player-context') globalThis.__ = message.payload;
    if (waiting && message.event !== 'player-context') waiting.push(message);
    else tell(message);
  });
}

/** The lesson is on screen, and takes what the host has to say. */
export function hearHost(): void {
  const messages = waiting ?? [];
  waiting = undefined;
  messages.forEach(tell);
}

/** What the player says, for those of its own parts that go by it. */
export const publications = new EventBus<PlayerEvents>();

/** Without a host, as on a preview page, only the player itself hears it. */
export function publish<Name extends keyof PlayerEvents>(event: Name, ...args: PayloadOf<PlayerEvents, Name>) {
  publications.emit(event, ...args);
  if (!globalThis.__) return;
  const message = { lessonId: globalThis.__.slidedeck.id, event, payload: args[0] };
  window.parent.postMessage(JSON.stringify(message), isFile() ? '*' : hostOrigin);
}

/** Opens a page beside the lesson, which goes on. The host completes addresses such as "www.example.com". */
export function openOutside(url: string): void {
  const isWhole = /^(?:[a-z][a-z\d+.-]*:|[./?])/i.test(url);
  if (globalThis.__) publish('url-open', { url });
  else window.open(isWhole ? url : `https://${url}`, '_blank', 'noopener');
}
