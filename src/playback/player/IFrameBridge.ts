import {
  createPlayerMessage,
  type HostToPlayerMessage,
  type PlayerToHostMessage,
  sanitizePlayerJson,
} from '@slides/messages';
import { platform } from '@/core/device/platform';
import { statusBar } from '@/core/device/statusBar';
import { Monitoring } from '@/core/monitoring/monitoring';
import { passOn } from './playerEvents';

const FRAME_ID = 'lesson-iframe';
const KEYBOARD_MARGIN = 30;
const FILES = 'file://';

/**
 * What a lesson may do: everything that learning packages and embedded pages need. Only the app's own place it may not
 * take: whatever a learner presses in it, the page with the app's address stays the app.
 */
const RIGHTS = [
  'allow-scripts',
  'allow-same-origin',
  'allow-forms',
  'allow-modals',
  'allow-popups',
  'allow-popups-to-escape-sandbox',
  'allow-downloads',
  'allow-presentation',
  'allow-orientation-lock',
  'allow-pointer-lock',
  'allow-storage-access-by-user-activation',
];

/** As messages name it, also that of a page of the app's package: "ionic://localhost" or "file://". */
function originOf(address: string): string {
  const { protocol, host } = new URL(address, location.href);
  return `${protocol}//${host}`;
}

function parse(text: unknown): PlayerToHostMessage | undefined {
  if (typeof text !== 'string') return undefined;
  try {
    const message = JSON.parse(text);
    return typeof message?.lessonId === 'string' && typeof message.event === 'string' ? message : undefined;
  } catch {
    // Not a message of the player: other scripts post to this window too.
    return undefined;
  }
}

/** The frame in which the player runs, and what goes in and out of it. */
export class IFrameBridge {
  private iFrameElement?: HTMLIFrameElement;
  /** A frame that has been removed no longer tells which window was its own, and some of its messages are on their way. */
  private playerWindow?: Window | null;
  private playerOrigin = '';
  private isDestroyed = false;

  constructor(private readonly parentElement: Element) {}

  /** Resolves once the player's page is there. */
  createIframe(url: string): Promise<void> {
    const frame = document.createElement('iframe');
    frame.id = FRAME_ID;
    frame.src = url;
    this.playerOrigin = originOf(url);
    frame.title = __l10n.t('lesson.content');
    frame.allowFullscreen = true;
    frame.setAttribute('sandbox', RIGHTS.join(' '));
    // Pictures of a whole room follow the tilt of the phone, and learning packages report as they are left.
    frame.allow = 'autoplay; accelerometer; gyroscope; unload';
    frame.className = 'hidden';
    const name = platform.get();
    frame.dataset.platform = name.includes('browser') ? 'browser' : name;
    return new Promise((loaded, failed) => {
      const fail = (report: string) => (err: unknown) => {
        Monitoring.captureEvent(report, 'fatal', { err });
        this.destroyIframe();
        failed(err);
      };
      frame.addEventListener('load', () => {
        this.addListeners();
        frame.classList.remove('hidden');
        statusBar.hide();
        loaded();
      });
      frame.addEventListener('error', fail('iframe-bridge fail to load iframe'));
      frame.addEventListener('abort', fail('iframe-bridge aborted'));
      setTimeout(() => {
        if (this.isDestroyed) return;
        this.iFrameElement = frame;
        this.parentElement.append(frame);
        this.playerWindow = frame.contentWindow;
      });
    });
  }

  /** For a page that hasn't come, or not whole. Whatever it has still said is for nobody: the next one begins anew. */
  reload(onLoad: () => void): void {
    const frame = this.iFrameElement;
    if (!frame) return;
    this.removeListeners();
    frame.addEventListener('load', onLoad, { once: true });
    // A new address would be a step of its own for the back button.
    frame.contentWindow?.location.replace(frame.src);
  }

  focus = (): void => this.iFrameElement?.focus();
  hide = (): void => this.iFrameElement?.classList.add('hidden');

  sendMessage = (message: HostToPlayerMessage): void => {
    const playerWindow = this.iFrameElement?.contentWindow;
    if (!playerWindow) {
      Monitoring.captureEvent('Could not find iframe.contentWindow. Reselecting element.', 'error', { code: message });
      return;
    }
    const text = message.event === 'player-context' ? sanitizePlayerJson(message) : JSON.stringify(message);
    // Files can't be posted to by name.
    playerWindow.postMessage(text, this.playerOrigin === FILES ? '*' : this.playerOrigin);
  };

  /**
   * Other pages post to this window too, and may have opened it. Of a frame that is gone when its last message arrives,
   * only the origin is told. "null" names nobody: any page can speak so, and only files have no better name.
   */
  private isFromPlayer({ source, origin }: MessageEvent): boolean {
    const isPlayer = origin === this.playerOrigin || (this.playerOrigin === FILES && origin === 'null');
    return isPlayer && (!source || source === this.playerWindow);
  }

  handleMessageEvents = (event: MessageEvent): void => {
    const message = this.isFromPlayer(event) ? parse(event.data) : undefined;
    if (!message) return;
    try {
      passOn(message);
    } catch (error) {
      Monitoring.captureEvent('Exception on posting a message in iframe_bridge', 'error', {
        eventData: event.data,
        error,
      });
    }
  };

  /** A page that the browser keeps comes back with its lesson. */
  handleUnloadWindow = ({ persisted }: PageTransitionEvent): void => {
    if (!persisted) this.sendMessage(createPlayerMessage('ks-closed'));
  };

  handleWillShowKeyboard = (event: Event): void => {
    const { keyboardHeight = 0 } = event as Event & { keyboardHeight?: number };
    this.iFrameElement?.style.setProperty('padding-bottom', `${keyboardHeight + KEYBOARD_MARGIN}px`);
  };
  handleWillHideKeyboard = (): void => this.iFrameElement?.style.setProperty('padding-bottom', '0px');

  private get listeners(): [string, (event: never) => void][] {
    const all: [string, (event: never) => void][] = [
      ['message', this.handleMessageEvents],
      ['pagehide', this.handleUnloadWindow],
    ];
    if (platform.get() === 'Android') {
      all.push(['keyboardWillShow', this.handleWillShowKeyboard], ['keyboardWillHide', this.handleWillHideKeyboard]);
    }
    return all;
  }
  private addListeners(): void {
    for (const [name, listener] of this.listeners) window.addEventListener(name, listener as EventListener);
  }
  private removeListeners(): void {
    for (const [name, listener] of this.listeners) window.removeEventListener(name, listener as EventListener);
  }

  /** Resolves once everything is heard that the player says as it goes: browsers let it speak while its frame is removed. */
  removeIframe(): Promise<void> {
    this.iFrameElement?.remove();
    const { port1, port2 } = new MessageChannel();
    return new Promise((heard) => {
      port1.onmessage = () => heard(port1.close());
      port2.postMessage('');
    });
  }

  destroyIframe(): void {
    this.isDestroyed = true;
    statusBar.show();
    this.removeListeners();
    this.iFrameElement?.remove();
    this.iFrameElement = undefined;
  }
}
