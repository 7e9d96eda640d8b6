import { View } from '../framework/View';

const focusable = 'button, textarea, a[href]';

/** Something that opens over the slides. While it is closed, neither keys nor screen readers reach it. */
export class Panel<Events extends object = Record<never, never>> extends View<Events> {
  /** Told when the panel opens and closes. */
  onToggle?: (isOpen: boolean) => void;
  private opener?: Element | null;

  get isOpen(): boolean {
    return this.element.classList.contains('active');
  }

  open(): void {
    if (this.isOpen) return;
    this.opener = document.activeElement;
    this.toggleClosed(false);
    this.find(focusable)?.focus({ preventScroll: true });
  }

  close(): void {
    if (!this.isOpen) return;
    this.toggleClosed(true);
    if (this.opener instanceof HTMLElement) this.opener.focus({ preventScroll: true });
  }

  private toggleClosed(isClosed: boolean): void {
    this.element.classList.toggle('active', !isClosed);
    this.element.inert = isClosed;
    this.element.setAttribute('aria-hidden', String(isClosed));
    this.onToggle?.(!isClosed);
  }
}
