import { escaped, markup } from '@slides/markup/markup';
import type { SlideTypeId } from '@slides/records';
import { plainText } from '@slides/text';
import { patience } from '../framework/patience';
import { i18n } from '../phrases/PlayerI18n';
import { asButton } from './keys';
import { MediaView } from './MediaView';
import './embeds.css';

/**
 * A video of another service, in a frame of that service's own. The two speak by messages, so that none of its code runs
 * among the slides.
 */
export abstract class EmbedView<Id extends SlideTypeId, Extras = unknown> extends MediaView<Id, Extras> {
  /** Where the template has room for the frame. */
  protected abstract readonly host: string;
  protected abstract readonly address: URL;
  private frame?: HTMLIFrameElement;
  private readonly arrival = this.timer();
  private isPlaying = false;
  /** It was playing when the learner left for another app. */
  private isInterrupted = false;

  protected abstract play(): void;
  protected abstract pause(): void;
  /** What the service's player says, as it was sent. */
  protected abstract hear(message: Record<string, unknown>): void;
  /** Called when the frame has loaded. Some players send messages only after they were sent one. */
  protected greet(): void {}

  override render(): void {
    super.render();
    const button = asButton(this.find('.video-play') as HTMLElement);
    button.removeAttribute('aria-hidden');
    button.tabIndex = 0;
    button.setAttribute('aria-label', i18n('screen-reader.video.prompt'));
    this.onTap('.video-play', () => {
      // Some browsers play only what was touched in the service's own page: it has a button too.
      this.element.classList.add('video-playing');
      this.play();
    });
    window.addEventListener('message', (event) => this.receive(event), { signal: this.gone });
    this.open();
  }

  private open(): void {
    const frame = document.createElement('iframe');
    frame.allow = 'autoplay; encrypted-media; fullscreen; picture-in-picture';
    frame.allowFullscreen = true;
    frame.title = plainText(this.data.title ?? '') || i18n('screen-reader.video.prompt');
    frame.src = this.address.href;
    frame.onload = () => this.greet();
    this.frame = frame;
    const message = markup`<p class="video-error-msg content text-md" hidden>${escaped(i18n('video.not-available'))}</p>`;
    this.find(this.host)?.insertAdjacentHTML('beforeend', message);
    this.find(this.host)?.append(frame);
    this.arrival.set(patience, () => this.miss());
  }

  private receive({ source, origin, data }: MessageEvent): void {
    if (!this.frame || source !== this.frame.contentWindow || origin !== this.address.origin) return;
    try {
      const message = typeof data === 'string' ? JSON.parse(data) : data;
      if (typeof message === 'object' && message) this.hear(message);
    } catch {
      // Whatever else the service's page says is not for the slide.
    }
  }

  protected send(message: object): void {
    this.frame?.contentWindow?.postMessage(JSON.stringify(message), this.address.origin);
  }

  /** The service's player takes commands. */
  protected onReady(): void {
    this.arrival.cancel();
    if (this.element.classList.contains('video-paused')) return;
    this.onArrival();
    this.element.classList.add('video-paused');
    if (this.data.autoplay === true) this.play();
  }

  protected override onPlay(): void {
    super.onPlay();
    this.isPlaying = true;
    this.voice.speak(this, () => this.pause());
    this.events.emit('video-play');
  }

  protected override onPause(): void {
    super.onPause();
    this.isPlaying = false;
    this.voice.fallSilent(this);
    this.events.emit('video-pause');
  }

  protected override onEnded(): void {
    this.isPlaying = false;
    this.voice.fallSilent(this);
    super.onEnded();
  }

  override setAway(isAway: boolean): void {
    super.setAway(isAway);
    if (isAway && this.isPlaying) this.pause();
    if (!isAway && this.isInterrupted) this.play();
    this.isInterrupted = isAway && (this.isInterrupted || this.isPlaying);
  }

  /** The service says so itself: nothing will come. */
  protected override onError(): void {
    this.frame?.remove();
    this.miss();
  }

  /** The service's player may still come, and then takes its place. */
  private miss(): void {
    this.arrival.cancel();
    super.onError();
  }
}
