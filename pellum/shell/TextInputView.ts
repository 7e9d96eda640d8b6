/*
 * Opens a panel in which the learner writes a longer answer, and gives the text back through the
 * request's onDone when it closes. Every input is also kept in unsentWords under the slide's
 * place, so a later ask for that slide can go on from it. One instance serves one request at a
 * time, and ask replaces the one before.
 */
import { placeOfAnswer } from '@slides/messages';
import { publish } from '../host';
import { missingLength } from '../slide/missingLength';
import type { TextInputRequest } from '../slide/SlideView';
import { unsentWords } from '../unsentWords';
import { Panel } from './Panel';

/** Gives a text the whole screen, above the keyboard, and hands it back to the slide. */
export class TextInputView extends Panel {
  protected override readonly isForWriting = true;
  private request?: TextInputRequest;
  private place = '';

  constructor(element: HTMLElement) {
    super(element);
    this.onEvent('input', '#text-input-area', () => {
      this.showCount();
      const { value } = this.area;
      // Text equal to what the slide already has is no draft, so undefined is written in its
      // place.
      unsentWords.write(this.place, value === this.request?.value ? undefined : value);
    });
    this.onTap('#text-input-dismiss-btn', () => this.close());
    this.closeOnEscape();
  }

  private get area(): HTMLTextAreaElement {
    return this.find('#text-input-area') as HTMLTextAreaElement;
  }

  /** Goes on with what was written there when the player was closed. */
  ask(slideId: string, request: TextInputRequest): void {
    this.request = request;
    this.place = placeOfAnswer(slideId);
    this.area.value = unsentWords.read(this.place) ?? request.value;
    // The limit holds for typing only; browsers don't shorten a value that a script has set.
    this.area.maxLength = request.limit;
    this.write('#text-input-prompt', request.prompt);
    this.showCount();
    this.open();
    this.area.focus();
  }

  override close(): void {
    // Without this, a second close would hand the same text to onDone again.
    if (!this.isOpen) return;
    super.close();
    this.request?.onDone(this.area.value);
    unsentWords.handOver(this.place);
    publish('scroll-to-top');
  }

  private showCount(): void {
    const { limit = 0, least = 0 } = this.request ?? {};
    const { value } = this.area;
    // While the text is too short, missingLength supplies both figures: "Because" with a least of
    // 10 shows 7 and min (10). Otherwise they are the length and the limit.
    const [written, wanted] = missingLength(value, least) ?? [String(value.length), String(limit)];
    this.write('#text-input-count-current', written);
    this.write('#text-input-count-total', wanted);
  }

  private write(selector: string, text: string): void {
    const place = this.find(selector);
    if (place) place.textContent = text;
  }
}
