import { isRecord } from '@slides/utilities';
import type { InteractionQueueElement, QueueOwner } from './interactionStore';

type Element = InteractionQueueElement & QueueOwner;

const KEY = 'records-of-closed-pages';

let isClosing = false;

function read(): Element[] {
  try {
    const list: unknown = JSON.parse(localStorage.getItem(KEY) ?? '[]');
    return Array.isArray(list)
      ? list.filter((element): element is Element => isRecord(element) && 'toPost' in element)
      : [];
  } catch {
    return [];
  }
}

/**
 * Records of the moment in which a page closes. A busy device takes the page away before its database has them, so they are
 * written down at once and wait for the next start.
 */
export const lastRecords = {
  /** `unstored` holds what the database has not stored yet. */
  listen(unstored: Map<string, Element>): void {
    const setClosing = ({ type }: Event) => {
      isClosing = type === 'pagehide';
      for (const element of unstored.values()) lastRecords.add(element);
    };
    // Before all others: they record what the end of the page brings.
    for (const type of ['pagehide', 'pageshow']) addEventListener(type, setClosing, true);
  },

  add(element: Element): void {
    if (!isClosing) return;
    try {
      localStorage.setItem(KEY, JSON.stringify([...read(), element]));
    } catch {
      // On a full device the database has the only chance.
    }
  },

  take(): Element[] {
    const elements = read();
    localStorage.removeItem(KEY);
    return elements;
  },
};
