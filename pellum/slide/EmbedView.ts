import { escaped, markup } from '@slides/markup/markup';
import type { SlideTypeId } from '@slides/records';
import { plainText } from '@slides/text';
import { patience } from '../framework/patience';
import { i18n } from '../phrases/PlayerI18n';
import { asButton } from './keys';
import { MediaView } from './MediaView';
import { filmIn } from './media';
import './embeds.css';

/** A video of another service, in a frame of that service's own. */
export abstract class EmbedView<Id extends SlideTypeId, Extras = unknown> extends MediaView<Id, Extras> {
  /** Where the template has room for the frame. */
  protected abstract readonly host: string;
  protected abstract readonly address: URL;
  private readonly frame = document.createElement('iframe');
  private readonly arrival = this.timer();

  override render(): void {
    super.render();
    const button = asButton(this.find('.video-play') as HTMLElement);
    button.removeAttribute('aria-hidden');
    button.tabIndex = 0;
    button.setAttribute('aria-label', i18n('screen-reader.video.prompt'));
    this.onTap('.video-play', () => {
      // Some browsers play only what was touched in the service's own page: it has a button too.
      this.element.classList.add('video-playing');
      filmIn(this.frame).play();
    });
    this.onEvent('canplay', 'iframe', () => this.onReady());
    this.onEvent('error', 'iframe', () => this.onError());
    this.open();
  }

  private open(): void {
    const { frame } = this;
    frame.allow = 'autoplay; encrypted-media; fullscreen; picture-in-picture';
    frame.allowFullscreen = true;
    frame.title = plainText(this.data.title ?? '') || i18n('screen-reader.video.prompt');
    frame.src = this.address.href;
    const message = markup`<p class="video-error-msg content text-md" hidden>${escaped(i18n('video.not-available'))}</p>`;
    const host = this.find(this.host);
    host?.insertAdjacentHTML('beforeend', message);
    host?.append(frame);
    this.lookAfterParts();
    this.arrival.set(patience, () => this.miss());
  }

  /** The service's player takes commands. */
  private onReady(): void {
    this.arrival.cancel();
    if (this.element.classList.contains('video-paused')) return;
    this.onArrival();
    this.element.classList.add('video-paused');
    if (this.data.autoplay === true) filmIn(this.frame).play();
  }

  /** The service says so itself: nothing will come. */
  protected override onError(): void {
    this.frame.remove();
    this.miss();
  }

  /** The service's player may still come, and then takes its place. */
  private miss(): void {
    this.arrival.cancel();
    super.onError();
  }
}
