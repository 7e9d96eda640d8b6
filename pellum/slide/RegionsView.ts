/*
 * Shows a picture with parts to explore, sized to the room it has, and swaps caption and narration
 * as parts are presented. Tiles and waypoints are matched by index alone, so the template must
 * draw them in the order of the data. Rendering registers the sizing as a fit step, which runs
 * anew whenever the slide is fitted.
 */
import { hyphenated } from '@slides/markup/markup';
import type { SlideDataOf } from '@slides/records';
import { plainText } from '@slides/text';
import { listOf } from '@slides/utilities';
import { innerSizeOf } from './innerSize';
import { whenSettled } from './pictures';
import { TilesView } from './TilesView';
import { createTeller } from './telling';
import './regions.css';

type RegionSlide = 'image-map' | 'image-waypoints';
type Waypoint = NonNullable<SlideDataOf<RegionSlide>['waypoints']>[number];

/** A picture of which the learner explores parts, each with its caption. */
export abstract class RegionsView<Id extends RegionSlide, Extras = unknown> extends TilesView<Id, Extras> {
  protected override readonly tileSelector = '.waypoint';
  protected override readonly visitedClass = 'tapped';
  protected readonly waypoints: Waypoint[] = listOf(this.data.waypoints as Waypoint[] | undefined);
  private readonly tell = createTeller(this);

  protected get picture(): HTMLImageElement {
    return this.find('.image-container img') as HTMLImageElement;
  }

  override render(): void {
    super.render();
    const { waypointColor = 'White' } = this.data.appearance ?? {};
    this.element.classList.add(`waypoint-${hyphenated(waypointColor) || 'white'}`);
    for (const [i, tile] of this.tiles.entries()) {
      // A part without caption text is named by its place, counted from 1: index 0 reads "1".
      tile.setAttribute('aria-label', plainText(this.waypoints[i]?.caption ?? '') || String(i + 1));
    }
    this.onFit(() => this.fitPicture());
    whenSettled(this.picture, () => this.element.classList.add('is-loaded'));
  }

  /** The picture's box is the picture itself, so that its parts are where they are in it. */
  private fitPicture(): void {
    const container = this.find('.image-container') as HTMLElement;
    const { naturalWidth, naturalHeight } = this.picture;
    const room = innerSizeOf(container.parentElement as HTMLElement);
    // Before the picture has loaded, 0 / 0 gives NaN, and 4:3 stands in. A room of 800 by 400 then
    // gives a width of min(800, 533.3), and so a height of 400.
    const ratio = naturalWidth / naturalHeight || 4 / 3;
    const width = Math.min(room.width, room.height * ratio);
    Object.assign(container.style, { width: `${width}px`, height: `${width / ratio}px` });
  }

  override show(): void {
    super.show();
    const { background, textColor } = (this.data.lightbox ?? {}) as { background?: string; textColor?: string };
    if (!background) return;
    this.events.emit('ui', { lightbox: background });
    this.element.style.color = textColor === 'Black' ? 'var(--text)' : 'var(--white)';
  }

  /**
   * Without an index the old caption text stays in place, but loses its class and turns inert,
   * which also makes SlideView's observer silence whatever plays in it.
   */
  protected present(index: number | undefined, isSilent = false): void {
    const { caption, narration } = (index !== undefined && this.waypoints[index]) || {};
    if (index !== undefined) this.draw(this.find('.caption') as HTMLElement, caption ?? ('' as never));
    this.element.classList.toggle('caption-true', Boolean(caption));
    this.find('.caption')?.toggleAttribute('inert', !caption);
    this.showMore();
    // Called in silent mode too, with undefined in place of the narration.
    this.tell(isSilent ? undefined : narration);
  }
}
