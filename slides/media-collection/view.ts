/*
 * Supplies the tiles view with the media collection's template and items, and makes the thumbnails
 * inert after each rendering.
 */
import { TilesView } from '@pellum/slide/TilesView';
import { listOf } from '../utilities';
import { type MediaTiles, mediaCollectionTemplate } from './template';
import './style.css';

export class MediaCollectionView extends TilesView<'media-collection', MediaTiles> {
  protected readonly template = mediaCollectionTemplate;
  protected override readonly detailSelector = '.details';

  protected override extras() {
    return { tappies: listOf(this.data.content) };
  }

  /**
   * The thumbnails must be in the element before they can be found, so `super.render()` comes
   * first.
   */
  override render(): void {
    super.render();
    // The small ones only show what there is.
    for (const media of this.element.querySelectorAll('.thumbnail')) media.toggleAttribute('inert', true);
  }
}
