/** Older web views only have names with their maker's prefix. */
const has = (property: string) => property in document;

export function getVisibilityChangeEvent(): string {
  if (has('msHidden')) return 'msvisibilitychange';
  return has('webkitHidden') ? 'webkitvisibilitychange' : 'visibilitychange';
}

export function isPageVisible(): boolean {
  const property = ['hidden', 'msHidden', 'webkitHidden'].find(has);
  return !property || !(document as unknown as Record<string, boolean>)[property];
}
