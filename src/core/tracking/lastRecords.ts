import { forget, recallList, remember } from '@/core/texts/remembered';
import type { InteractionQueueElement, QueueOwner } from './interactionStore';

type Element = InteractionQueueElement & QueueOwner;

const KEY = 'records-of-closed-pages';

let isClosing = false;

/**
 * Records of the moment in which a page closes. A busy device takes the page away before its database has them, so they are
 * written down at once and wait for the next start.
 */
export const lastRecords = {
  /** `unstored` holds what the database has not stored yet. */
  listen(unstored: Map<string, Element>, signal?: AbortSignal): void {
    const setClosing = () => {
      isClosing = true;
      for (const element of unstored.values()) lastRecords.add(element);
    };
    // Before all others: they record what the end of the page brings.
    addEventListener('pagehide', setClosing, { capture: true, signal });
    addEventListener('pageshow', () => (isClosing = false), { capture: true, signal });
  },

  add(element: Element): void {
    if (isClosing) remember(KEY, JSON.stringify([...recallList<Element>(KEY), element]));
  },

  take(): Element[] {
    const elements = recallList<Element>(KEY);
    forget(KEY);
    return elements;
  },
};
