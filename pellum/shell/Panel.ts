import { introTime, View } from '../framework/View';

const focusable = 'button, textarea, a[href]';

/**
 * Something that opens over the slides. While it is closed, neither keys nor screen readers reach it; while it is open,
 * they reach nothing that it covers, which for one with "aria-modal" is everything else.
 */
export class Panel<Events extends object = Record<never, never>> extends View<Events> {
  /** Told when the panel opens and closes. */
  onToggle?: (isOpen: boolean) => void;
  /** The learner has asked for it to write something, and does so at once. */
  protected readonly isForWriting: boolean = false;
  /** So long it takes no press. */
  protected readonly restTime: number = introTime;
  private readonly intro = this.timer();
  private opener?: Element | null;
  /** The elements that are `inert` until the panel closes. */
  private resting: HTMLElement[] = [];

  get isOpen(): boolean {
    return this.element.classList.contains('active');
  }

  open(): void {
    if (this.isOpen) return;
    this.opener = document.activeElement;
    this.toggleOpen(true);
    if (this.isForWriting) this.enter();
    else {
      this.restParts(true);
      this.intro.set(this.restTime, () => this.enter());
    }
  }

  private enter(): void {
    this.restParts(false);
    this.find(focusable)?.focus({ preventScroll: true });
  }

  private restParts(isResting: boolean): void {
    for (const part of this.element.children) (part as HTMLElement).inert = isResting;
  }

  close(): void {
    if (!this.isOpen) return;
    this.intro.cancel();
    this.toggleOpen(false);
    if (this.opener instanceof HTMLElement) this.opener.focus({ preventScroll: true });
  }

  protected closeOnEscape(): void {
    this.onEvent('keydown', '*', (_target, { key }) => key === 'Escape' && this.close());
  }

  private toggleOpen(isOpen: boolean): void {
    this.element.classList.toggle('active', isOpen);
    this.element.inert = !isOpen;
    this.element.setAttribute('aria-hidden', String(!isOpen));
    this.restOthers();
    this.onToggle?.(isOpen);
  }

  /** Whether the panel lies over another part of the player. */
  protected covers(_other: HTMLElement): boolean {
    return this.element.ariaModal === 'true';
  }

  protected restOthers(): void {
    for (const other of this.resting) other.inert = false;
    const around = this.isOpen ? ([...(this.element.parentElement?.children ?? [])] as HTMLElement[]) : [];
    this.resting = around.filter((other) => other !== this.element && !other.inert && this.covers(other));
    for (const other of this.resting) other.inert = true;
  }
}
