/*
 * Has the learner fill hidden words letter by letter, by tapping buttons or typing. The page holds
 * the progress: a slot with the class `visible` is filled, and `data-guess` collects the letters.
 * `open` makes one word current and offers its missing letters, `tryLetter` fills its next slot,
 * and `close` goes on to the next unfinished word or ends the slide. Wrong letters are refused, so
 * a finished word is a right one.
 */
import { asButton } from '@pellum/slide/keys';
import { glide } from '@pellum/slide/motion';
import { QuestionView } from '@pellum/slide/QuestionView';
import { placeAmong } from '@pellum/slide/words';
import { surroundingsOf } from '../markup/partials';
import type { AnswerDetail } from '../questions';
import { shuffled } from '../shuffled';
import { splitSentence } from '../text';
import { listOf } from '../utilities';
import { type ConstructPart, constructTemplate, letterRowTemplate } from './template';
import './style.css';

/** Long words are cut where the line ends. */
const longestWhole = 14;

/** A sentence in which some words have lost their letters. The learner fills one word after the other. */
export class ConstructView extends QuestionView<'construct', { components: ConstructPart[] }> {
  protected readonly template = constructTemplate;
  /**
   * The word being filled; undefined when there is nothing left to fill.
   */
  private word?: HTMLElement;

  protected override extras() {
    const sentence = splitSentence(this.data.title ?? '', listOf(this.data.words));
    const components = sentence.map((word) => ({
      ...surroundingsOf(word),
      word: word.text,
      hidden: word.phrase !== undefined,
    }));
    return { components };
  }

  private get words(): HTMLElement[] {
    return [...this.element.querySelectorAll<HTMLElement>('.word-hidden')];
  }

  private slotsOf = (word: HTMLElement) => [...word.querySelectorAll<HTMLElement>('.blank')];

  /**
   * Slots are filled from left to right, so the first one not yet visible is the one asked for.
   */
  private nextSlot = (word: HTMLElement) => this.slotsOf(word).find(({ classList }) => !classList.contains('visible'));

  override render(): void {
    super.render();
    for (const word of this.words) {
      asButton(word);
      this.nameGap(word);
      word.classList.toggle('break', this.slotsOf(word).length > longestWhole);
    }
    // A finished word has no next slot and can't be opened again.
    this.onTap('.word-hidden', (word) => this.nextSlot(word) && this.open(word));
    this.onTap('.letter', (letter) => this.tryLetter(letter));
    this.onEvent('keydown', '*', (_, { key, ctrlKey, metaKey }) => {
      // Keys with longer names, such as "Enter", are no letters, and with Ctrl or Meta held the
      // key is left to the browser.
      if (key.length === 1 && !ctrlKey && !metaKey && this.takesInput) this.type(key.toLowerCase());
    });
    this.openNext();
    // Comes after `openNext`: if that opened no word, there is nothing to fill and the slide is
    // satisfied at once.
    this.satisfy(!this.word);
  }

  /** Its place, and its letters as far as they are there. */
  private nameGap(word: HTMLElement): void {
    const letters = this.slotsOf(word).map((slot) => (slot.matches('.visible') ? slot.textContent : '_'));
    word.setAttribute('aria-label', `${placeAmong(this.words.indexOf(word), this.words)}: ${letters.join(' ')}`);
  }

  private openNext(): void {
    const word = this.words.find(this.nextSlot);
    if (word) this.open(word);
  }

  private open(word: HTMLElement): void {
    // Opening the current word again would shuffle its letters anew under the learner's hand.
    if (word === this.word) return;
    this.word = word;
    for (const other of this.words) {
      other.classList.toggle('active', other === word);
      other.setAttribute('aria-pressed', String(other === word));
    }
    // A word may be left half filled and opened again later; then it offers just the letters it
    // still lacks.
    const open = this.slotsOf(word).filter(({ classList }) => !classList.contains('visible'));
    const letters = shuffled(open.map(({ textContent }) => textContent ?? ''));
    const pad = this.find('.word-letters') as HTMLElement;
    // Asked before the buttons are replaced, since the focus goes with them. It is then put on the
    // first new button.
    const hadFocus = pad.contains(document.activeElement);
    // More letters take room from the sentence.
    const moving = pad.matches('.active') ? [this.find('.statement') as HTMLElement] : [];
    glide(moving, () => this.draw(pad, letterRowTemplate({ word: letters })));
    pad.classList.add('active');
    if (hadFocus) pad.querySelector('button')?.focus();
    this.showSlot();
  }

  private showSlot(): void {
    const next = this.word && this.nextSlot(this.word);
    for (const slot of this.element.querySelectorAll('.blank')) slot.classList.toggle('active', slot === next);
  }

  private get letters(): HTMLElement[] {
    return [...this.element.querySelectorAll<HTMLElement>('.letter:not(.disabled)')];
  }

  /** The learner may also type the letters. */
  private type(key: string): void {
    // If a letter is there twice, the first button still free is used.
    const letter = this.letters.find(({ dataset }) => dataset.letter === key);
    if (letter) this.tryLetter(letter);
  }

  private tryLetter(letter: HTMLElement): void {
    const slot = this.word && this.nextSlot(this.word);
    if (!this.word || !slot || letter.classList.contains('disabled')) return;
    // Compares letters, not buttons, so either of two equal buttons fits.
    if (slot.dataset.letter !== letter.dataset.letter) {
      this.refuse(letter);
      return;
    }
    // Before `nameGap`, which writes a letter for slots that are visible and "_" for the others.
    slot.classList.add('visible');
    this.word.dataset.guess += slot.textContent ?? '';
    this.nameGap(this.word);
    this.say(`${slot.textContent}: ${placeAmong(this.slotsOf(this.word).indexOf(slot), this.slotsOf(this.word))}`);
    // `letters` leaves out disabled buttons, so the place is taken before this one is disabled. If
    // the third of four goes, place 2 then holds the former fourth; if the last goes, the focus
    // moves to the first.
    const place = this.letters.indexOf(letter);
    const hadFocus = document.activeElement === letter;
    letter.classList.add('disabled');
    letter.setAttribute('disabled', '');
    if (hadFocus) (this.letters[place] ?? this.letters[0])?.focus();
    if (this.nextSlot(this.word)) this.showSlot();
    else this.close(this.word);
  }

  private close(word: HTMLElement): void {
    word.classList.replace('active', 'disabled');
    // The finished word is now read as a whole instead of letter by letter.
    word.setAttribute('aria-label', word.dataset.guess ?? '');
    this.say(word.dataset.guess ?? '');
    // Cleared first, so that afterwards `word` is set just when `openNext` has found another one.
    this.word = undefined;
    this.showSlot();
    this.openNext();
    if (this.word) return;
    this.find('.word-letters')?.classList.remove('active');
    this.end();
  }

  protected isRight(): boolean {
    return !this.words.some(this.nextSlot);
  }

  protected answerDetails(): AnswerDetail[] {
    // The guess may be partial: if "Receipt" was left after three letters, it is "Rec" and not
    // correct.
    return this.words.map((word) => ({
      question: { type: 'text', category: this.data.title, content: word.dataset.word },
      answer: { id: undefined, content: word.dataset.guess, correct: !this.nextSlot(word) },
    }));
  }
}
