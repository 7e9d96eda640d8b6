import type { Drag, Stage } from './drag';
import { arrowStep } from './keys';
import { endEntrance, pace } from './motion';
import { wordsOf } from './words';
import './pages.css';

export interface PagesOptions {
  /** The element that scrolls, from page to page by scroll snapping. */
  strip: string;
  pages: string;
  along?: 'x' | 'y';
  /** Buttons that stand for the pages, in their order. */
  dots?: string;
  previous?: string;
  next?: string;
  /**
   * A page has come to rest in view. `isTurned`: by the learner's hand; strips also move when the window changes, or
   * when a screen reader goes through them.
   */
  onPage: (index: number, isTurned: boolean) => void;
}

/** Pages that are swiped; dots, arrows, keys and the mouse turn them too. */
export class Pages {
  private readonly strip: HTMLElement;
  private readonly isVertical: boolean;
  /** The learner turns to the current page, which hasn't come to rest. */
  private isTurned = false;
  /** The strip goes where a hand moves it. Where a press turns to is known from the beginning. */
  private isHeld = false;
  private isDragged = false;
  private settling?: ReturnType<typeof setTimeout>;
  private scrollAtStart = 0;
  private lastScroll = 0;
  /** The page that belongs in view, and the length of the strip when it came there. */
  private current = 0;
  private length = 0;

  constructor(
    private readonly stage: Stage,
    private readonly options: PagesOptions,
  ) {
    const { strip, pages, dots, previous, next, along } = options;
    this.strip = stage.element.querySelector(strip) as HTMLElement;
    this.isVertical = along === 'y';
    this.show();
    stage.onFit(() => this.stay());
    stage.onEvent('scroll', strip, (target) => target === this.strip && this.onScroll());
    stage.onEvent('scrollend', strip, (target) => target === this.strip && this.settle());
    // A finger may rest on its way and go on: it has turned the page once it lets go.
    for (const type of ['wheel', 'pointerdown', 'touchend'] as const) {
      stage.onEvent(type, strip, () => {
        this.isHeld = true;
      });
    }
    stage.onEvent('keydown', pages, (page, event) => this.step(page, event));
    if (dots) stage.onTap(dots, (dot) => this.turnTo(this.dots.indexOf(dot)));
    if (previous) stage.onTap(previous, () => this.turnTo(this.index - 1));
    if (next) stage.onTap(next, () => this.turnTo(this.index + 1));
    // Fingers scroll by themselves; a mouse has to be followed.
    stage.onDrag(strip, {
      pointer: 'mouse',
      onStart: () => this.onDragStart(),
      onMove: (drag) => this.drag(drag),
      onEnd: (drag) => this.letGo(drag),
    });
  }

  get pages(): HTMLElement[] {
    return [...this.strip.querySelectorAll<HTMLElement>(this.options.pages)];
  }

  private get dots(): HTMLElement[] {
    return this.options.dots ? [...this.stage.element.querySelectorAll<HTMLElement>(this.options.dots)] : [];
  }

  /** The page that is nearest to the middle of the strip. */
  get index(): number {
    return this.nearest(0);
  }

  /** A press turns to a page, and not a hand on the strip. */
  private get isPressed(): boolean {
    return this.isTurned && !this.isHeld;
  }

  /** The page to which the learner is turning, until it has come to rest. */
  get goal(): number | undefined {
    return this.isTurned ? this.current : undefined;
  }

  turnTo(index: number): void {
    if (!this.pages[index]) return;
    this.isTurned = true;
    this.isHeld = false;
    this.bring(index, pace());
    if (this.isTurned) this.awaitTurn();
  }

  /**
   * A strip that stays where it is has been kept from turning, by a key or a screen reader: what is in view counts then, as
   * after a hand. It waits twice: a phone that was busy all the first time begins to turn in the second.
   */
  private awaitTurn(times = 2): void {
    clearTimeout(this.settling);
    this.settling = setTimeout(() => {
      if (times > 1) return this.awaitTurn(times - 1);
      this.isHeld = true;
      this.settle();
    }, 200);
  }

  /** Only the strip scrolls, and nothing around it. */
  private bring(index: number, behavior: ScrollBehavior): void {
    const page = this.pages[index];
    if (!page) return;
    this.current = index;
    const way = this.wayTo(page);
    // To a place, not by a way: strips that snap take the smallest part of a pixel for the wish to see the next page.
    if (this.isVertical) this.strip.scrollTo({ top: this.strip.scrollTop + way, behavior });
    else this.strip.scrollTo({ left: this.strip.scrollLeft + way, behavior });
    // What is there already scrolls no more, and no event says so.
    if (Math.abs(way) < 1) this.settle();
  }

