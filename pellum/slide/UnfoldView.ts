import type { SlideTypeId } from '@slides/records';
import { asButton } from './keys';
import { SlideView } from './SlideView';

interface UnfoldLayout {
  /** Is "active" while it is open. */
  part: string;
  /** What opens a part, and closes it again. */
  button: string;
  detail: string;
  /** What the detail takes the place of. */
  cover?: string;
}

/** Parts have their new size after so many milliseconds. */
const unfoldTime = 300;

const hasContent = (title: Element | null) =>
  Boolean(title?.textContent?.trim() || title?.querySelector('img, video, audio, iframe'));

/** A slide with parts that open and close where they stand. The learner may go on once each of them has been open. */
export abstract class UnfoldView<Id extends SlideTypeId, Extras = unknown> extends SlideView<Id, Extras> {
  protected abstract readonly layout: UnfoldLayout;
  private readonly seen = new Set<HTMLElement>();
  private readonly unfolding = this.timer();

  private get parts(): HTMLElement[] {
    return [...this.element.querySelectorAll<HTMLElement>(this.layout.part)];
  }

  override render(): void {
    super.render();
    const { button, part, cover } = this.layout;
    for (const one of this.parts) {
      // What its author has given no title says nothing while it is closed.
      const isOpen = !hasContent(one.querySelector(cover ?? button));
      this.toggle(one, isOpen);
      if (isOpen) this.seen.add(one);
    }
    this.onSingleTap(button, (target) => this.press(target.closest(part) as HTMLElement));
    this.look();
  }

  private look(): void {
    this.satisfy(this.seen.size === this.parts.length);
  }

  private press(part: HTMLElement): void {
    const isOpen = !part.classList.contains('active');
    const isAlone = isOpen && this.data.focus === true;
    for (const other of isAlone ? this.parts : []) this.toggle(other, false);
    this.toggle(part, isOpen);
    if (isOpen) this.seen.add(part);
    this.look();
    this.unfolding.set(unfoldTime, this.showMore);
  }

  private toggle(part: HTMLElement, isOpen: boolean): void {
    const { button, detail, cover } = this.layout;
    const trigger = part.matches(button) ? part : (part.querySelector<HTMLElement>(button) ?? part);
    part.classList.toggle('active', isOpen);
    asButton(trigger).setAttribute('aria-expanded', String(isOpen));
    part.querySelector(detail)?.toggleAttribute('inert', !isOpen);
    if (cover) part.querySelector(cover)?.toggleAttribute('inert', isOpen);
  }
}
