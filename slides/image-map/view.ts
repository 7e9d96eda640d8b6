/*
 * Opens the regions of a map and keeps the caption directly below whatever picture is showing.
 * Opening sets the classes and the zoom before the caption is placed, and closing takes them back.
 */
import { RegionsView } from '@pellum/slide/RegionsView';
import { zoomTo } from '../regions';
import { imageMapTemplate } from './template';
import './style.css';

/** Parts of a picture that can be opened: each shows a picture of its own, or the map itself from close by. */
export class ImageMapView extends RegionsView<'image-map'> {
  protected readonly template = imageMapTemplate;
  protected override readonly detailSelector = '.waypoint-img';
  protected override readonly closeSelector = '.waypoint-img, .navigation';

  override render(): void {
    this.onFit(() => this.reserveCaptions());
    super.render();
    this.onFit(() => this.placeCaption());
    this.element.classList.toggle('recenter-true', this.data.zoom !== false);
    this.element.classList.toggle('sticky-true', this.data.stickyCaptions === true);
  }

  protected override onOpen(index: number): void {
    const { region, image } = this.waypoints[index] as { region?: object; image?: string };
    this.element.classList.add('zoom-true');
    this.element.classList.toggle('region-picture-true', Boolean(image));
    // Only an explicit false keeps the map still; a missing value zooms.
    if (this.data.zoom !== false) this.picture.style.transform = zoomTo(region);
    this.present(index);
    this.placeCaption();
  }

  /** The picture leaves the captions their room from the beginning: it never moves, and none covers what it explains. */
  private reserveCaptions(): void {
    const caption = this.find('.caption');
    if (!caption) return;
    // A shallow clone has the classes of the caption but not its text, so it can be measured in
    // the same styles without touching the real one.
    const measured = caption.cloneNode() as HTMLElement;
    caption.after(measured);
    const heights = this.waypoints.map((waypoint) => {
      measured.innerHTML = waypoint.caption ?? '';
      return waypoint.caption ? measured.offsetHeight : 0;
    });
    measured.remove();
    // The 0 covers a map without waypoints, where Math.max alone would give -Infinity. Heights of
    // 40, 0 and 90 reserve 90px.
    this.element.style.setProperty('--captions', `${Math.max(0, ...heights)}px`);
  }

  private placeCaption(): void {
    // A waypoint without a picture has no image with a source, so the map's own container is
    // measured instead.
    const shown = this.find('.waypoint-img.active img[src]') ?? this.find('.image-container');
    const place = this.find('.full-screen:has(> .navigation)');
    if (!shown || !place) return;
    // Both rectangles are relative to the viewport, and the difference is the distance inside the
    // slide: a bottom of 620 and a top of 100 give 520px.
    place.style.top = `${shown.getBoundingClientRect().bottom - this.element.getBoundingClientRect().top}px`;
  }

  protected override onClose(): void {
    this.element.classList.remove('zoom-true', 'region-picture-true');
    this.picture.style.transform = '';
    this.present(undefined);
  }
}
