/*
 * Ties narration and lightbox to the opening and closing of a tile. The same list feeds the
 * template and the narration lookup, so the index of a tile fits both.
 */
import { TilesView } from '@pellum/slide/TilesView';
import { createTeller } from '@pellum/slide/telling';
import { listOf } from '../utilities';
import { type CollectionTiles, imageCollectionTemplate } from './template';
import './style.css';

export class ImageCollectionView extends TilesView<'image-collection', CollectionTiles> {
  protected readonly template = imageCollectionTemplate;
  protected override readonly detailSelector = '.image-details';
  protected override readonly detailClass = 'image-details-visible';
  private readonly tappies = listOf(this.data.images);
  private readonly tell = createTeller(this);

  protected override extras() {
    return { tappies: this.tappies };
  }

  protected override onOpen(index: number): void {
    // An empty background is falsy and becomes true, which still turns the lightbox on but names
    // no color.
    if (this.data.lightbox) this.events.emit('ui', { lightbox: this.data.background || true });
    this.tell(this.tappies[index]?.narration);
  }

  protected override onClose(): void {
    this.tell();
    if (this.data.lightbox) this.events.emit('ui', { lightbox: false });
  }
}
