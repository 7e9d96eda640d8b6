import type { SlideTypeId } from '@slides/records';
import { introTime } from '../framework/View';
import { closeButton } from './closeButton';
import { asButton } from './keys';
import { SlideView } from './SlideView';
import './tiles.css';

/** What has taps of its own. */
const controls = 'a, audio, video, media-controller';

/** A slide with parts that are opened, one at a time. The learner may go on once all of them have been open. */
export abstract class TilesView<Id extends SlideTypeId, Extras = unknown> extends SlideView<Id, Extras> {
  protected readonly tileSelector: string = '.tappy';
  /** What the tiles open, in their order. Without it, a tile shows what it has by itself. */
  protected readonly detailSelector?: string;
  /** A tap there closes the detail again; by default it is the detail itself. */
  protected readonly closeSelector?: string;
  /** The classes of the slide and of the detail while it is open, and of a tile that has been open. */
  protected readonly openClass: string = 'details-active';
  protected readonly detailClass: string = 'active';
  protected readonly visitedClass: string = 'visited';
  private openIndex?: number;
  private readonly intro = this.timer();

  override render(): void {
    super.render();
    for (const tile of this.tiles) asButton(tile);
    this.find('.tappies-parent')?.classList.add('content-fit');
    for (const detail of this.details) {
      detail.classList.add('tile-detail', 'content-scroll');
      detail.toggleAttribute('inert', true);
    }
    // A template may bring the cross itself.
    if (!this.find('.icon-close')) this.details.at(-1)?.insertAdjacentHTML('afterend', closeButton());
    this.showCross();
    this.onTap('.btn-close', () => this.close());
    this.onTap(this.tileSelector, (tile) => this.open(this.tiles.indexOf(tile)));
    const closing = this.closeSelector ?? this.detailSelector;
    if (closing) this.onTap(closing, (_, { target }) => (target as Element).closest(controls) || this.close());
    this.onEvent('keydown', '*', (_, { key }) => key === 'Escape' && this.close());
    this.look();
  }

  private look(): void {
    this.satisfy(this.tiles.every(({ classList }) => classList.contains(this.visitedClass)));
  }

  protected get tiles(): HTMLElement[] {
    return [...this.element.querySelectorAll<HTMLElement>(this.tileSelector)];
  }

  protected get details(): HTMLElement[] {
    return this.detailSelector ? [...this.element.querySelectorAll<HTMLElement>(this.detailSelector)] : [];
  }

  protected open(index: number): void {
    const tile = this.tiles[index];
    if (!tile) return;
    if (this.openIndex !== undefined) this.close();
    this.openIndex = index;
    tile.classList.add(this.visitedClass);
    this.element.classList.add('detail-intro');
    this.intro.set(introTime, () => this.element.classList.remove('detail-intro'));
    this.showDetail(index, true);
    this.showCross();
    this.onOpen(index);
    this.details[index]?.focus({ preventScroll: true });
    this.look();
  }

  protected close(): void {
    const index = this.openIndex;
    if (index === undefined) return;
    this.openIndex = undefined;
    this.showDetail(index, false);
    this.showCross();
    this.onClose(index);
    if (this.details[index]) asButton(this.tiles[index] as HTMLElement).focus({ preventScroll: true });
  }

  private showDetail(index: number, isOpen: boolean): void {
    const detail = this.details[index];
    this.element.classList.toggle(this.openClass, isOpen);
    if (!detail) return;
    detail.classList.toggle(this.detailClass, isOpen);
    detail.setAttribute('aria-hidden', String(!isOpen));
    detail.toggleAttribute('inert', !isOpen);
    // What lies under the detail is out of reach meanwhile.
    this.tiles[index]?.closest('.tappies-parent, .waypoints')?.toggleAttribute('inert', isOpen);
    if (isOpen) this.lookAfterParts();
    this.fit();
    if (isOpen) detail.tabIndex = -1;
  }

  private showCross(): void {
    this.find('.btn-close')?.toggleAttribute('hidden', this.openIndex === undefined);
  }

  protected onOpen(_index: number): void {}

  protected onClose(_index: number): void {}
}
