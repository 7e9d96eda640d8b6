/*
 * Shows the blocks through ReadingView and, unless preventFocus is set, hands the rendered element
 * to enlargePictures.
 */
import { enlargePictures } from '@pellum/slide/enlargePictures';
import { ReadingView } from '@pellum/slide/ReadingView';
import { scrollingMediaTemplate } from './template';

export class ScrollingMediaView extends ReadingView<'scrolling-media'> {
  protected readonly template = scrollingMediaTemplate;

  override render(): void {
    super.render();
    // A missing preventFocus counts as false, so pictures are then enlargeable.
    if (!this.data.preventFocus) enlargePictures(this.element);
  }
}
