/*
 * Plays one word after the other: the learner moves letters to their places, and the picture is
 * uncovered along the way. `begin` shuffles the words and `showNext` takes them one by one until
 * none is left. Taps and drags both end in `put`, which checks the letter, fills the place and,
 * once the word is complete, gives points and time and moves on. The state within a round lives in
 * the markup: `droppy` marks an open place, and `nameWord` and `uncover` read it anew after each
 * change.
 */
import { GameView } from '@pellum/slide/GameView';
import { lift } from '@pellum/slide/motion';
import { shuffled } from '../shuffled';
import { plainText } from '../text';
import { listOf } from '../utilities';
import { gameJumbleTemplate, jumbleRoundTemplate } from './template';
import './style.css';

const pointsPerWord = 500;
const bonusTime = 5;
/**
 * The share of the picture that is covered while no letter has been placed.
 */
const mostCovered = 0.6;
/** Long words bring some of their letters along. */
const mostLetters = 8;

/** Letters that have lost their word, and a picture that shows more of itself with each one that is back in place. */
export class GameJumbleView extends GameView<'game-jumble'> {
  protected readonly template = gameJumbleTemplate;
  /**
   * A word without any letter or digit is left out. It would have no place to fill, and its round
   * could never be completed.
   */
  private readonly words = listOf(this.data.words).filter(({ word }) => /\p{L}|\p{N}/u.test(plainText(word ?? '')));
  /**
   * The words still to be played. They are taken from the end, and `begin` fills the list anew.
   */
  private coming = this.words;
  private word = this.words[0];

  override render(): void {
    super.render();
    // A tap spells the word from its beginning; a drag finds its own place.
    this.onTap('.draggy', (letter) => this.put(letter, this.find('.droppy')));
    this.onDrag('.draggy', {
      onStart: ({ element }) => lift(element),
      onMove: ({ element, x, y, dx, dy }) => {
        element.style.translate = `${dx}px ${dy}px`;
        this.mark(this.slotAt(x, y));
      },
      onEnd: ({ element, x, y }, isCancelled) => {
        element.classList.remove('dragging');
        element.style.translate = '';
        // Clears the highlight even if the drag was cancelled, in which case no letter is placed.
        this.mark(null);
        const slot = isCancelled ? null : this.slotAt(x, y);
        if (slot) this.put(element, slot);
      },
    });
  }

  /**
   * Finds the open place nearest to a point. Filled places no longer have the class `droppy` and
   * don't take part.
   */
  private slotAt(x: number, y: number): HTMLElement | null {
    const distanceTo = (slot: HTMLElement) => {
      const { left, top, width, height } = slot.getBoundingClientRect();
      // Measured from the centre of the place, in widths of that place, so the reach grows and
      // shrinks with the size of the letters.
      return Math.hypot(x - left - width / 2, y - top - height / 2) / width;
    };
    const [nearest] = [...this.element.querySelectorAll<HTMLElement>('.droppy')].sort(
      (one, other) => distanceTo(one) - distanceTo(other),
    );
    // A place 40 pixels wide catches a letter up to 48 pixels from its centre. Without any open
    // place `nearest` is undefined, and the result is null.
    return nearest && distanceTo(nearest) < 1.2 ? nearest : null;
  }

  private mark(slot: HTMLElement | null): void {
    for (const one of this.element.querySelectorAll('.droppy')) one.classList.toggle('active', one === slot);
  }

  protected begin(): void {
    this.coming = shuffled(this.words);
    this.showNext();
  }

  private showNext(): void {
    const next = this.coming.pop();
    this.word = next;
    if (!next) {
      this.end();
      return;
    }
    this.element.classList.remove('correct');
    const word = plainText(next.word ?? '');
    // Those of a long word are smaller, and leave the picture its room.
    this.element.style.setProperty('--letters', String(word.length));
    const letters = shuffled([...word].filter((character) => !/[\s-]/.test(character)));
    // The letters are already shuffled, so chance decides which ones are offered. "Sonderangebote"
    // has fourteen: eight are offered and six stand in place from the start.
    const offered = letters.slice(0, mostLetters);
    const ids = offered.map((_, i) => `letter-${i}`);
    const round = {
      word,
      image: next.image,
      letters: offered,
      ids,
      complete: letters.slice(mostLetters),
      i18n: this.i18n,
    };
    // Has to come before the next two calls, which read the places, letters and masks of the new
    // round from the page.
    this.deal('.game-box', jumbleRoundTemplate(round));
    this.nameWord();
    this.uncover();
  }

  /** The letters that are in their places. */
  private nameWord(): void {
    const cells = [...this.element.querySelectorAll('.jumble-answer > div')];
    const letters = cells.map((cell) => (cell.matches('.droppy') ? '_' : cell.textContent?.trim())).join(' ');
    this.find('.jumble-answer')?.setAttribute('aria-label', letters);
    this.say(letters);
  }

  private put(letter: HTMLElement, slot: HTMLElement | null): void {
    if (!slot) return;
    // Case doesn't matter, so either "e" or "E" fits a place for "E". Letters that occur twice can
    // stand in for each other as well.
    if (letter.dataset.letter?.toLowerCase() !== slot.dataset.letter?.toLowerCase()) {
      this.judge(letter, false);
      return;
    }
    // Closes the place first, since the spoken name, the picture and the test for the end of the
    // word all look for `droppy`.
    slot.className = 'droppy-complete';
    // Shows the character of the place and not that of the dragged letter, which keeps the
    // capitals of the word right.
    slot.querySelector('.letter')?.replaceChildren(slot.dataset.letter ?? '');
    letter.classList.add('hidden');
    this.nameWord();
    this.uncover();
    if (this.find('.droppy')) {
      // The letter that had the focus is now hidden, so someone who plays by keyboard is taken to
      // one that is left.
      if (document.activeElement === letter) this.focusOn('.draggy:not(.hidden)');
      return;
    }
    this.element.classList.add('correct');
    const { image, word } = this.word ?? {};
    this.note({ type: 'image', category: this.data.title, content: image }, { content: word, correct: true });
    this.judge(this.find('.jumble-image-container'), true, pointsPerWord);
    this.addTime(bonusTime);
    this.goOn(true, () => this.showNext());
  }

  /** The more there is of the word, the more shows of the picture. A part is open from the beginning: it is the clue. */
  private uncover(): void {
    const masks = [...this.element.querySelectorAll('.jumble-mask')];
    const open = this.element.querySelectorAll('.droppy').length;
    // Hidden letters are counted too, so this stays the same through the whole round. The 1 avoids
    // a division by zero.
    const all = this.element.querySelectorAll('.draggy').length || 1;
    // With 60 masks and eight letters, 36 stay closed at the start. After the first letter it is
    // 31.5, rounded to 32, and after the last one it is none.
    const covered = Math.round((mostCovered * masks.length * open) / all);
    const closed = masks.filter((mask) => !mask.classList.contains('off'));
    // Keeps as many closed masks as are still needed and opens the others. An opened mask is never
    // closed again, so the picture only gains.
    for (const mask of shuffled(closed).slice(covered)) mask.classList.add('off');
  }
}
