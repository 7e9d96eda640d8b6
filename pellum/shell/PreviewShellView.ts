/*
 * Lets an authoring preview drive the lesson: jump to a page, put its slide into a given state,
 * and redraw the slide on screen when its content changes. A state that arrives while a page is
 * still loading is held back, the latest one winning, and is applied once that page's view shows.
 */
import type { Slide } from '@slides/lesson';
import type { PlayerShellConfig } from '@slides/markup/locals';
import { normalizedSlide, normalizedStyle } from '../lesson/dataNormalizers';
import type { SlideState, SlideView } from '../slide/SlideView';
import { LessonShellView } from './LessonShellView';

/** The shell with what authors need: any page in any state, and changes to the slide they are writing. */
export class PreviewShellView extends LessonShellView {
  goToPageFromPreview(index: number, { unmute = false, ms }: { unmute?: boolean; ms?: number } = {}): void {
    this.element.style.setProperty('--page-time', ms === undefined ? '' : `${ms}ms`);
    this.goToPage(index, !unmute);
  }

  /** The state that the page on its way shall have. */
  private awaitedState?: SlideState;

  setCurrentState(state: SlideState): void {
    if (this.isAwaiting) {
      this.awaitedState = state;
      return;
    }
    const view = this.getCurrentSlide();
    view?.setState(state);
    if (view?.data.answer && state === 'complete') this.onComplete(view, { isCorrect: true });
    else this.hideAnswer();
  }

  protected override onShowView(view: SlideView): void {
    super.onShowView(view);
    // goToPage has ended the waiting before it calls this, so the state now reaches the new view
    // instead of being held again. Cleared afterwards, it doesn't carry over to later pages.
    if (this.awaitedState) this.setCurrentState(this.awaitedState);
    this.awaitedState = undefined;
  }

  refreshCurrentView(slide: Slide, config: PlayerShellConfig, slideIndex: number): void {
    const current = this.slides[slideIndex];
    if (!current || slideIndex !== this.currentIndex) return;
    const changed = normalizedSlide({ ...slide, id: slide.id ?? current.id });
    // Compared as text, because normalizing builds new objects. Equal data ends here, and the
    // slide keeps what it shows.
    if (JSON.stringify(changed.data) === JSON.stringify(current.data)) return;
    Object.assign(this.options.config, normalizedStyle(config));
    this.slides[slideIndex] = { ...current, ...changed };
    this.redraw();
  }
}
