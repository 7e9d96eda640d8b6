/*
 * Runs the reorder slide: it shuffles the list once, lets the learner drag the items, and judges
 * the order in which they lie. That order is read from the elements whenever it is needed, so no
 * second copy has to be kept in step; verdict, solution and reported answer all derive from it.
 */
import { asButton } from '@pellum/slide/keys';
import { QuestionView } from '@pellum/slide/QuestionView';
import { SortableLists } from '@pellum/slide/SortableLists';
import { markOutcome, markSolution } from '@pellum/slide/verdict';
import type { Markup } from '../markup/markup';
import { placesIn } from '../pairs';
import type { AnswerDetail } from '../questions';
import { shuffled } from '../shuffled';
import { isLong } from '../text';
import { reorderTemplate, type ShownOrder } from './template';
import './style.css';

export class ReorderView extends QuestionView<'reorder', ShownOrder> {
  protected readonly template = reorderTemplate;
  protected override readonly scrolls = false;
  private readonly list = this.needed(this.data.list, 2);
  /**
   * Must stay below list, which mix() reads while the fields are being set.
   */
  private readonly shuffledList = this.mix();
  private lists?: SortableLists;

  /** Not in the right order by chance: then there would be nothing to do. */
  private mix(): Markup[] {
    const mixed = shuffled(this.list);
    const isSolved = mixed.every((item, i) => item === this.list[i]);
    // Moving the first item to the end breaks the solved order: a, b, c becomes b, c, a.
    return isSolved ? [...mixed.slice(1), ...mixed.slice(0, 1)] : mixed;
  }

  protected override extras() {
    return { shuffledList: this.shuffledList, isLong: isLong(this.list) };
  }

  override render(): void {
    super.render();
    // Any change of order satisfies the slide, right or wrong.
    this.lists = new SortableLists(this, { items: '.draggy', lists: '.draggies', onChange: () => this.satisfy() });
    for (const button of this.element.querySelectorAll('.draggy .btn')) button.classList.add('grip');
    this.element.classList.add('ready');
  }

  private get items(): HTMLElement[] {
    return this.lists?.items ?? [];
  }

  private get order(): string[] {
    // The template wrote this text into data-content.
    return this.items.map(({ dataset }) => dataset.content ?? '');
  }

  /** Where each item belongs, in the order in which they lie. */
  private get places() {
    const halves = (texts: string[]) => texts.map((content) => ({ content }));
    return placesIn(halves(this.list), halves(this.order));
  }

  protected isRight(): boolean {
    return this.places.every((place, i) => place === i);
  }

  protected override showOutcome(): void {
    const { items, places } = this;
    for (const [i, item] of items.entries()) markOutcome(item, places[i] === i, asButton(item));
  }

  protected override showSolution(): void {
    // Taken before arranging: both getters read the current order, and the marks below concern the
    // learner's.
    const { items, places } = this;
    // With places 2, 0, 1 the items are laid out as second, third, first. A place that no item
    // holds is left out.
    this.lists?.arrange(
      this.find('.draggies') as HTMLElement,
      this.list.flatMap((_, place) => items[places.indexOf(place)] ?? []),
    );
    for (const [i, item] of items.entries()) if (places[i] !== i) markSolution(item, asButton(item));
  }

  protected answerDetails(): AnswerDetail[] {
    // The separator is the one orderQuestions puts between the items of the right answer.
    const answer = { id: undefined, content: this.order.join(' | ') as Markup, correct: this.isRight() };
    return [{ question: this.titleQuestion, answer }];
  }
}
