import { EmbedView } from '@pellum/slide/EmbedView';
import type { EmbedFooter } from '../vimeo-video-embed/template';
import { youtubeVideoEmbedTemplate } from './template';

/** What the service's player calls its states. */
const states: Record<number, 'onEnded' | 'onPlay' | 'onPause'> = { 0: 'onEnded', 1: 'onPlay', 2: 'onPause' };

export class YoutubeVideoEmbedView extends EmbedView<'youtube-video-embed', EmbedFooter> {
  protected readonly template = youtubeVideoEmbedTemplate;
  protected readonly host = '.yt-player';
  private playerState?: unknown;

  protected get address(): URL {
    const { videoId = '', startTime, endTime } = this.data;
    const address = new URL(`https://www.youtube.com/embed/${encodeURIComponent(videoId)}`);
    const query = { enablejsapi: 1, playsinline: 1, rel: 0, origin: location.origin, start: startTime, end: endTime };
    for (const [name, value] of Object.entries(query)) if (value) address.searchParams.set(name, String(value));
    return address;
  }

  protected override greet(): void {
    this.send({ event: 'listening', id: this.id });
  }

  override render(): void {
    super.render();
    this.onEvent('error', '.yt-thumb', (still) => still.classList.add('missing'));
  }

  protected override extras() {
    return { skipButton: this.canSkip, continueBtnText: this.skipText };
  }

  private command(func: string, ...args: string[]): void {
    this.send({ event: 'command', func, args });
  }

  /** Failures are told only to who asks for them. */
  protected override onReady(): void {
    this.command('addEventListener', 'onError');
    super.onReady();
  }

  protected play(): void {
    this.command('playVideo');
  }

  protected pause(): void {
    this.command('pauseVideo');
  }

  /** States come as changes and among other news: each counts once. */
  protected hear({ event, info }: Record<string, unknown>): void {
    if (event === 'onReady' || event === 'initialDelivery') this.onReady();
    if (event === 'onError') this.onError();
    const state = event === 'onStateChange' ? info : (info as { playerState?: number } | undefined)?.playerState;
    if (state === undefined || state === this.playerState) return;
    this.playerState = state;
    const step = states[Number(state)];
    if (step) this[step]();
  }
}
