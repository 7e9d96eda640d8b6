/*
 * Shows a Vimeo video through EmbedView and asks Vimeo's oEmbed service for its still picture once
 * the slide is drawn. The outcome ends up as a class, show on the picture or thumb-false on the
 * slide's element.
 */
import { EmbedView } from '@pellum/slide/EmbedView';
import { type EmbedFooter, vimeoVideoEmbedTemplate } from './template';

export class VimeoVideoEmbedView extends EmbedView<'vimeo-video-embed', EmbedFooter> {
  protected readonly template = vimeoVideoEmbedTemplate;
  protected readonly host = '.vimeo-player';
  /**
   * Fields are set in the order they are written, so this has to stand above address, which reads
   * it.
   */
  private readonly videoId = encodeURIComponent(this.data.videoId ?? '');
  protected readonly address = new URL(`https://player.vimeo.com/video/${this.videoId}?api=1`);

  override render(): void {
    super.render();
    // Not awaited, so the slide does not wait for the picture.
    this.showStill();
  }

  /** The service knows the address of the video's still picture. */
  private async showStill(): Promise<void> {
    const picture = this.find('.vimeo-thumb') as HTMLImageElement;
    try {
      const video = encodeURIComponent(`https://vimeo.com/${this.videoId}`);
      // An abort through this signal rejects the fetch and so ends in the catch below, like a
      // failed request.
      const answer = await fetch(`https://vimeo.com/api/oembed.json?url=${video}`, { signal: this.gone });
      const { thumbnail_url: still } = await answer.json();
      // A missing address is tested as the text "undefined", which does not match, so it throws as
      // well.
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
}
