import { RegionsView } from '@pellum/slide/RegionsView';
import { zoomTo } from '../regions';
import { imageMapTemplate } from './template';
import './style.css';

/** Captions can be read without a line for each word. */
const narrowest = 280;
/** Whatever is higher, in pixels, would hide the picture that it stands on. */
const highestOnPicture = 120;

/** Parts of a picture that can be opened: each shows a picture of its own, or the map itself from close by. */
export class ImageMapView extends RegionsView<'image-map'> {
  protected readonly template = imageMapTemplate;
  protected override readonly detailSelector = '.waypoint-img';
  protected override readonly closeSelector = '.waypoint-img, .navigation';

  /** Captions stand under the picture, not on it. */
  private isSticky = false;

  override render(): void {
    this.onFit(() => this.reserveCaptions());
    super.render();
    this.onFit(() => this.placeCaption());
    this.element.classList.toggle('recenter-true', this.data.zoom !== false);
  }

  protected override onOpen(index: number): void {
    const { region, image } = this.waypoints[index] as { region?: object; image?: string };
    this.element.classList.add('zoom-true');
    this.element.classList.toggle('region-picture-true', Boolean(image));
    if (this.data.zoom !== false) this.picture.style.transform = zoomTo(region);
    this.present(index);
    this.placeCaption();
  }

  /** The picture leaves captions that stand under it their room from the beginning, and never moves. */
  private reserveCaptions(): void {
    const caption = this.find('.caption');
    if (!caption) return;
    const shown = caption.innerHTML;
    const heights = this.waypoints.map((waypoint) => {
      caption.innerHTML = waypoint.caption ?? '';
      return waypoint.caption ? caption.offsetHeight : 0;
    });
    caption.innerHTML = shown;
    const highest = Math.max(0, ...heights);
    this.isSticky = this.data.stickyCaptions === true || highest > highestOnPicture;
    this.element.classList.toggle('sticky-true', this.isSticky);
    this.element.style.setProperty('--captions', this.isSticky ? `${highest}px` : '');
  }

  /** Under the picture, or over its lower edge: never wider than it has to be. */
  private placeCaption(): void {
    const shown = this.find('.waypoint-img.active img[src]') ?? this.find('.image-container');
    const place = this.find('.full-screen:has(> .navigation)');
    if (!shown || !place) return;
    const [slide, picture] = [this.element, shown].map((part) => part.getBoundingClientRect()) as [DOMRect, DOMRect];
    const side = Math.min(picture.left - slide.left, (slide.width - narrowest) / 2);
    place.style.inset = this.isSticky
      ? `${picture.bottom - slide.top}px 0 auto`
      : `auto ${side}px ${slide.bottom - picture.bottom}px`;
  }

  protected override onClose(): void {
    this.element.classList.remove('zoom-true', 'region-picture-true');
    this.picture.style.transform = '';
    this.present(undefined);
  }
}
