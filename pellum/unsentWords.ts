import { publish } from './host';

const written = new Map<string, string>();

/** What the learner writes and has not sent, by place. The player may be closed at any moment: so the host hears each word. */
export const unsentWords = {
  read: (place: string): string | undefined => written.get(place) ?? globalThis.__?.unsentWords?.[place],
  write(place: string, words: string): void {
    written.set(place, words);
    publish('write-words', { place, words });
  },
};
