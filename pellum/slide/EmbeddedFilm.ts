import { isRecord } from '@slides/utilities';
import { embeddedFilms, type Film } from './media';

/** No service plays faster than this, times the usual pace. */
const fastest = 2;

/**
 * The player of another service, in a frame. The two speak by messages, so that none of its code runs among the slides.
 * What it says becomes the events that a film of the lesson has, on the frame.
 */
abstract class EmbeddedFilm implements Film {
  paused = true;
  muted: boolean;
  readonly volume = 1;
  readonly seeking = false;
  protected readonly address: URL;
  /** Where it is, and where it ends, in seconds. */
  private time?: number;
  protected duration?: number;
  /** When it last said where it is. */
  private heardAt = 0;

  constructor(
    protected readonly frame: HTMLIFrameElement,
    gone: AbortSignal,
  ) {
    this.address = new URL(frame.src);
    this.muted = ['mute', 'muted', 'background'].some((name) => this.address.searchParams.get(name) === '1');
    window.addEventListener('message', (event) => this.receive(event), { signal: gone });
    // It may be there already, or still be on its way.
    frame.addEventListener('load', () => this.greet(), { signal: gone });
    this.greet();
  }

  protected abstract readonly greeting: object;
  protected abstract seek(time: number): void;
  protected abstract hear(message: Record<string, unknown>): void;
  abstract pause(): void;
  abstract play(): Promise<void>;

  private greet(): void {
    // Until the service's page is there, the frame has another origin.
    this.frame.contentWindow?.postMessage(JSON.stringify(this.greeting), '*');
  }

  protected send(message: object): void {
    this.frame.contentWindow?.postMessage(JSON.stringify(message), this.address.origin);
  }

  private receive({ source, origin, data }: MessageEvent): void {
    if (source !== this.frame.contentWindow || origin !== this.address.origin) return;
    try {
      const message = typeof data === 'string' ? JSON.parse(data) : data;
      if (isRecord(message)) this.hear(message);
    } catch {
      // Whatever else the service's page says is not for the slide.
    }
  }

  protected tell(type: 'canplay' | 'play' | 'pause' | 'timeupdate' | 'volumechange' | 'seeking' | 'ended' | 'error') {
    this.frame.dispatchEvent(new Event(type));
  }

  /** It takes commands. */
  protected onReady(): void {
    embeddedFilms.set(this.frame, this);
    this.tell('canplay');
  }

  get currentTime(): number {
    return this.time ?? 0;
  }

  set currentTime(time: number) {
    this.time = time;
    this.seek(time);
  }

  /** Nobody says that the learner has moved it: then it is further on than it can have come by itself. */
  protected onTime(time: unknown): void {
    if (typeof time !== 'number' || (this.paused && this.time === undefined)) return;
    const now = performance.now();
    const played = this.paused ? 0 : ((now - this.heardAt) / 1000) * fastest;
    // It begins wherever its address says.
    const hasJumped = this.time !== undefined && time > this.time + played + 1;
    this.heardAt = now;
    this.time = time;
    if (hasJumped) this.tell('seeking');
    this.tell('timeupdate');
  }

  protected onPlay(): void {
    this.paused = false;
    this.heardAt = performance.now();
    this.tell('play');
  }

  protected onPause(): void {
    this.paused = true;
    this.tell('pause');
  }

  /** A learner who has only moved the video to its end may have been sent back. */
  protected onEnded(): void {
    this.onTime(this.duration);
    this.onPause();
    if (!this.duration || this.currentTime >= this.duration) this.tell('ended');
  }
}

class YoutubeFilm extends EmbeddedFilm {
  protected readonly greeting = { event: 'listening', id: 1 };
  private state?: unknown;

  private command(func: string, ...args: unknown[]): void {
    this.send({ event: 'command', func, args });
  }

  async play(): Promise<void> {
    this.command('playVideo');
  }

  pause(): void {
    this.command('pauseVideo');
  }

  protected seek(time: number): void {
    this.command('seekTo', time, true);
  }

  /** States come as changes and among other news: each counts once. */
  protected hear({ event, info }: Record<string, unknown>): void {
    if (event === 'onReady' || event === 'initialDelivery') {
      // The service tells failures only when asked to.
      this.command('addEventListener', 'onError');
      this.onReady();
    }
    if (event === 'onError') this.tell('error');
    const news = isRecord(info) ? info : { playerState: event === 'onStateChange' ? info : undefined };
    const { duration, currentTime, muted, playerState } = news as Record<string, unknown>;
    if (duration) this.duration = Math.min(Number(duration), Number(this.address.searchParams.get('end')) || Infinity);
    if (typeof muted === 'boolean' && muted !== this.muted) {
      this.muted = muted;
      this.tell('volumechange');
    }
    this.onTime(currentTime);
    if (playerState === undefined || playerState === this.state) return;
    this.state = playerState;
    if (playerState === 0) this.onEnded();
    if (playerState === 1) this.onPlay();
    if (playerState === 2) this.onPause();
  }
}

/** The service has renamed the end of a video, and understands both names or one of them. */
const ends = ['ended', 'finish'];

class VimeoFilm extends EmbeddedFilm {
  protected readonly greeting = { method: 'ping' };

  async play(): Promise<void> {
    this.send({ method: 'play' });
  }

  pause(): void {
    this.send({ method: 'pause' });
  }

  protected seek(time: number): void {
    this.send({ method: 'setCurrentTime', value: time });
  }

  protected hear({ event, method, data }: Record<string, unknown>): void {
    const news = isRecord(data) ? data : {};
    // "ready" may have come before anyone listened. Then the service still answers the ping.
    if ((event === 'ready' || method === 'ping') && !embeddedFilms.has(this.frame)) {
      for (const value of ['play', 'pause', 'timeupdate', ...ends]) this.send({ method: 'addEventListener', value });
      this.onReady();
    }
    if (news.duration) this.duration = Number(news.duration);
    if (event === 'play') this.onPlay();
    if (event === 'timeupdate') this.onTime(news.seconds);
    if (event === 'pause') this.onPause();
    if (ends.includes(String(event))) this.onEnded();
    // A command that is refused, as playing before any touch, is no reason to give the video up.
    if (event === 'error' && !news.method) this.tell('error');
  }
}

export function speakWith(frame: HTMLIFrameElement, gone: AbortSignal): void {
  const Service = new URL(frame.src).hostname === 'player.vimeo.com' ? VimeoFilm : YoutubeFilm;
  new Service(frame, gone);
}
