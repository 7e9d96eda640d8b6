/*
 * Lets the learner step through the author's numbers, one of which shows in the sentence at a
 * time. `index` is the state behind it: `step` moves it, sets the value, writes the digits into
 * the slot that `extras` has made, and has `showEnds` close the arrow that leads nowhere. At the
 * end `showOutcome` marks the number or puts the right one in its place.
 */
import { animate } from '@pellum/slide/motion';
import { ValueView } from '@pellum/slide/ValueView';
import { markOutcome, markSolution } from '@pellum/slide/verdict';
import { type Markup, markup } from '../markup/markup';
import { writeDecimal } from '../markup/numbers';
import { findNumber, markupOf } from '../numberPlace';
import { Scale } from '../scale';
import { digitRunTemplate, numberSentenceTemplate, numberSlotTemplate } from './template';
import './style.css';

/** A sentence in which the learner steps through numbers until the right one shows. */
export class NumberSentenceView extends ValueView<'number-sentence', { sentence: Markup }> {
  protected readonly template = numberSentenceTemplate;
  private readonly numbers = this.needed(this.data.numbers).map(({ number, correct }) => ({
    number: Number(number ?? 0),
    correct: correct === true,
  }));
  protected readonly scale = new Scale({ values: this.numbers.map(({ number }) => number) });
  /**
   * Before the first number, where the slot shows an ellipsis. Stepping down from index 0 finds
   * nothing at -1, so the learner can't come back here.
   */
  private index = -1;

  /**
   * The first number marked as right counts, and NaN stands for none.
   */
  protected override get correctValue(): number {
    return this.numbers.find(({ correct }) => correct)?.number ?? Number.NaN;
  }

  /**
   * A `decimals` of 0 is handed on as undefined, as if none were set.
   */
  private written = (number: number) =>
    writeDecimal(number, document.documentElement.lang, this.data.decimals || undefined);

  protected override extras() {
    const { title = '' } = this.data;
    const slot = numberSlotTemplate({ zero: '…' });
    const { content, place } = findNumber(title);
    // Without hashes the number goes to the end of the sentence.
    if (!place) return { sentence: markup`${title} ${slot}` };
    // The hashes have to go first: a slot inserted before would lie inside the range and be
    // deleted with them.
    place.deleteContents();
    place.insertNode(place.createContextualFragment(slot));
    return { sentence: markupOf(content) };
  }

  override render(): void {
    super.render();
    this.onTap('.btn-up', () => this.step(1));
    this.onTap('.btn-down', () => this.step(-1));
    this.showEnds();
  }

  private step(way: 1 | -1): void {
    const next = this.numbers[this.index + way];
    if (!next) return;
    this.index += way;
    this.setValue(next.number);
    const place = this.find('.number') as HTMLElement;
    place.ariaLabel = this.written(next.number);
    this.say(place.ariaLabel);
    // Replaces the whole run, so the loop below meets new elements.
    place.innerHTML = digitRunTemplate({ digits: [...this.written(next.number)].map((text) => ({ text })) });
    for (const [i, digit] of [...place.children].entries()) {
      // Digits rise from below on the way up and drop from above on the way down. The empty last
      // keyframe stands for their normal style.
      const from = { opacity: 0, transform: `translate3d(0, ${way * 24}px, 0)` };
      // The third digit starts after 50 ms, and `backwards` keeps it hidden until then.
      animate(digit, [from, {}], { duration: 200, delay: i * 25, fill: 'backwards', easing: 'ease-out' });
    }
    this.showEnds();
  }

  private showEnds(): void {
    for (const [name, way] of Object.entries({ up: 1, down: -1 })) {
      const isEnd = !this.numbers[this.index + way];
      const arrow = this.find(`.btn-${name}`);
      arrow?.classList.toggle('disabled', isEnd);
      arrow?.firstElementChild?.setAttribute('aria-disabled', String(isEnd));
    }
  }

  protected override showOutcome(): void {
    const place = this.find('.number') as HTMLElement;
    if (this.isRight()) {
      markOutcome(place, true);
      return;
    }
    // Only the display changes here; `index` and the learner's value stay as they were.
    place.textContent = this.written(this.correctValue);
    place.ariaLabel = place.textContent;
    markSolution(place);
  }
}
