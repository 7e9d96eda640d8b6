/*
 * Shows a sentence with wrong words in it and lets the learner strike them, with a drawn line or
 * with a tap that has the drawing make the line. The sentence is split once, when the view is
 * built, and the template gets its words as parts. After that the active class on a word is the
 * record of a strike: mark sets it, and the verdict, the outcome and the reported answers read it
 * back from the page.
 */
import { Drawing } from '@pellum/slide/Drawing';
import { asButton } from '@pellum/slide/keys';
import { QuestionView } from '@pellum/slide/QuestionView';
import { markOutcome, tellVerdict, verdictText } from '@pellum/slide/verdict';
import { escaped } from '../markup/markup';
import { surroundingsOf } from '../markup/partials';
import type { AnswerDetail } from '../questions';
import { splitSentence } from '../text';
import { listOf } from '../utilities';
import { type StrikeoutPart, strikeoutTemplate } from './template';
import './style.css';

/** Wrong words stay struck; a line through a word that belongs there takes itself back. */
export class StrikeoutView extends QuestionView<'strikeout', { components: StrikeoutPart[] }> {
  protected readonly template = strikeoutTemplate;
  protected override readonly scrolls = false;
  /**
   * Entries without a wrong text are left out, so a phrase number counts in this list and not in
   * data.words.
   */
  private readonly swaps = listOf(this.data.words).filter(({ incorrect }) => incorrect);
  /**
   * Has to stand below swaps, which it reads while the fields are set up. The title holds the
   * right words; a missing one becomes an empty text, so that the numbers still fit swaps.
   */
  private readonly sentence = splitSentence(
    this.data.title ?? '',
    this.swaps.map(({ replaces = '' }) => replaces),
  );

  protected override extras() {
    return {
      components: this.sentence.flatMap((word): StrikeoutPart[] => {
        // The first phrase has number 0, so the test is for undefined and not for a falsy value.
        const incorrect = word.phrase === undefined ? undefined : this.swaps[word.phrase]?.incorrect;
        const part = { ...surroundingsOf(word), incorrect, replaces: escaped(word.text) };
        return word.blank ? [part, { space: true }] : [part];
      }),
    };
  }

  private get wrongWords(): HTMLElement[] {
    return [...this.element.querySelectorAll<HTMLElement>('.word-incorrect')];
  }

  override render(): void {
    super.render();
    const words = [...this.element.querySelectorAll<HTMLElement>('.word > span')];
    for (const word of words) asButton(word);
    const drawing = new Drawing(this, {
      canvas: '.strikeout-canvas',
      width: 7,
      onStroke: (stroke) => {
        // The lines are measured against the inner spans, but the classes sit on the elements
        // around them.
        const struck = drawing.crossed(stroke, words).map((word) => word.parentElement as HTMLElement);
        const plain = struck.filter((word) => !word.classList.contains('word-incorrect'));
        const found = struck.filter((word) => !word.classList.contains('active'));
        for (const word of plain) this.refuse(word);
        // One right word spoils the whole stroke: across one right and two wrong words, the right
        // one is refused and neither wrong one is marked. A stroke over words that are already
        // struck ends here too.
        if (plain.length || !found.length) return;
        for (const word of found) this.mark(word);
        drawing.keep(stroke, () => found.flatMap((word) => drawing.through(word.firstElementChild as Element)()));
        // One struck word is enough to go on; whether all were found is for isRight to say.
        this.satisfy();
      },
    });
    this.onTap('.word > span', (word) => drawing.draw(drawing.through(word)));
    // Authors may have changed the sentence and not the words.
    if (!this.wrongWords.length) this.satisfy();
  }

  private mark(word: HTMLElement): void {
    word.classList.add('active');
    word.firstElementChild?.setAttribute('aria-pressed', 'true');
  }

  protected override showOutcome(): void {
    for (const word of this.wrongWords) {
      const isStruck = word.classList.contains('active');
      const phrase = word.querySelector('span') ?? word;
      if (isStruck) tellVerdict(phrase, verdictText(true));
      else markOutcome(word, false, phrase);
    }
  }

  protected isRight(): boolean {
    // With no wrong words at all this is true, which fits render, where such a slide is satisfied
    // at once.
    return this.wrongWords.every(({ classList }) => classList.contains('active'));
  }

  protected answerDetails(): AnswerDetail[] {
    const { title } = this.data;
    // Follows the order of the sentence, not that of the data, because the answers below are
    // matched by position with wrongWords, which come in page order.
    const asked = this.sentence.flatMap(({ phrase }) => (phrase === undefined ? [] : (this.swaps[phrase] ?? [])));
    return asked.map(({ incorrect }, i) => {
      const isStruck = this.wrongWords[i]?.classList.contains('active') === true;
      return {
        question: { type: 'text', category: title, content: incorrect },
        answer: { id: undefined, content: isStruck ? incorrect : '', correct: isStruck },
      };
    });
  }
}
