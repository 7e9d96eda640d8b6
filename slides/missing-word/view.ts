/*
 * Cuts the authored sentence at its words, lets the learner drag words into the gaps, and judges
 * where they lie. The DOM holds the state: `gaps` reads it anew for the check, the outcome and the
 * answer details, so there is no second copy to keep in step. It finds nothing before
 * `super.render()` has put the template in place.
 */
import { DragAndDrop } from '@pellum/slide/DragAndDrop';
import { QuestionView } from '@pellum/slide/QuestionView';
import { markOutcome } from '@pellum/slide/verdict';
import { escaped, type Markup } from '../markup/markup';
import { surroundingsOf } from '../markup/partials';
import type { AnswerDetail } from '../questions';
import { shuffled } from '../shuffled';
import { splitSentence } from '../text';
import { listOf } from '../utilities';
import { type MissingWordPart, missingWordTemplate } from './template';
import './style.css';

/** A sentence with gaps, and more words than fit. */
export class MissingWordView extends QuestionView<'missing-word', { components: MissingWordPart[]; words: Markup[] }> {
  protected readonly template = missingWordTemplate;
  protected override readonly scrolls = false;
  private readonly words = listOf(this.data.words);
  /**
   * Kept apart from `words`, because the `phrase` of a split word is an index into the authored
   * order.
   */
  private readonly offered = shuffled(this.words);

  protected override extras() {
    const components = splitSentence(this.data.title ?? '', this.words).map(
      (word): MissingWordPart => ({
        ...surroundingsOf(word),
        replaces: escaped(word.text),
        incorrect: word.phrase === undefined ? undefined : this.words[word.phrase],
      }),
    );
    return { components, words: this.offered };
  }

  /** Each gap with the word that lies in it. */
  private get gaps() {
    return [...this.element.querySelectorAll<HTMLElement>('.droppy')].map((gap) => {
      const word = gap.querySelector<HTMLElement>('.draggy')?.dataset.name;
      // An empty gap has `word` undefined, so it can't match a gap that has a name.
      return { gap, word, isFilled: word !== undefined, isRight: word === gap.dataset.name };
    });
  }

  override render(): void {
    super.render();
    new DragAndDrop(this, {
      items: '.draggy',
      targets: '.droppy',
      room: 1,
      onChange: () => this.check(),
    });
    // Checked once without a drag too: `every` is true for an empty list, so a sentence without
    // gaps is satisfied at once.
    this.check();
  }

  private check(): void {
    this.satisfy(this.gaps.every(({ isFilled }) => isFilled));
  }

  protected override showOutcome(): void {
    for (const { gap, isRight } of this.gaps) {
      gap.parentElement?.classList.add(isRight ? 'correct' : 'incorrect');
      const word = gap.querySelector<HTMLElement>('.draggy');
      if (word) markOutcome(word, isRight);
    }
  }

  protected isRight(): boolean {
    return this.gaps.every(({ isRight }) => isRight);
  }

  protected answerDetails(): AnswerDetail[] {
    // An empty gap is recorded as an empty text.
    return this.gaps.map(({ gap, word = '', isRight }) => ({
      question: { type: 'text', category: this.data.title, content: gap.dataset.name },
      answer: { id: undefined, content: word, correct: isRight },
    }));
  }
}
