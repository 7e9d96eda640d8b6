import type { PayloadOf } from './messages';

type Listener = (payload: never) => void;

/** Named events with typed payloads. */
export class EventBus<Events extends object> {
  private readonly listeners = new Map<keyof Events, Set<Listener>>();

  /** Listens until the signal aborts, or until the operation that it returns is called. */
  on<Name extends keyof Events>(
    name: Name,
    listener: (payload: Events[Name]) => void,
    signal?: AbortSignal,
  ): () => void {
    const listeners = this.listeners.get(name) ?? new Set();
    // A function of its own, so that the same listener can be added twice and stopped once.
    const hear: Listener = (payload) => listener(payload);
    const stop = () => void listeners.delete(hear);
    if (signal?.aborted) return stop;
    this.listeners.set(name, listeners.add(hear));
    signal?.addEventListener('abort', stop, { once: true });
    return stop;
  }

  /** Calls every listener, even if one of them throws. The first error is thrown afterwards. */
  emit<Name extends keyof Events>(name: Name, ...[payload]: PayloadOf<Events, Name>): void {
    const failures: unknown[] = [];
    for (const listener of [...(this.listeners.get(name) ?? [])]) {
      try {
        listener(payload as never);
      } catch (failure) {
        failures.push(failure);
      }
    }
    if (failures.length) throw failures[0];
  }
}
