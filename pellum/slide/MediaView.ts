import { escaped, type Markup } from '@slides/markup/markup';
import type { SlideTypeId } from '@slides/records';
import { i18n } from '../phrases/PlayerI18n';
import { SlideView } from './SlideView';

/** Nobody has to wait longer than this for a video that should play and doesn't. */
const patience = 10_000;

/**
 * A slide with something to watch. The learner may go on at its end, or at once where skipping is allowed: it always is
 * for who has watched it before. What can't be played holds nobody up. Players of other services call the same methods.
 */
export abstract class MediaView<Id extends SlideTypeId, Extras = unknown> extends SlideView<Id, Extras> {
  private readonly waiting = this.timer();

  override render(): void {
    super.render();
    this.onEvent('play', 'video', () => this.onPlay());
    this.onEvent('pause', 'video', () => this.onPause());
    this.onEvent('ended', 'video', () => this.onEnded());
    this.onEvent('loadeddata', 'video', () => this.element.classList.add('video-success'));
    for (const type of ['play', 'waiting'] as const) {
      this.onEvent(type, 'video', () => this.waiting.set(patience, () => this.satisfy()));
    }
    for (const type of ['playing', 'pause'] as const) this.onEvent(type, 'video', () => this.waiting.cancel());
    // Where the address stands in a source, the error does too.
    this.onEvent('error', 'video, video source', () => this.onError());
  }

  protected get canSkip(): boolean {
    return this.data.showSkipButton === true || this.options.remembered !== undefined;
  }

  /** The quiet way on that the template offers while the video plays. */
  protected get skipText(): Markup | undefined {
    return this.canSkip ? escaped(i18n('video.skip-video')) : undefined;
  }

  protected onPlay(): void {
    this.element.classList.remove('video-paused');
    this.element.classList.add('video-playing');
    this.events.emit('video-play');
  }

  protected onPause(): void {
    this.element.classList.add('video-paused');
    this.events.emit('video-pause');
  }

  protected onEnded(): void {
    this.remember({ isWatched: true });
    this.satisfy();
    // Two names for one setting, by type.
    if (this.data.autoprogress === true || this.data.autoProgress === true) this.next();
  }

  protected onError(): void {
    this.element.classList.add('video-error');
    this.find('.video-error-msg')?.removeAttribute('hidden');
    this.satisfy();
  }
}
