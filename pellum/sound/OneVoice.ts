interface Speaker {
  /** What speaks: a film, a narration. */
  source: object;
  giveWay: () => void;
  /** For what has to be heard to its end: nothing else speaks any more. */
  goOn?: () => void;
}

/** Nobody understands two voices: whatever begins to speak silences what spoke before. */
export class OneVoice {
  private speaker?: Speaker;
  private interrupted?: Speaker;

  speak(source: object, giveWay: () => void, goOn?: () => void): void {
    const before = this.speaker;
    if (before?.source === source) return;
    this.speaker = { source, giveWay, goOn };
    if (before?.goOn) this.interrupted = before;
    before?.giveWay();
  }

  fallSilent(source: object): void {
    if (this.interrupted?.source === source) this.interrupted = undefined;
    if (this.speaker?.source !== source) return;
    this.speaker = this.interrupted;
    this.interrupted = undefined;
    this.speaker?.goOn?.();
  }
}
