/*
 * Shows the gallery as pages to swipe through, and asks for the lightbox when the slide is shown,
 * with its color if one is set.
 */
import { PagesView } from '@pellum/slide/PagesView';
import { imageGalleryTemplate } from './template';
import './style.css';

export class ImageGalleryView extends PagesView<'image-gallery'> {
  protected readonly template = imageGalleryTemplate;
  protected readonly layout = { strip: '.carousel', pages: '.carousel-item', dots: '.dot' };

  override show(): void {
    super.show();
    if (this.data.lightbox) this.events.emit('ui', { lightbox: this.data.background || true });
  }
}
