/** One pending step at a time: the next one takes its place. */
export class Timer {
  private pending?: ReturnType<typeof setTimeout>;

  /** Nothing is pending any more once the signal aborts, also nothing that is set afterwards. */
  constructor(private readonly signal: AbortSignal) {
    signal.addEventListener('abort', () => this.cancel(), { once: true });
  }

  set(delay: number, step: () => void): void {
    this.cancel();
    if (!this.signal.aborted) this.pending = setTimeout(step, delay);
  }

  cancel(): void {
    clearTimeout(this.pending);
  }
}
