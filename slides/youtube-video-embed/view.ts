/*
 * Shows a YouTube video through EmbedView. The slide's data becomes the player's address, and a
 * still picture that fails to load is marked with the class missing.
 */
import { EmbedView } from '@pellum/slide/EmbedView';
import type { EmbedFooter } from '../vimeo-video-embed/template';
import { youtubeVideoEmbedTemplate } from './template';

export class YoutubeVideoEmbedView extends EmbedView<'youtube-video-embed', EmbedFooter> {
  protected readonly template = youtubeVideoEmbedTemplate;
  protected readonly host = '.yt-player';

  /**
   * A getter, so the address is worked out from the data at each reading. A startTime of 90
   * without an endTime gives start=90 and no end.
   */
  protected get address(): URL {
    const { videoId = '', startTime, endTime } = this.data;
    const address = new URL(`https://www.youtube.com/embed/${encodeURIComponent(videoId)}`);
    const query = { enablejsapi: 1, playsinline: 1, rel: 0, origin: location.origin, start: startTime, end: endTime };
    for (const [name, value] of Object.entries(query)) if (value) address.searchParams.set(name, String(value));
    return address;
  }

  override render(): void {
    super.render();
    this.onEvent('error', '.yt-thumb', (still) => still.classList.add('missing'));
  }

  protected override extras() {
    return { skipButton: this.canSkip, continueBtnText: this.skipText };
  }
}
