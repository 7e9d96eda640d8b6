/** The button of an element that can be pressed: the one inside, or else the element itself. */
export function asButton(element: HTMLElement): HTMLElement {
  const button = element.querySelector<HTMLElement>('button');
  if (button || element instanceof HTMLButtonElement) return button ?? element;
  if (!element.hasAttribute('role')) {
    element.setAttribute('role', 'button');
    element.tabIndex = 0;
  }
  return element;
}

/** The way that an arrow key points along the text: 1 is on, -1 is back, and 0 any other key. */
export function arrowStep({ key, target }: KeyboardEvent): number {
  const isMirrored = getComputedStyle(target as Element).direction === 'rtl';
  const steps: Record<string, number> = {
    ArrowUp: -1,
    ArrowDown: 1,
    ArrowLeft: isMirrored ? 1 : -1,
    ArrowRight: isMirrored ? -1 : 1,
  };
  return steps[key] ?? 0;
}
