import { type KeyboardEvent, type RefObject, useEffect, useState } from 'react';
import { canTakeFocus, findStops, findSurroundings } from '../utilities/focusStops';

/** What opened a panel may have gone meanwhile: then the focus goes on in what the learner looks at now. */
function giveBack(opener: Element | null) {
  const focused = document.activeElement;
  const isElsewhere = focused instanceof HTMLElement && focused !== document.body && canTakeFocus(focused);
  if (isElsewhere) return;
  const isThere = opener instanceof HTMLElement && opener !== document.body && opener.isConnected;
  const heir = isThere && canTakeFocus(opener) ? opener : findSurroundings().at(-1);
  heir?.focus({ preventScroll: true });
}

/** Moves the focus round inside the panel, where the browser would lead it out. */
function keepInside(event: KeyboardEvent, panel: HTMLElement) {
  const stops = findStops(panel);
  const [first, last] = [stops.at(0), stops.at(-1)];
  const focused = document.activeElement;
  const leaves = event.shiftKey ? focused === first || focused === panel : focused === last;
  if (!leaves && first) return;
  event.preventDefault();
  (event.shiftKey ? last : first)?.focus();
}

/**
 * Takes the focus into a panel that has come into the page, and gives it back when the panel closes. Returns what the
 * keys do meanwhile.
 */
export function useModalFocus(panel: RefObject<HTMLElement | null>, isOpen: boolean, onEscape: () => void) {
  // Read while drawing: afterwards a field in the panel may have taken the focus itself.
  const [opener] = useState(() => document.activeElement);

  useEffect(() => {
    if (!isOpen) return;
    if (!panel.current?.contains(document.activeElement)) panel.current?.focus({ preventScroll: true });
    return () => giveBack(opener);
  }, [panel, isOpen, opener]);

  return (event: KeyboardEvent) => {
    if (event.key !== 'Escape' && event.key !== 'Tab') return;
    // A dialog that was opened from another one answers alone.
    event.stopPropagation();
    if (event.key === 'Escape') onEscape();
    else if (panel.current) keepInside(event, panel.current);
  };
}
