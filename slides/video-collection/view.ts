import { TilesView } from '@pellum/slide/TilesView';
import { videoCollectionTemplate } from './template';
import './style.css';

/** From here on, a title takes smaller letters to stay whole on its tile. */
const longTitle = 60;

export class VideoCollectionView extends TilesView<'video-collection'> {
  protected readonly template = videoCollectionTemplate;
  protected override readonly detailSelector = '.video-details';
  protected override readonly closeSelector = '.exit-video';
  protected override readonly openClass = 'video-true';

  override render(): void {
    super.render();
    for (const title of this.element.querySelectorAll('.thumb-content')) {
      title.classList.toggle('is-long', (title.textContent ?? '').length > longTitle);
    }
  }

  protected override onOpen(index: number): void {
    // Where the browser wants a touch first, the controls are there.
    this.details[index]
      ?.querySelector('video')
      ?.play()
      .catch(() => undefined);
  }
}
