/**
 * Tells the screen around where its words begin, as `--words-top`: above them, the picture behind stays as it is. Words that
 * are scrolled reach the top.
 */
export function followWords(words: HTMLElement | null): (() => void) | undefined {
  const screen = words?.closest<HTMLElement>('[data-scrolls]');
  if (!words || !screen) return undefined;
  const follow = () => screen.style.setProperty('--words-top', `${words.offsetTop - screen.scrollTop}px`);
  const observer = new ResizeObserver(follow);
  for (const element of [words, screen]) observer.observe(element);
  screen.addEventListener('scroll', follow, { passive: true });
  return () => {
    observer.disconnect();
    screen.removeEventListener('scroll', follow);
  };
}
