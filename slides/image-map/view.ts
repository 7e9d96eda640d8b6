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
    super.render();
    this.element.classList.toggle('sticky-true', this.data.stickyCaptions === true);
    this.element.classList.toggle('recenter-true', this.data.zoom !== false);
  }

  protected override onOpen(index: number): void {
    const { region, image } = this.waypoints[index] as { region?: object; image?: string };
    this.element.classList.add('zoom-true');
    this.element.classList.toggle('region-picture-true', Boolean(image));
    if (this.data.zoom !== false) this.picture.style.transform = zoomTo(region);
    this.present(index);
  }

  protected override onClose(): void {
    this.element.classList.remove('zoom-true', 'region-picture-true');
    this.picture.style.transform = '';
    this.present(undefined);
  }
}
