import { publish } from './host';

const written = new Map<string, string | undefined>();

/**
 * What the learner writes, by place, until the app has taken it. The player may be closed at any moment: so the host hears
 * each word.
 */
export const unsentWords = {
  read: (place: string): string | undefined =>
    written.has(place) ? written.get(place) : globalThis.__?.unsentWords?.[place],
  /** What stands there now. Without words, the place is as the learner found it. */
  write(place: string, words?: string): void {
    written.set(place, words);
    publish('write-words', { place, words });
  },
  /** The slide has them. The host holds them until it has taken the answer, which leaves a moment later. */
  handOver(place: string): void {
    written.set(place, undefined);
  },
};
