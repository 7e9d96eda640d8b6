import { TilesView } from '@pellum/slide/TilesView';
import { videoCollectionTemplate } from './template';
import './style.css';

export class VideoCollectionView extends TilesView<'video-collection'> {
  protected readonly template = videoCollectionTemplate;
  protected override readonly detailSelector = '.video-details';
  protected override readonly closeSelector = '.exit-video';
  protected override readonly openClass = 'video-true';

  override render(): void {
    super.render();
    this.onEvent('play', 'video', () => this.events.emit('video-play'));
    this.onEvent('pause', 'video', () => this.events.emit('video-pause'));
  }

  protected override onOpen(index: number): void {
    // Where the browser wants a touch first, the controls are there.
    this.details[index]
      ?.querySelector('video')
      ?.play()
      .catch(() => undefined);
  }
}
