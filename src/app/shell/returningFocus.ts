/** What had the focus in the views that the learner has left, by path: how it was called, and which of that name it was. */
const places = new Map<string, { name: string; index: number }>();

/** The same as an element, for views that stay built: a name may stand in another row by then, too. */
const heldBy = new WeakMap<HTMLElement, HTMLElement>();

const nameOf = (element: Element) => element.ariaLabel ?? element.textContent;

const findNamed = (view: HTMLElement, name: string) =>
  [...view.querySelectorAll<HTMLElement>('a, button, [tabindex="0"]')].filter((element) => nameOf(element) === name);

export function rememberFocus(view: HTMLElement, path: string): void {
  const focused = document.activeElement as HTMLElement | null;
  const name = focused && view !== focused && view.contains(focused) && nameOf(focused);
  if (name) {
    places.set(path, { name, index: findNamed(view, name).indexOf(focused) });
    heldBy.set(view, focused);
  } else places.delete(path);
}

/**
 * Leads whoever comes back from the view, which has the focus, to where they were in it, once that has been drawn. Returns
 * the operation that gives up.
 */
export function returnFocus(view: HTMLElement, path: string): (() => void) | undefined {
  const place = places.get(path);
  if (!place || !__router.getHistory().isReturn) return;
  const { name, index } = place;
  const held = heldBy.get(view);
  const find = () => (held && view.contains(held) ? held : findNamed(view, name)[index]);
  const observer = new MutationObserver(look);
  function look() {
    const isWaiting = document.activeElement === view;
    const element = isWaiting ? find() : undefined;
    // A view that stayed built stands where it was left.
    element?.focus({ preventScroll: Boolean(held) });
    if (element || !isWaiting) observer.disconnect();
  }
  let hasLeft = false;
  // The browser scrolls to what takes the focus: while the view still moves, that would be beside the window.
  Promise.allSettled(view.getAnimations().map(({ finished }) => finished)).then(() => {
    if (hasLeft) return;
    observer.observe(view, { childList: true, subtree: true });
    look();
  });
  return () => {
    hasLeft = true;
    observer.disconnect();
  };
}
