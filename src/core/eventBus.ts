type Listener = (...args: unknown[]) => void;

/** Named events between parts of the app that do not know each other. */
export class EventBus {
  private readonly listeners = new Map<string, Set<Listener>>();

  /** Returns the operation that stops listening. */
  on(event: string, listener: Listener): () => void {
    const listeners = this.listeners.get(event) ?? new Set();
    listeners.add(listener);
    this.listeners.set(event, listeners);
    return () => this.off(event, listener);
  }

  once(event: string, listener: Listener): () => void {
    const stop = this.on(event, (...args) => {
      stop();
      listener(...args);
    });
    return stop;
  }

  off(event: string, listener: Listener): void {
    this.listeners.get(event)?.delete(listener);
  }

  /** A listener that is added or removed while an event is under way does not change who hears it. */
  emit(event: string, ...args: unknown[]): void {
    for (const listener of [...(this.listeners.get(event) ?? [])]) listener(...args);
  }
}

export const AppEventBus = new EventBus();
