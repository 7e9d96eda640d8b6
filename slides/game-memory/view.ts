import { GameView } from '@pellum/slide/GameView';
import { shuffled } from '../shuffled';
import { listOf } from '../utilities';
import { gameMemoryTemplate, type MemoryTile, memoryTilesTemplate } from './template';
import './style.css';

const pointsPerPair = 500;

/** Tiles that lie face down. Two that belong together stay open. */
export class GameMemoryView extends GameView<'game-memory'> {
  protected readonly template = gameMemoryTemplate;

  override render(): void {
    super.render();
    this.onTap('.tile:not(.active)', (tile) => this.open(tile));
  }

  protected begin(): void {
    const sides = listOf(this.data.tiles).flatMap(({ left, leftType, right, rightType }, index): MemoryTile[] => [
      { content: left, contentType: leftType, index },
      { content: right, contentType: rightType, index },
    ]);
    const tiles = shuffled(sides).map((tile) => ({ ...tile, klass: 'content-fit fit-box' }));
    this.deal('.game-tiles', memoryTilesTemplate({ ...this.locals, tiles }));
    if (!tiles.length) this.end();
  }

  private turn(tile: HTMLElement, isOpen: boolean): void {
    const place = [...this.element.querySelectorAll('.tile')].indexOf(tile) + 1;
    const content = tile.querySelector('.tile-back')?.textContent;
    tile.classList.toggle('active', isOpen);
    tile.setAttribute('aria-label', isOpen && content ? `${place}: ${content}` : String(place));
  }

  private open(tile: HTMLElement): void {
    const other = this.find('.tile.active:not(.correct)');
    this.turn(tile, true);
    if (!other) return;
    const isPair = other.dataset.index === tile.dataset.index;
    if (isPair) {
      for (const one of [other, tile]) one.classList.add('correct');
      this.judge(tile, true, pointsPerPair);
      if (!this.find('.tile:not(.correct)')) this.goOn(true, () => this.end());
      return;
    }
    this.goOn(false, () => {
      for (const one of [other, tile]) this.turn(one, false);
    });
  }
}
