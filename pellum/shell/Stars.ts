import { type Slide, starsOf } from '@slides/lesson';
import type { SlideStarInfo, StarNews } from '@slides/messages';
import { View } from '../framework/View';
import type { PlayerSession } from '../lesson/session';
import type { ShellOptions } from '../lesson/shellOptions';
import { i18n } from '../phrases/PlayerI18n';
import { starsAvailable, starsEarned } from './templates';

const shownTime = 2100;

/** Announces the stars that a slide offers, and celebrates those that were earned. What eyes see for a moment is said, too. */
export class Stars extends View<{ say: string }> {
  private readonly starsTimeout = this.timer();
  private readonly starAlertTimeout = this.timer();

  constructor(
    shell: HTMLElement,
    private readonly options: ShellOptions,
    private readonly session: PlayerSession,
  ) {
    super(shell);
    // It covers buttons that nobody means to press.
    this.onTap('#stars-earned', () => this.hideEarned());
  }

  toggleStars(index: number): void {
    const { classList } = this.element;
    const available = this.countAvailable(index);
    this.starsTimeout.cancel();
    classList.remove('display-stars-avail');
    if (!(available > 0)) return;
    this.starsTimeout.set(600, () => {
      this.draw('#stars-available', starsAvailable({ available, i18n }));
      // Asked by a style rule, browsers would style the whole lesson anew at every change in it.
      const isOnPage = this.find('.slide.active .full-screen > iframe') !== null;
      this.find('#stars-available')?.classList.toggle('on-page', isOnPage);
      this.events.emit('say', i18n('stars.available', { smart_count: available }));
      classList.add('display-stars-avail');
      this.starsTimeout.set(shownTime, () => classList.remove('display-stars-avail'));
    });
  }

  onNewStar({ slideId, earned, total, score }: StarNews, current: number): void {
    // A package may have been left by now.
    const own = this.options.slides.findIndex(({ id }) => id === slideId);
    const { classList } = this.find('#stars-earned') as HTMLElement;
    this.hideEarned();
    if (!(earned > 0 && score > 0)) return;
    classList.add('before-display');
    this.starAlertTimeout.set(300, () => {
      const stars = Array.from({ length: total }, (_, i) => ({ complete: i < score }));
      this.draw('#stars-earned', starsEarned({ stars, i18n }));
      this.events.emit('say', i18n('stars.earned', { earned: score, smart_count: total }));
      classList.add('display');
      this.moveToEarned(own < 0 ? current : own, earned);
      this.starAlertTimeout.set(shownTime, () => this.hideEarned());
    });
  }

  private hideEarned(): void {
    this.starAlertTimeout.cancel();
    this.find('#stars-earned')?.classList.remove('before-display', 'display');
  }

  private countAvailable(index: number): number {
    const slide = this.options.slides[index];
    if (!slide || !this.options.enableStars || slide.metadata?.oskvarType === 'QuestionPool') return 0;
    return this.entry(slide, index)?.available ?? starsOf(slide.data.challenge_configuration);
  }

  private entry(slide: Slide, index: number): SlideStarInfo | undefined {
    const { stars } = this.session;
    return Array.isArray(stars) ? stars[index] : stars[slide.id];
  }

  /** The next time the slide shows, it offers fewer stars. */
  private moveToEarned(index: number, stars: number): void {
    const slide = this.options.slides[index];
    const entry = slide && this.entry(slide, index);
    if (!entry) return;
    const moved = Math.min(stars, entry.available);
    entry.earned += moved;
    entry.available -= moved;
  }

  private draw(selector: string, content: string): void {
    const place = this.find(selector);
    if (!place) return;
    place.innerHTML = content;
    // The browser has to see the stars before they move.
    void place.offsetWidth;
  }
}
