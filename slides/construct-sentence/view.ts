/*
 * Cuts the title into words, mixes them with the decoys, and lets the learner drag them into a
 * sentence. What has been built is not stored but read from the tiles in the upper box each time.
 * `SortableLists` moves the tiles and reports changes, upon which the view checks whether enough
 * words are there.
 */
import { QuestionView } from '@pellum/slide/QuestionView';
import { SortableLists } from '@pellum/slide/SortableLists';
import { markOutcome, markSolution } from '@pellum/slide/verdict';
import { escaped, type Markup } from '../markup/markup';
import { placesIn } from '../pairs';
import type { AnswerDetail } from '../questions';
import { shuffled } from '../shuffled';
import { plainText, splitSentence } from '../text';
import { listOf } from '../utilities';
import { constructSentenceTemplate, type WordTile } from './template';
import './style.css';

/** The words of a sentence, to be put in order, and some that don't belong there. */
export class ConstructSentenceView extends QuestionView<'construct-sentence', { words: WordTile[] }> {
  protected readonly template = constructSentenceTemplate;
  protected override readonly scrolls = false;
  /**
   * Has to stand above `tiles`, since `mix` reads it while the fields are being set.
   */
  private readonly sentence = splitSentence(this.data.title ?? '');
  private readonly tiles = this.mix();
  private lists?: SortableLists;

  private mix(): WordTile[] {
    const words = this.sentence.map(({ text }, index) => ({ word: escaped(text), index }));
    const decoys = listOf(this.data.decoys).flatMap((decoy) => {
      const word = escaped(plainText(decoy));
      // Decoys with no text left after `plainText` get no tile.
      return word ? [{ word }] : [];
    });
    // `tiles` is compared with this list tile by tile, by identity, so two equal words that
    // changed places count as shuffled.
    const inOrder = [...words, ...decoys];
    const tiles = shuffled(inOrder);
    // Two or three words are often shuffled into the right order: then they are reversed.
    return words.length > 1 && tiles.every((tile, i) => tile === inOrder[i]) ? tiles.reverse() : tiles;
  }

  protected override extras() {
    return { words: this.tiles };
  }

  /** What the learner has put together. */
  private get built(): Markup[] {
    // Tiles still in the lower box are not counted.
    const tiles = this.element.querySelectorAll<HTMLElement>('.droppy-container .draggy');
    return [...tiles].map(({ dataset }) => dataset.word as Markup);
  }

  override render(): void {
    super.render();
    this.lists = new SortableLists(this, {
      items: '.draggy',
      lists: '.droppy-container, .draggy-container',
      homes: '.draggy-container',
      placeholder: '.droppy-placeholder',
      onChange: () => {
        this.check();
        this.fit();
      },
    });
    this.check();
  }

  private check(): void {
    // Enough words, not the right ones: with five words in the sentence, six tiles in the box also
    // satisfy, though `isRight` then fails on the length.
    this.satisfy(this.built.length >= this.sentence.length);
  }

  /** Of equal words, either may come first. */
  protected isRight(): boolean {
    const { built, sentence } = this;
    return built.length === sentence.length && built.every((word, i) => word === escaped(sentence[i]?.text ?? ''));
  }

  protected answerDetails(): AnswerDetail[] {
    const isRight = this.isRight();
    // If no word of the sentence has `blank` set, the learner's words are joined without spaces.
    const blank = this.sentence.some((word) => word.blank) ? ' ' : '';
    // A right answer is reported as the author wrote the title, a wrong one as the tiles stand.
    const content = isRight ? this.data.title : (this.built.join(blank) as Markup);
    return [{ question: this.titleQuestion, answer: { id: undefined, content, correct: isRight } }];
  }

  private get place(): HTMLElement {
    return this.find('.droppy-container') as HTMLElement;
  }

  protected override showOutcome(): void {
    markOutcome(this.place.parentElement as HTMLElement, this.isRight());
  }

  /** The words move into their order, and those that don't belong there leave. */
  protected override showSolution(): void {
    const items = this.lists?.items ?? [];
    // `places[i]` is the place in the sentence for tile i. Matching goes by the word, not by the
    // tile's index.
    const places = placesIn(
      this.sentence.map(({ text }) => ({ content: escaped(text) })),
      items.map(({ dataset }) => ({ content: dataset.word })),
    );
    this.lists?.arrange(
      this.place,
      this.sentence.flatMap((_, place) => items[places.indexOf(place)] ?? []),
    );
    markSolution(this.place.parentElement as HTMLElement);
    this.fit();
  }
}
