/*
 * Runs the slide as a drag and drop with one item and two targets. Where the item lies is kept in
 * the DOM alone: the chosen category is read from there, and the verdict and the answer details
 * follow from it. Moving the item is therefore enough to change the answer, with no second record
 * to keep in step.
 */
import { DragAndDrop } from '@pellum/slide/DragAndDrop';
import { QuestionView } from '@pellum/slide/QuestionView';
import { markOutcome, solutionText, tellVerdict } from '@pellum/slide/verdict';
import type { AnswerDetail } from '../questions';
import { wholeOf } from '../utilities';
import { type Category, categoriseTemplate } from './template';
import './style.css';

/** One thing, and two places where it could belong. */
export class CategoriseView extends QuestionView<'categorise', { categories: Category[]; buttonClass: string }> {
  protected readonly template = categoriseTemplate;
  protected override readonly scrolls = false;
  /**
   * An id falls back to the position, so a second category without one becomes category-1 and can
   * still be told from the first.
   */
  private readonly categories = this.needed(wholeOf(this.data.categories, 'text')).map(({ id, text, correct }, i) => ({
    id: id || `category-${i}`,
    content: text,
    correct: correct === true,
  }));

  protected override extras() {
    return { categories: this.categories, buttonClass: 'grip' };
  }

  /** Where the item lies. */
  private get chosen(): Category | undefined {
    const id = this.find('.category:has(.draggy)')?.dataset.answerId;
    return this.categories.find((category) => category.id === id);
  }

  override render(): void {
    super.render();
    new DragAndDrop(this, {
      items: '.draggy',
      targets: '.category',
      lay: (item, target) => {
        // Has to be read before the append, because chosen looks at where the item lies at that
        // moment.
        const isFromHome = !this.chosen;
        target.append(item);
        if (isFromHome) this.shrinkHome();
      },
      onChange: (item) => {
        item.classList.toggle('draggy-drop', this.chosen !== undefined);
        this.satisfy(this.chosen !== undefined);
      },
    });
  }

  /** What the category grows by, the place that the item has left gives up: so the question stays where it is. */
  private shrinkHome(): void {
    const heightOf = (selector: string) => this.find(selector)?.offsetHeight ?? 0;
    // If the filled category is 120 px high and the other 80, a home of 60 px gives up 40 and
    // keeps 20; it stops at 0.
    const growth = heightOf('.category:has(.draggy)') - heightOf('.category:not(:has(.draggy))');
    this.find('.draggy-home')?.style.setProperty('height', `${Math.max(0, heightOf('.draggy-home') - growth)}px`);
  }

  protected override answer(isTooSlow?: boolean): void {
    // showOutcome selects by this class, so it is set before the base class takes over.
    this.find('.category:has(.draggy)')?.classList.add('active');
    super.answer(isTooSlow);
  }

  protected override showOutcome(): void {
    // A right choice matches both selectors but comes up once. After a wrong one, the right
    // category is marked as well and gets the solution text.
    for (const category of this.element.querySelectorAll<HTMLElement>('.droppy-true, .category.active')) {
      const isOwn = category.matches('.active');
      markOutcome(category, isOwn ? this.isRight() : true);
      if (!isOwn) tellVerdict(category, solutionText());
    }
  }

  /** Where its author has marked no right place, none is wrong. */
  protected isRight(): boolean {
    return this.chosen?.correct === true || !this.categories.some(({ correct }) => correct);
  }

  protected answerDetails(): AnswerDetail[] {
    // With nothing dropped, id stays undefined and content is empty.
    const { id, content = '' } = this.chosen ?? {};
    return [{ question: this.titleQuestion, answer: { id, content, correct: this.isRight() } }];
  }
}
