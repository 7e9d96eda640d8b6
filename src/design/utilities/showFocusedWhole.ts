/**
 * Browsers are content when a strip of the focused element can be seen: whoever goes on with the tab key sees all of it.
 * Returns the operation that stops it.
 */
export function showFocusedWhole(): () => void {
  const show = ({ key }: KeyboardEvent) => {
    if (key === 'Tab') document.activeElement?.scrollIntoView({ block: 'nearest', inline: 'nearest' });
  };
  document.addEventListener('keyup', show);
  return () => document.removeEventListener('keyup', show);
}
