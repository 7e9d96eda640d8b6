/** What only adorns leaves its place empty when it can't be loaded. Browsers draw a torn page there. */
export function hideMissingPictures(): void {
  const follow = ({ type, target }: Event) => {
    if (target instanceof HTMLImageElement && !target.alt) target.style.visibility = type === 'error' ? 'hidden' : '';
  };
  // They don't bubble.
  document.addEventListener('error', follow, true);
  document.addEventListener('load', follow, true);
}
