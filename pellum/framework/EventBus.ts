/*
 * Passes each emitted payload to the listeners held under its name, in the order they were added.
 */
import type { PayloadOf } from '@slides/messages';

type Listener = (payload: never) => void;

/** Named events with typed payloads. */
export class EventBus<Events extends object> {
  private readonly listeners = new Map<keyof Events, Set<Listener>>();

  /** Listens until the signal aborts. */
  on<Name extends keyof Events>(name: Name, listener: (payload: Events[Name]) => void, signal?: AbortSignal): void {
    const listeners = this.listeners.get(name) ?? new Set();
    this.listeners.set(name, listeners.add(listener));
    signal?.addEventListener('abort', () => listeners.delete(listener), { once: true });
  }

  emit<Name extends keyof Events>(name: Name, ...[payload]: PayloadOf<Events, Name>): void {
    // The copy keeps the round fixed: a listener added during it waits for the next emit, and one
    // removed during it is still called.
    for (const listener of [...(this.listeners.get(name) ?? [])]) listener(payload as never);
  }
}
