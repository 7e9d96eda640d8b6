/** How often the time is shown. */
const tick = 100;

/** Nothing holds it longer than this in a round, in milliseconds: a picture may never come, and no round would end. */
const longestHold = 180_000;

/** The time of a round: it runs out, can be longer than it was at first, and stands still while nobody plays. */
export class Clock {
  private timeAtStart = 0;
  /** Undefined while the clock stands still. */
  private startedAt?: number;
  private lookedAt = 0;
  private heldFor = 0;
  private ticking?: ReturnType<typeof setInterval>;
  private isPaused = false;
  private onEnd?: () => void;

  /** Shows the time left, in milliseconds, as it changes. None passes while the clock `isHeld`. */
  constructor(
    signal: AbortSignal,
    private readonly show: (timeLeft: number) => void,
    private readonly isHeld = () => false,
  ) {
    signal.addEventListener('abort', () => this.stop(), { once: true });
  }

  get timeLeft(): number {
    const passed = this.startedAt === undefined ? 0 : performance.now() - this.startedAt;
    return Math.max(0, this.timeAtStart - passed);
  }

  /** Begins a round. Where one was running, it is over without its end. */
  start(time: number, onEnd: () => void): void {
    this.stop();
    this.timeAtStart = time;
    this.heldFor = 0;
    this.onEnd = onEnd;
    this.run();
  }

  addTime(bonus: number): void {
    this.timeAtStart += bonus;
    this.show(this.timeLeft);
  }

  pause(isPaused = true): void {
    this.isPaused = isPaused;
    if (isPaused) this.halt();
    else if (this.onEnd && this.startedAt === undefined) this.run();
  }

  /** Ends the round where it is; `timeLeft` stays. */
  stop(): void {
    this.halt();
    this.onEnd = undefined;
  }

  private run(): void {
    this.show(this.timeLeft);
    if (this.isPaused) return;
    this.startedAt = performance.now();
    this.lookedAt = this.startedAt;
    this.ticking = setInterval(() => this.pass(), tick);
  }

  private halt(): void {
    this.timeAtStart = this.timeLeft;
    this.startedAt = undefined;
    clearInterval(this.ticking);
  }

  private pass(): void {
    const now = performance.now();
    if (this.heldFor < longestHold && this.isHeld()) {
      const passed = now - this.lookedAt;
      this.startedAt = (this.startedAt ?? now) + passed;
      this.heldFor += passed;
    }
    this.lookedAt = now;
    const { timeLeft, onEnd } = this;
    this.show(timeLeft);
    if (timeLeft) return;
    this.stop();
    onEnd?.();
  }
}
