import { escaped, type Markup } from '@slides/markup/markup';
import type { SlideTypeId } from '@slides/records';
import { isRecord } from '@slides/utilities';
import { i18n } from '../phrases/PlayerI18n';
import { stopSoundAlone } from './films';
import { type Film, filmIn } from './media';
import { SlideView } from './SlideView';

/** How often it is noted how far the learner is, in seconds. */
const noteTime = 10;

const seenBefore = (remembered: unknown) => (isRecord(remembered) && Number(remembered.seen)) || 0;

/**
 * A slide with something to watch. The learner may go on at its end, or at once where skipping is allowed: it always is
 * for who has watched it before. What can't be played holds nobody up.
 */
export abstract class MediaView<Id extends SlideTypeId, Extras = unknown> extends SlideView<Id, Extras> {
  protected override readonly awaitsFilms = true;
  /** How far the learner has watched, in seconds. */
  private seen = seenBefore(this.options.remembered);

  override render(): void {
    super.render();
    this.onEvent('play', 'video, iframe', () => this.onPlay());
    this.onEvent('pause', 'video, iframe', () => this.onPause());
    this.onEvent('ended', 'video, iframe', () => this.onEnded());
    this.onEvent('timeupdate', 'video, iframe', (element) => this.onTime(filmIn(element)));
    this.onEvent('seeking', 'video, iframe', (element) => this.holdBack(filmIn(element)));
  }

  protected override showFilm(_film: HTMLVideoElement, isThere: boolean): void {
    if (isThere) this.onArrival();
    else this.onError();
  }

  protected get canSkip(): boolean {
    const { remembered } = this.options;
    const hasWatched = isRecord(remembered) ? remembered.isWatched !== false : Boolean(remembered);
    return this.data.showSkipButton === true || hasWatched;
  }

  private onTime({ seeking, currentTime }: Film): void {
    if (this.canSkip || seeking || currentTime <= this.seen) return;
    // When the learner comes back on another day, they have seen this much.
    if (Math.floor(currentTime / noteTime) > Math.floor(this.seen / noteTime)) {
      this.remember({ isWatched: false, seen: currentTime });
    }
    this.seen = currentTime;
  }

  /** What has to be watched can't be passed over: the time bar leads as far as the learner has seen. */
  private holdBack(film: Film): void {
    if (!this.canSkip && film.currentTime > this.seen + 1) film.currentTime = this.seen;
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
  protected onArrival(): void {
    this.element.classList.add('video-success');
    this.element.classList.remove('video-error');
    this.find('.video-error-msg')?.setAttribute('hidden', 'true');
  }

  protected onError(): void {
    for (const film of this.element.querySelectorAll('video')) stopSoundAlone(film);
    this.element.classList.add('video-error');
    this.find('.video-error-msg')?.removeAttribute('hidden');
    this.fit();
    this.satisfy();
  }
}
