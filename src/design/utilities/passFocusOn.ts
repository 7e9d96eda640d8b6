import { canTakeFocus, findStops, findSurroundings } from './focusStops';

/** Between these two something has gone. */
type Place = { parent: Node; previous: Node | null };

/** A phone would open its keyboard for it. */
const TYPED_IN = 'textarea, input:not([type="checkbox"], [type="radio"], [type="range"])';
/** A key that is pressed twice would press it. */
const JUST_OPENED = '[data-resting] :is(a, button)';

const follows = (element: Node, { parent, previous }: Place) =>
  !previous?.contains(element) &&
  Boolean((previous ?? parent).compareDocumentPosition(element) & Node.DOCUMENT_POSITION_FOLLOWING);

function findHeir(place: Place): HTMLElement | undefined {
  const { parent } = place;
  const around = parent instanceof Element ? parent.closest<HTMLElement>('main, nav, [role=dialog]') : undefined;
  const scope = around ?? findSurroundings().at(-1);
  // A screen or a dialog that goes leads the focus on itself.
  if (!scope || !canTakeFocus(scope)) return;
  const stops = findStops(scope).filter((stop) => !stop.matches(`${TYPED_IN}, ${JUST_OPENED}`));
  return stops.find((stop) => follows(stop, place)) ?? stops.at(-1) ?? scope;
}

/**
 * When what has the focus goes, is hidden or turned off, the next control takes it. Otherwise keys and screen readers would
 * begin again at the top of the page. Whatever moves the focus on purpose comes first.
 */
export function passFocusOn(): () => void {
  let focused: HTMLElement | undefined;
  let isByKeys = false;
  let place: Place | undefined;
  let timer: ReturnType<typeof setTimeout> | undefined;

  const take = ({ target }: Event) => {
    focused = target as HTMLElement;
    isByKeys = focused.matches(':focus-visible');
    place = undefined;
  };
  const pass = () => {
    timer = undefined;
    const { activeElement } = document;
    const isLost = activeElement === document.body || activeElement === focused;
    focused = undefined;
    // Under a finger or a mouse nothing jumps.
    if (place && isLost) findHeir(place)?.focus({ preventScroll: !isByKeys });
  };
  const lose = (element: HTMLElement, records: MutationRecord[] = []) => {
    place ??= { parent: element.parentNode ?? element, previous: element };
    for (const { target, previousSibling, removedNodes } of records) {
      for (const node of removedNodes) {
        const isGone = node === place.previous || node.contains(place.parent);
        if (isGone) place = { parent: target, previous: previousSibling };
      }
    }
    timer ??= setTimeout(pass, 50);
  };
  const leave = () =>
    queueMicrotask(() => {
      if (!focused || document.activeElement !== document.body) return;
      if (!focused.isConnected || focused.matches(':disabled') || !canTakeFocus(focused)) lose(focused);
      // Left on purpose
      else focused = undefined;
    });
  const observer = new MutationObserver((records) => {
    if (focused && (!focused.isConnected || focused.matches(':disabled, [inert], [inert] *'))) lose(focused, records);
  });

  document.addEventListener('focusin', take);
  document.addEventListener('focusout', leave);
  observer.observe(document.body, { childList: true, subtree: true, attributeFilter: ['disabled', 'inert'] });
  return () => {
    document.removeEventListener('focusin', take);
    document.removeEventListener('focusout', leave);
    observer.disconnect();
    clearTimeout(timer);
  };
}
