/** The share of its size to which text shrinks at most; from there on it scrolls. */
const smallest = 0.65;

const overflows = ({ scrollHeight, clientHeight }: HTMLElement) => scrollHeight > clientHeight + 1;

function fit(area: HTMLElement): void {
  const least = area.classList.contains('content-fit') ? smallest : 1;
  area.classList.add('fitting');
  let size = 1;
  do {
    area.style.setProperty('--fit', String(size));
    size -= 0.05;
  } while (overflows(area) && size >= least);
  area.classList.toggle('has-more', overflows(area));
  area.classList.remove('fitting');
}

/**
 * Keeps the text of "content-fit" parts as large as their place allows, and marks what still has to be scrolled: at
 * once, on resizing, and as media arrives.
 */
export function fitContent(slide: HTMLElement, gone: AbortSignal): void {
  const areas = slide.querySelectorAll<HTMLElement>('.content-fit, .content-scroll');
  if (!areas.length) return;
  const fitAll = () => areas.forEach(fit);
  const observer = new ResizeObserver(fitAll);
  // The slide's own space: what it leaves for the feedback changes no text.
  observer.observe(slide, { box: 'border-box' });
  gone.addEventListener('abort', () => observer.disconnect());
  slide.addEventListener('load', fitAll, { capture: true, signal: gone });
  slide.addEventListener('loadedmetadata', fitAll, { capture: true, signal: gone });
}
