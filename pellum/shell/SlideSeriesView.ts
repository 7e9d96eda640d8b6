import type { Slide, SlideMetadata } from '@slides/lesson';
import type { Markup } from '@slides/markup/markup';
import { isRecord } from '@slides/utilities';
import { loadSlideViews, type SlideViewClass } from '@slides/views';
import { View } from '../framework/View';
import { publish } from '../host';
import type { ShellOptions } from '../lesson/shellOptions';
import { PackageRuns } from '../slide/PackageRun';
import type { SlideView } from '../slide/SlideView';
import { pageTotal, slideClass } from './templates';

/** How long a slide that was left stays drawn; the style sheet fades it out in less. */
const fadeTime = 400;

/** Connections come back; the learner waits for the slide that long at most. */
const retryTime = 2000;

/** No lost line: a newer player has taken the place of this one on the server. */
export const isGone = (error: unknown) => isRecord(error) && error.status === 404;

/** Shows one slide at a time. Only the slide on screen has a view and content. */
export abstract class SlideSeriesView extends View {
  currentIndex?: number;
  /** The page that was asked for last, while its code is on its way. */
  private awaitedIndex?: number;
  private currentView?: SlideView;
  protected readonly packages = new PackageRuns(this.gone);
  private readonly fading = this.timer();
  /** The views of all slides are on their way, or there. */
  private allViews?: Promise<void>;

  constructor(
    element: HTMLElement,
    readonly options: ShellOptions,
    private readonly viewClasses: Map<string, SlideViewClass>,
  ) {
    super(element);
  }

  protected abstract onHideView(): void;
  /** A slide was asked for, and is still on its way. The one on screen is over. */
  protected abstract onAwaitPage(slide: Slide): void;
  protected abstract onGoToPage(index: number, slide: Slide): void;
  protected abstract onShowView(view: SlideView): void;
  /** Listens to a new view before it shows anything. */
  protected abstract follow(view: SlideView): void;

  getCurrentSlide(): SlideView | undefined {
    return this.currentView;
  }

  protected get slides(): Slide[] {
    return this.options.slides;
  }

  goToPage(index: number, withoutNarration = false): void {
    const slide = this.slides[index];
    if (!slide) return;
    if (!this.viewClasses.has(slide.type)) {
      this.awaitPage(index, slide, withoutNarration);
      return;
    }
    this.showAwaiting(undefined);
    this.leaveSlide();
    this.placeSides(this.currentIndex ?? 0, index);
    this.currentIndex = index;
    this.onGoToPage(index, slide);
    this.showPosition(index);
    this.onShowView(this.enterSlide(slide, index, withoutNarration));
    if (document.hasFocus()) this.skipContent();
    publish('go-to-page', { value: index });
    publish('slide-rendered');
    // The others come while the learner reads.
    this.allViews ??= this.loadViews(this.slides).catch(() => undefined);
  }

  protected get isAwaiting(): boolean {
    return this.awaitedIndex !== undefined;
  }

  /** However often a page is asked for, it comes once. Until then the slide on screen takes nothing more. */
  private awaitPage(index: number, slide: Slide, withoutNarration: boolean): void {
    if (this.awaitedIndex === index) return;
    this.showAwaiting(index);
    this.onAwaitPage(slide);
    const isAwaited = () => this.awaitedIndex === index && !this.gone.aborted;
    this.loadViews([slide]).then(
      () => isAwaited() && this.goToPage(index, withoutNarration),
      () => isAwaited() && publish('player-replaced'),
    );
  }

  private showAwaiting(index: number | undefined): void {
    this.awaitedIndex = index;
    this.find('#lesson-slides')?.setAttribute('aria-busy', String(this.isAwaiting));
    if (this.currentView) this.currentView.element.inert = this.isAwaiting;
  }

  /** A slide leaves towards the side where its neighbours wait, and comes from there. */
  private placeSides(from: number, to: number): void {
    const slides = this.slideElements();
    slides[from]?.setAttribute('data-side', from < to ? 'before' : 'after');
    slides[to]?.setAttribute('data-side', to < from ? 'before' : 'after');
  }

  /** Fails only for what is gone. */
  private async loadViews(slides: Slide[]): Promise<void> {
    const types = slides.map(({ type }) => type);
    try {
      await loadSlideViews(types, this.viewClasses);
    } catch (error) {
      if (isGone(error)) throw error;
      console.warn('Slides that could not be loaded yet', error);
      await new Promise((resolve) => this.timer().set(retryTime, () => resolve(undefined)));
      await this.loadViews(slides);
    }
  }

  /** Takes the place of the slide on screen, for good or to begin it anew. */
  protected enterSlide(slide: Slide, index: number, withoutNarration?: boolean): SlideView {
    const element = this.slideElements()[index] as HTMLElement;
    this.currentView?.destroy();
    element.className = slideClass(slide);
    // The browser has to see where the slide comes from before it moves in. Empty, it is looked at in no time.
    element.replaceChildren();
    void element.offsetWidth;
    element.classList.add('visible', 'active');
    element.inert = false;
    const view = this.createViewFor(element, slide, withoutNarration);
    this.currentView = view;
    this.follow(view);
    view.render();
    view.show();
    return view;
  }

  /** Takes keys and screen readers to the slide's heading, or to the slide where a picture stands in its place. */
  protected skipContent(): void {
    const slide = this.currentView?.element;
    const heading = slide?.querySelector<HTMLElement>(':is(#title, h1, h2):not([inert] *)') ?? slide;
    if (heading && !heading.hasAttribute('tabindex')) heading.tabIndex = -1;
    heading?.focus({ preventScroll: true });
  }

  private createViewFor(element: HTMLElement, slide: Slide, withoutNarration?: boolean): SlideView {
    const ViewClass = this.viewClasses.get(slide.type) as SlideViewClass;
    const { id, name, type, data } = slide;
    const metadata = (slide.metadata ?? {}) as SlideMetadata<Markup>;
    const following = this.slides[this.slides.indexOf(slide) + 1];
    return new ViewClass(element, {
      id,
      name,
      type,
      data: data as never,
      metadata,
      lessonConfiguration: this.options.config,
      lessonId: globalThis.__?.slidedeck.id ?? '',
      withoutNarration,
      endsLesson: !following || following.type === 'exit',
      hasStars: this.options.enableStars,
      remembered: this.options.userState?.[id],
      packages: this.packages,
    });
  }

  private slideElements(): NodeListOf<HTMLElement> {
    return this.element.querySelectorAll<HTMLElement>('#slides-scroller > .slide');
  }

  private leaveSlide(): void {
    const view = this.currentView;
    if (!view) return;
    this.onHideView();
    view.destroy();
    const { element } = view;
    element.classList.remove('visible', 'active');
    element.inert = true;
    this.fading.set(fadeTime, () => {
      for (const left of this.slideElements()) if (left !== this.currentView?.element) left.replaceChildren();
    });
  }

  private showPosition(index: number): void {
    const page = String(Math.min(index + 1, pageTotal(this.slides, this.options.config.isQuiz)));
    for (const id of ['sr-page-number', 'lesson-header-nav-page-number']) {
      const number = this.find(`#${id}`);
      if (number) number.textContent = page;
    }
    const share = 100 / this.slides.length;
    const bar = this.find('#indicator #inner');
    // It starts at one slide's share. Only a bar that is moved, not placed, grows without a new layout.
    if (bar) Object.assign(bar.style, { left: `${share}%`, marginLeft: '', translate: `${index * share}%` });
  }

  override destroy(): void {
    this.currentView?.destroy();
    super.destroy();
  }
}
