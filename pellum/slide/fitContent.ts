/** The share of its size to which text shrinks at most; from there on it scrolls. */
const smallest = 0.65;

function fit(element: HTMLElement): void {
  element.classList.add('fitting');
  let size = 1;
  do {
    element.style.setProperty('--fit', String(size));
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
  // The slide's own space: what it leaves for the feedback changes no text.
  observer.observe(slide, { box: 'border-box' });
  gone.addEventListener('abort', () => observer.disconnect());
  slide.addEventListener('load', fitAll, { capture: true, signal: gone });
  slide.addEventListener('loadedmetadata', fitAll, { capture: true, signal: gone });
}
