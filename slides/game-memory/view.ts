/*
 * Lets the learner turn over two tiles at a time and keeps those open that form a pair. `begin`
 * lays out both sides of each pair in random order and remembers the pairs in `pairs`. `open`
 * turns a tile, and on the second one asks `takePair` whether the two belong together. Found pairs
 * are taken off that list. Which tiles are open or done is kept as the classes `active` and
 * `correct`.
 */
import { GameView } from '@pellum/slide/GameView';
import { wordsOf } from '@pellum/slide/words';
import { type Half, looksSame, type Pair } from '../pairs';
import { shuffled } from '../shuffled';
import { wholeOf } from '../utilities';
import { gameMemoryTemplate, type MemoryTile, memoryTilesTemplate } from './template';
import './style.css';

const pointsPerPair = 500;

/** Tiles that lie face down. Two that belong together stay open. */
export class GameMemoryView extends GameView<'game-memory'> {
  protected readonly template = gameMemoryTemplate;
  /**
   * In the order in which they lie on the page. `halfOn` depends on this, as it finds the content
   * of a tile by its position.
   */
  private tiles: MemoryTile[] = [];
  /** The pairs that aren't found yet. */
  private pairs: Pair[] = [];

  override render(): void {
    super.render();
    this.onTap('.tile:not(.active)', (tile) => this.open(tile));
  }

  protected begin(): void {
    const pairs = wholeOf(this.data.tiles, 'left', 'right');
    const sides = pairs.flatMap(({ left, leftType, right, rightType }, index): MemoryTile[] => [
      { content: left, contentType: leftType, index },
      { content: right, contentType: rightType, index },
    ]);
    this.pairs = pairs.map(({ left, leftType, right, rightType }) => [
      { content: left, type: leftType },
      { content: right, type: rightType },
    ]);
    this.tiles = shuffled(sides).map((tile) => ({ ...tile, klass: 'content-fit fit-box' }));
    this.deal('.game-tiles', memoryTilesTemplate({ ...this.locals, tiles: this.tiles }));
    // Without a complete pair there is nothing to turn over, so the game is over at once.
    if (!this.tiles.length) this.end();
  }

  private halfOn(tile: HTMLElement): Half {
    const { content, contentType } = this.tiles[[...this.element.querySelectorAll('.tile')].indexOf(tile)] ?? {};
    return { content, type: contentType };
  }

  /** Takes the pair that two tiles make, if they do. Tiles that look the same stand for each other. */
  private takePair(one: Half, other: Half): Pair | undefined {
    // Compares what is seen and takes the two tiles in either order. With the pairs Tofu and Soya,
    // and Tofu and Protein, either Tofu tile goes with Soya.
    const isMade = ([left, right]: Pair) =>
      (looksSame(left, one) && looksSame(right, other)) || (looksSame(left, other) && looksSame(right, one));
    const place = this.pairs.findIndex(isMade);
    // Removes the pair, so that it can't be found a second time.
    return place < 0 ? undefined : this.pairs.splice(place, 1)[0];
  }

  private turn(tile: HTMLElement, isOpen: boolean): void {
    const place = [...this.element.querySelectorAll('.tile')].indexOf(tile) + 1;
    const content = wordsOf(tile.querySelector('.tile-back') as HTMLElement);
    tile.classList.toggle('active', isOpen);
    // An open tile is named by position and content, such as "3: Milk". A closed one goes back to
    // its number, so the label doesn't give it away.
    tile.setAttribute('aria-label', isOpen && content ? `${place}: ${content}` : String(place));
    if (isOpen) this.say(content);
  }

  private open(tile: HTMLElement): void {
    // Has to be looked up before the tile is turned, or the tile would find itself. No result
    // means that this is the first of two.
    const other = this.find('.tile.active:not(.correct)');
    this.turn(tile, true);
    if (!other) return;
    const pair = this.takePair(this.halfOn(other), this.halfOn(tile));
    if (pair) {
      const [left, right] = pair;
      const question = { type: 'image', category: this.data.title, content: left.content };
      this.note(question, { content: right.content, correct: true });
      for (const one of [other, tile]) {
        // The tile keeps `active` as well, so it takes no more taps, while `correct` keeps it from
        // counting as the first tile of the next try.
        one.classList.add('correct');
        one.setAttribute('aria-disabled', 'true');
      }
      this.judge(tile, true, pointsPerPair);
      if (!this.find('.tile:not(.correct)')) this.goOn(true, () => this.end());
      return;
    }
    // Both tiles stay open until `goOn` calls back, and only then are they turned face down again.
    this.goOn(false, () => {
      for (const one of [other, tile]) this.turn(one, false);
    });
  }
}
