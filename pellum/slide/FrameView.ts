/*
 * Shows a slide around an iframe and sets up its exit button: rendering places the button by a
 * class on the slide and ties its tap to `leave`. Showing the slide also announces its background,
 * if it has one.
 */
import { hyphenated } from '@slides/markup/markup';
import type { SlideTypeId } from '@slides/records';
import { isRecord } from '@slides/utilities';
import { asButton } from './keys';
import { SlideView } from './SlideView';
import './frames.css';

/** Content from elsewhere on the whole slide, with one button that leads on. */
export abstract class FrameView<Id extends SlideTypeId, Extras = unknown> extends SlideView<Id, Extras> {
  protected get frame(): HTMLIFrameElement {
    return this.find('iframe') as HTMLIFrameElement;
  }

  protected get position(): string {
    // Anything but a record, or a record without a position, gives 'Below'.
    const { button } = this.data;
    return isRecord(button) ? String(button.position ?? 'Below') : 'Below';
  }

  override render(): void {
    super.render();
    this.placeButton(this.position);
    asButton(this.find('.exit-btn') as HTMLElement);
    this.onTap('.exit-btn', () => this.leave());
  }

  protected placeButton(position: string): void {
    // Goes through a copy, since `classList` is live and would skip names while some are removed.
    // Clearing the old position first lets this be called again.
    for (const name of [...this.element.classList])
      if (name.startsWith('exit-btn-')) this.element.classList.remove(name);
    this.element.classList.add(`exit-btn-${hyphenated(position)}`);
  }

  override show(): void {
    super.show();
    if (this.data.background) this.events.emit('ui', { lightbox: String(this.data.background) });
  }

  protected leave(): void {
    this.next();
  }
}
