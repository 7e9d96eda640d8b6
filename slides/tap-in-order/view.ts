import { QuestionView } from '@pellum/slide/QuestionView';
import { markOutcome } from '@pellum/slide/verdict';
import type { Markup } from '../markup/markup';
import type { AnswerDetail } from '../questions';
import { shuffled } from '../shuffled';
import { type OrderTiles, tapInOrderTemplate } from './template';
import './style.css';

/** Pictures that get the number of their tap. Another tap takes it back. */
export class TapInOrderView extends QuestionView<'tap-in-order', OrderTiles> {
  protected readonly template = tapInOrderTemplate;
  private readonly list = this.needed(this.data.list);
  private readonly tappies = shuffled(this.list.map((image, trueIndex) => ({ image, trueIndex })));
  private tapped: HTMLElement[] = [];

  protected override extras() {
    // Two in a row from four on; all of them are in view at once.
    const isGrid = this.tappies.length > 3;
    const rows = isGrid ? Math.ceil(this.tappies.length / 2) : this.tappies.length;
    return {
      tappies: this.tappies,
      dimensions: { height: `calc(${54 / rows}vh * var(--room, 1))`, width: isGrid ? '50%' : '100%' },
    };
  }

  override render(): void {
    super.render();
    this.element.classList.toggle('grid-true', this.tappies.length > 3);
    this.onTap('.tappy', (card) => this.press(card));
  }

  private look(): void {
    this.satisfy(this.tapped.length === this.list.length);
  }

  private press(card: HTMLElement): void {
    const isTaken = this.tapped.includes(card);
    if (!isTaken && this.data.reject && this.imageOf(card) !== this.list[this.tapped.length]) {
      this.refuse(card);
      return;
    }
    this.tapped = isTaken ? this.tapped.filter((other) => other !== card) : [...this.tapped, card];
    for (const one of this.element.querySelectorAll<HTMLElement>('.tappy')) {
      const place = this.tapped.indexOf(one);
      one.classList.toggle('active', place >= 0);
      one.setAttribute('aria-pressed', String(place >= 0));
      const number = one.querySelector('.number');
      if (number) number.textContent = place < 0 ? '' : String(place + 1);
    }
    this.look();
  }

  private imageOf = (card: HTMLElement) => this.list[Number(card.dataset.trueIndex)];

  protected isRight(): boolean {
    return (
      this.tapped.length === this.list.length && this.tapped.every((card, i) => this.imageOf(card) === this.list[i])
    );
  }

  protected override showOutcome(): void {
    this.element.classList.toggle('correct-true', this.isRight());
    for (const [i, card] of this.tapped.entries()) {
      markOutcome(card, this.imageOf(card) === this.list[i], card.querySelector<HTMLElement>('.tappy-child') ?? card);
    }
  }

  protected answerDetails(): AnswerDetail[] {
    const content = this.tapped.map(this.imageOf).join(' | ') as Markup;
    return [{ question: this.titleQuestion, answer: { id: undefined, content, correct: this.isRight() } }];
  }
}
