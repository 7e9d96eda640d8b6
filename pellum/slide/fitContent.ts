/** Text is never set smaller than this share of its size; from there on it scrolls. */
const smallest = 0.7;

function fit(element: HTMLElement): void {
  element.classList.add('fitting');
  let size = 1;
  do {
    element.style.fontSize = `${size}em`;
    size -= 0.05;
  } while (element.scrollHeight > element.clientHeight + 1 && size >= smallest);
  element.classList.remove('fitting');
}

/** Keeps the slide's "content-fit" parts as large as their place allows: at once, on resizing, and as media arrives. */
export function fitContent(slide: HTMLElement, gone: AbortSignal): void {
  const parts = slide.querySelectorAll<HTMLElement>('.content-fit');
  if (!parts.length) return;
  const fitAll = () => parts.forEach(fit);
  const observer = new ResizeObserver(fitAll);
  observer.observe(slide);
  gone.addEventListener('abort', () => observer.disconnect());
  slide.addEventListener('load', fitAll, { capture: true, signal: gone });
  slide.addEventListener('loadedmetadata', fitAll, { capture: true, signal: gone });
}