  /** In a window of another size, the browser may show another page. */
  private stay(): void {
    const length = this.isVertical ? this.strip.clientHeight : this.strip.clientWidth;
    if (length === this.length) return;
    const isFirst = !this.length;
    this.length = length;
    if (this.isTurned) this.stop();
    this.isHeld = false;
    if (!isFirst) this.bring(this.current, 'instant');
  }

  /** A swipe would carry the strip on to where the page was before. One that isn't there for a moment forgets it. */
  private stop(): void {
    endEntrance(this.strip);
    this.strip.style.display = 'none';
    void this.strip.offsetWidth;
    this.strip.style.display = '';
  }

  /** How far the strip has to scroll until the page is in its middle. */
  private wayTo(page: HTMLElement): number {
    return this.middleOf(page) - this.middleOf(this.strip);
  }

  private get scroll(): number {
    return this.isVertical ? this.strip.scrollTop : this.strip.scrollLeft;
  }

  /** Of a strip that goes on (1) or back (-1), the page to which it goes: a fifth of the way is enough. */
  private nearest(way: number): number {
    const { clientWidth, clientHeight } = this.strip;
    const middle = this.middleOf(this.strip) + way * 0.3 * (this.isVertical ? clientHeight : clientWidth);
    const distances = this.pages.map((page) => Math.abs(this.middleOf(page) - middle));
    return distances.indexOf(Math.min(...distances));
  }

  private middleOf(element: HTMLElement): number {
    const { left, top, width, height } = element.getBoundingClientRect();
    return this.isVertical ? top + height / 2 : left + width / 2;
  }

  private show(): void {
    const { index } = this;
    for (const [i, dot] of this.dots.entries()) {
      dot.classList.toggle('active', i === index);
      dot.setAttribute('aria-current', String(i === index));
    }
  }

  private follow(): void {
    // Scrolling may begin and end before the new size is known.
    this.stay();
    const way = Math.sign(this.scroll - this.lastScroll);
    this.lastScroll = this.scroll;
    if (!this.isHeld) return;
    this.isTurned = true;
    this.current = this.nearest(way);
  }

  private onScroll(): void {
    this.follow();
    this.show();
    clearTimeout(this.settling);
    // Where a press follows another turn, browsers may not say when it is over.
    if ('onscrollend' in window && !this.isPressed) return;
    this.settling = setTimeout(() => this.settle(), 150);
  }

  private settle(): void {
    clearTimeout(this.settling);
    if (this.isDragged || this.stage.gone.aborted) return;
    this.follow();
    // What has come to rest is the turn before.
    if (this.isPressed && this.index !== this.current) {
      this.awaitTurn();
      return;
    }
    this.strip.classList.remove('dragging');
    this.current = this.index;
    const page = this.pages[this.current];
    // Between two pages, a finger holds the strip, and the learner is still turning.
    const isTurned = this.isTurned && page !== undefined && Math.abs(this.wayTo(page)) <= 2;
    this.options.onPage(this.current, isTurned);
    if (!isTurned) return;
    this.isTurned = false;
    this.isHeld = false;
    // One that has the keys is read out by itself.
    if (page.contains(document.activeElement)) return;
    this.stage.say(page.ariaLabel ?? '');
    this.stage.say(wordsOf(page));
  }

  private step(page: HTMLElement, event: KeyboardEvent): void {
    const isAlong = event.key.match(this.isVertical ? /^Arrow(Up|Down)$/ : /^Arrow(Left|Right)$/);
    const { pages } = this;
    const index = pages.indexOf(page) + arrowStep(event);
    if (!isAlong || !pages[index]) return;
    event.preventDefault();
    const target = pages[index].querySelector<HTMLElement>('button') ?? pages[index];
    target.focus({ preventScroll: true });
    this.turnTo(index);
  }

  private onDragStart(): void {
    this.isDragged = true;
    this.strip.classList.add('dragging');
    this.scrollAtStart = this.scroll;
  }

  private drag({ dx, dy }: Drag): void {
    if (this.isVertical) this.strip.scrollTop = this.scrollAtStart - dy;
    else this.strip.scrollLeft = this.scrollAtStart - dx;
  }

  private letGo({ dx, dy }: Drag): void {
    this.isDragged = false;
    this.turnTo(this.nearest(-Math.sign(this.isVertical ? dy : dx)));
    // Browsers without "scrollend" may fire no event at all when the page is already in place.
    if (!('onscrollend' in window)) this.onScroll();
  }
}
