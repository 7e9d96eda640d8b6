/*
 * Shuffles the pictures, collects the cards in the order of the taps and compares that order with
 * the author's list. A tap changes the collected order first; from it the numbers on the cards,
 * the spoken hint and the question's state are then renewed. The outcome and the reported answer
 * come from the same order, while the solution puts the right numbers in its place on the cards.
 */
import { QuestionView } from '@pellum/slide/QuestionView';
import { markOutcome, markSolution } from '@pellum/slide/verdict';
import { noteWhere, placeAmong } from '@pellum/slide/words';
import type { Markup } from '../markup/markup';
import { placesIn } from '../pairs';
import type { AnswerDetail } from '../questions';
import { shuffled } from '../shuffled';
import { type OrderTiles, tapInOrderTemplate } from './template';
import './style.css';

/** Pictures that get the number of their tap. Another tap takes it back. */
export class TapInOrderView extends QuestionView<'tap-in-order', OrderTiles> {
  protected readonly template = tapInOrderTemplate;
  private readonly list = this.needed(this.data.list);
  /**
   * Each picture gets its right place before the shuffle, so it keeps it wherever it lands.
   */
  private readonly tappies = shuffled(this.list.map((image, trueIndex) => ({ image, trueIndex })));
  /**
   * A card's index here is its place, one less than the number it shows.
   */
  private tapped: HTMLElement[] = [];

  protected override extras() {
    // Two in a row from four on; all of them are in view at once.
    const isGrid = this.tappies.length > 3;
    // Five pictures make three rows of 18vh at half width; three pictures also make three rows, at
    // full width.
    const rows = isGrid ? Math.ceil(this.tappies.length / 2) : this.tappies.length;
    return {
      tappies: this.tappies,
      dimensions: {
        height: `max(var(--least-picture), ${54 / rows}vh * var(--room, 1))`,
        width: isGrid ? '50%' : '100%',
      },
    };
  }

  override render(): void {
    super.render();
    this.element.classList.toggle('grid-true', this.tappies.length > 3);
    this.onSingleTap('.tappy', (card) => this.press(card));
  }

  /**
   * Taking a card back makes this false again, so the question is open once more.
   */
  private look(): void {
    this.satisfy(this.tapped.length === this.list.length);
  }

  private press(card: HTMLElement): void {
    const isTaken = this.tapped.includes(card);
    // Compares pictures and not cards, so a picture that is listed twice fits either of its
    // places. Taking a card back is never refused.
    if (!isTaken && this.data.reject && this.imageOf(card) !== this.list[this.tapped.length]) {
      this.refuse(card);
      return;
    }
    // The cards after one that is taken back move up: without the second of three, the third
    // becomes number 2.
    this.tapped = isTaken ? this.tapped.filter((other) => other !== card) : [...this.tapped, card];
    this.number(this.tapped);
    this.say(isTaken ? this.i18n('heard.taken-back') : placeAmong(this.tapped.length - 1, this.list));
    this.look();
  }

  private get cards(): HTMLElement[] {
    return [...this.element.querySelectorAll<HTMLElement>('.tappy')];
  }

  /**
   * Cards that are missing from the given order lose their number, so the same method serves taps
   * and the solution.
   */
  private number(order: HTMLElement[]): void {
    for (const card of this.cards) {
      const place = order.indexOf(card);
      card.classList.toggle('active', place >= 0);
      card.setAttribute('aria-pressed', String(place >= 0));
      const number = card.querySelector('.number');
      if (number) number.textContent = place < 0 ? '' : String(place + 1);
      noteWhere(card, number?.textContent ?? '');
    }
  }

  /**
   * An arrow function in a field, so that it can be handed to map without losing this.
   */
  private imageOf = (card: HTMLElement) => this.list[Number(card.dataset.trueIndex)];

  protected isRight(): boolean {
    // The length has to be compared as well, since every would pass an empty or unfinished order.
    return (
      this.tapped.length === this.list.length && this.tapped.every((card, i) => this.imageOf(card) === this.list[i])
    );
  }

  private boxOf = (card: HTMLElement) => card.querySelector<HTMLElement>('.tappy-child') ?? card;

  protected override showOutcome(): void {
    this.element.classList.toggle('correct-true', this.isRight());
    for (const [i, card] of this.tapped.entries()) {
      markOutcome(card, this.imageOf(card) === this.list[i], this.boxOf(card));
    }
  }

  /** Each picture gets the number that it should have had. */
  protected override showSolution(): void {
    const { tapped } = this;
    // Tapped cards come first, so that a card's index in this list is also the place it was given.
    const cards = [...tapped, ...this.cards.filter((card) => !tapped.includes(card))];
    const halves = (images: (string | undefined)[]) => images.map((content) => ({ content, type: 'image' }));
    const places = placesIn(halves(this.list), halves(cards.map(this.imageOf)));
    this.number(this.list.flatMap((_, place) => cards[places.indexOf(place)] ?? []));
    for (const [i, card] of cards.entries()) {
      // With A, B, C as the solution and B, A tapped, the cards are B, A, C and their places 1, 0,
      // 2. B and A are marked for their places, C because it was never tapped.
      if (places[i] !== i || !tapped.includes(card)) markSolution(card, this.boxOf(card));
    }
  }

  protected answerDetails(): AnswerDetail[] {
    const content = this.tapped.map(this.imageOf).join(' | ') as Markup;
    return [{ question: this.titleQuestion, answer: { id: undefined, content, correct: this.isRight() } }];
  }
}
