/*
 * Has the learner complete a sequence of pictures whose last ones are missing. `begin` decides
 * what is missing and which pictures are offered, and `showNext` draws both. `choose` judges a
 * tap: a wrong one leaves the same place open, a right one takes the place off `missing` and draws
 * again. When `missing` is empty, `showNext` ends the game.
 */
import { GameView } from '@pellum/slide/GameView';
import { shuffled } from '../shuffled';
import { listOf } from '../utilities';
import {
  gameNextInOrderTemplate,
  nextInOrderOptionsTemplate,
  nextInOrderSequenceRowTemplate,
  nextInOrderSequenceTemplate,
} from './template';
import './style.css';

const pointsPerPicture = 500;
const mostMissing = 4;
const mostOptions = 6;
const longestRow = 4;

/** A sequence of pictures that has lost its end. The learner puts it back, picture by picture. */
export class GameNextInOrderView extends GameView<'game-next-in-order'> {
  protected readonly template = gameNextInOrderTemplate;
  private readonly sequence = listOf(this.data.sequence).filter(Boolean);
  private missing: number[] = [];
  private offered: string[] = [];
  /** Only the first try at a picture brings points. */
  private isFirstTry = true;

  override render(): void {
    super.render();
    this.onTap('.btn-image', (picture) => this.choose(picture));
  }

  protected begin(): void {
    // Keeps at least the first picture as a starting point. Of seven pictures the last four go
    // missing, of three the last two.
    const first = Math.max(1, this.sequence.length - mostMissing);
    this.missing = [...this.sequence.keys()].slice(first);
    const imposters = shuffled(listOf(this.data.imposters).filter(Boolean));
    const wanted = new Set(this.missing.map((place) => this.sequence[place] as string));
    // The wanted pictures come first, so the cut only ever drops imposters: four wanted and five
    // imposters leave two imposters. The set offers a picture once, even if it is missing in
    // several places.
    this.offered = shuffled([...new Set([...wanted, ...imposters])].slice(0, Math.max(mostOptions, wanted.size)));
    this.showNext();
  }

  private showNext(): void {
    const { sequence, missing, offered } = this;
    const isShort = sequence.length <= longestRow;
    const template = isShort ? nextInOrderSequenceRowTemplate : nextInOrderSequenceTemplate;
    this.isFirstTry = true;
    this.deal('.next-sequence', template({ sequence, missing }));
    this.deal('.next-options', nextInOrderOptionsTemplate({ options: offered, sequence, missing }));
    // Also covers a sequence of one picture or none, where nothing is missing from the beginning.
    if (!missing.length) this.goOn(true, () => this.end());
  }

  private choose(picture: HTMLElement): void {
    const isRight = 'isCorrect' in picture.dataset;
    this.judge(picture.parentElement, isRight, this.isFirstTry ? pointsPerPicture : 0);
    if (this.isFirstTry) {
      // Read before the place is taken off the list below, while the first entry is still the one
      // asked for.
      const wanted = { type: 'image', content: this.sequence[this.missing[0] ?? -1] };
      this.note(wanted, { content: picture.getAttribute('src') ?? '', correct: isRight });
    }
    if (!isRight) {
      // The same place stays open for another try, which brings no points and isn't noted.
      this.isFirstTry = false;
      return;
    }
    const taken = this.sequence[this.missing.shift() ?? -1];
    // A picture may come again later in the sequence.
    const isDone = !this.missing.some((place) => this.sequence[place] === taken);
    // With the same picture missing at places 2 and 4, it stays on offer after place 2 and goes
    // after place 4.
    if (isDone) this.offered = this.offered.filter((option) => option !== taken);
    this.goOn(true, () => this.showNext());
  }
}
