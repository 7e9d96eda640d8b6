import { publish } from '../host';
import type { TextInputRequest } from '../slide/SlideView';
import { Panel } from './Panel';

/** Gives a text the whole screen, above the keyboard, and hands it back to the slide. */
export class TextInputView extends Panel {
  protected override readonly isForWriting = true;
  private request?: TextInputRequest;

  constructor(element: HTMLElement) {
    super(element);
    this.onEvent('input', '#text-input-area', () => this.showCount());
    this.onTap('#text-input-dismiss-btn', () => this.close());
    this.closeOnEscape();
  }

  private get area(): HTMLTextAreaElement {
    return this.find('#text-input-area') as HTMLTextAreaElement;
  }

  ask(request: TextInputRequest): void {
    this.request = request;
    this.area.value = request.value;
    this.area.maxLength = request.limit;
    this.write('#text-input-prompt', request.prompt);
    this.write('#text-input-count-total', String(request.limit));
    this.showCount();
    this.open();
    this.area.focus();
  }

  override close(): void {
    if (!this.isOpen) return;
    super.close();
    this.request?.onDone(this.area.value);
    publish('scroll-to-top');
  }

  private showCount(): void {
    this.write('#text-input-count-current', String(this.area.value.length));
  }

  private write(selector: string, text: string): void {
    const place = this.find(selector);
    if (place) place.textContent = text;
  }
}
