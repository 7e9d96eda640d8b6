/** One pending step at a time: the next one takes its place. */
export class Timer {
  private pending?: ReturnType<typeof setTimeout>;

  /** Nothing is pending any more once the signal aborts, also nothing that is set afterwards. */
  constructor(private readonly signal: AbortSignal) {
    signal.addEventListener('abort', () => this.cancel(), { once: true });
  }

  set(delay: number, step: () => void): void {
    this.cancel();
    if (this.signal.aborted) return;
    this.pending = setTimeout(() => {
      this.pending = undefined;
      step();
    }, delay);
  }

  /** For what has to happen now and then, however often it is asked for: a step that is pending stays. */
  setOnce(delay: number, step: () => void): void {
    if (this.pending === undefined) this.set(delay, step);
  }

  cancel(): void {
    clearTimeout(this.pending);
    this.pending = undefined;
  }
}
