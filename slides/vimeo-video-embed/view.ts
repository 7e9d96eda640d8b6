import { EmbedView } from '@pellum/slide/EmbedView';
import { type EmbedFooter, vimeoVideoEmbedTemplate } from './template';

/** The service has renamed the end of a video, and understands both names or one of them. */
const ends = ['ended', 'finish'];

export class VimeoVideoEmbedView extends EmbedView<'vimeo-video-embed', EmbedFooter> {
  protected readonly template = vimeoVideoEmbedTemplate;
  protected readonly host = '.vimeo-player';
  private readonly videoId = encodeURIComponent(this.data.videoId ?? '');
  protected readonly address = new URL(`https://player.vimeo.com/video/${this.videoId}?api=1`);

  override render(): void {
    super.render();
    this.showStill();
  }

  /** The service knows the address of the video's still picture. */
  private async showStill(): Promise<void> {
    const picture = this.find('.vimeo-thumb') as HTMLImageElement;
    try {
      const video = encodeURIComponent(`https://vimeo.com/${this.videoId}`);
      const answer = await fetch(`https://vimeo.com/api/oembed.json?url=${video}`, { signal: this.gone });
      const { thumbnail_url: still } = await answer.json();
      if (!/^https:\/\//.test(still)) throw new Error('The video has no still picture');
      picture.src = still;
      picture.classList.add('show');
    } catch {
      this.element.classList.add('thumb-false');
    }
  }

  protected override extras() {
    return { skipButton: this.canSkip, continueBtnText: this.skipText };
  }

  protected play(): void {
    this.send({ method: 'play' });
  }

  protected pause(): void {
    this.send({ method: 'pause' });
  }

  protected hear({ event, data }: Record<string, unknown>): void {
    if (event === 'ready') {
      for (const value of ['play', 'pause', ...ends]) this.send({ method: 'addEventListener', value });
      this.onReady();
    }
    if (event === 'play') this.onPlay();
    if (event === 'pause') this.onPause();
    if (ends.includes(String(event))) this.onEnded();
    // A command that is refused, as playing before any touch, is no reason to give the video up.
    if (event === 'error' && !(data as { method?: string } | undefined)?.method) this.onError();
  }
}
