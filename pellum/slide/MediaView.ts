import { escaped, type Markup } from '@slides/markup/markup';
import type { SlideTypeId } from '@slides/records';
import { onMissing } from '../framework/patience';
import { i18n } from '../phrases/PlayerI18n';
import { SlideView } from './SlideView';

/**
 * A slide with something to watch. The learner may go on at its end, or at once where skipping is allowed: it always is
 * for who has watched it before. What can't be played holds nobody up. Players of other services call the same methods.
 */
export abstract class MediaView<Id extends SlideTypeId, Extras = unknown> extends SlideView<Id, Extras> {
  override render(): void {
    super.render();
    this.onEvent('play', 'video', () => this.onPlay());
    this.onEvent('pause', 'video', () => this.onPause());
    this.onEvent('ended', 'video', () => this.onEnded());
    // Browsers that wait for a touch load no more than they need for the first picture, or nothing.
    for (const type of ['loadeddata', 'suspend'] as const) this.onEvent(type, 'video', () => this.onArrival());
    for (const video of this.element.querySelectorAll('video')) onMissing(video, () => this.onError(), this.gone);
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
  }

  protected onPause(): void {
    this.element.classList.add('video-paused');
  }

  protected onEnded(): void {
    this.remember({ isWatched: true });
    this.satisfy();
    // The slide types spell this setting in two ways.
    if (this.data.autoprogress === true || this.data.autoProgress === true) this.leadOn();
  }

  /** The video may still arrive after the slide has reported that it failed. */
  private onArrival(): void {
    this.element.classList.add('video-success');
    this.element.classList.remove('video-error');
    this.find('.video-error-msg')?.setAttribute('hidden', 'true');
  }

  protected onError(): void {
    this.element.classList.add('video-error');
    this.find('.video-error-msg')?.removeAttribute('hidden');
    this.satisfy();
  }
}
