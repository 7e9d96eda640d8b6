const overflows = ({ scrollHeight, clientHeight, scrollWidth, clientWidth, classList }: HTMLElement) =>
  scrollHeight > clientHeight + 1 || (classList.contains('fit-box') && scrollWidth > clientWidth + 1);

/** The largest size between the least and 1 at which everything is in view, as near as anyone sees. */
function largestFitting(fitsAt: (size: number) => boolean, least: number): number {
  let [fitting, tooLarge] = [least, 1];
  while (tooLarge - fitting > 0.03) {
    const middle = (fitting + tooLarge) / 2;
    if (fitsAt(middle)) fitting = middle;
    else tooLarge = middle;
  }
  return fitting;
}

function fitArea(area: HTMLElement, scrolls: boolean): void {
  const { scrollTop } = area;
  const fitsAt = (size: number) => {
    area.style.setProperty('--fit', String(size));
    return !overflows(area);
  };
  const least = scrolls && !area.classList.contains('fit-box') ? 0.65 : 0.3;
  area.classList.add('fitting');
  area.classList.remove('cuts-words');
  if (!fitsAt(1) && area.classList.contains('content-fit')) {
    if (fitsAt(least)) fitsAt(largestFitting(fitsAt, least));
    // Smaller text would be no help where the learner has to scroll anyway.
    else if (scrolls) fitsAt(1);
  }
  area.classList.toggle('has-more', scrolls && overflows(area));
  area.classList.toggle('cuts-words', overflows(area));
  area.classList.remove('fitting');
  // While the text was small, the browser may have scrolled.
  if (area.scrollTop !== scrollTop) area.scrollTop = scrollTop;
}

interface Fitting {
  /** Where the learner's gestures cover the slide, nothing can be scrolled, and text shrinks until all is in view. */
  scrolls: boolean;
  gone: AbortSignal;
  /** Everything stands where it will stay until the next time. */
  onFit: () => void;
}

/**
 * Keeps the text of "content-fit" parts as large as their place allows, and marks what still has to be scrolled: at
 * once, on resizing, and as media arrives. In a "fit-box", whose size is given, words also stay whole. The result does it
 * again, for parts that change.
 */
export function fitContent(slide: HTMLElement, { scrolls, gone, onFit }: Fitting): () => void {
  const fitAll = () => {
    for (const area of slide.querySelectorAll<HTMLElement>('.content-fit, .content-scroll')) fitArea(area, scrolls);
    onFit();
  };
  const observer = new ResizeObserver(fitAll);
  // The slide's own space: what it leaves for the feedback changes no text.
  observer.observe(slide, { box: 'border-box' });
  gone.addEventListener('abort', () => observer.disconnect());
  slide.addEventListener('load', fitAll, { capture: true, signal: gone });
  document.fonts?.addEventListener('loadingdone', fitAll, { signal: gone });
  slide.addEventListener('loadedmetadata', fitAll, { capture: true, signal: gone });
  return fitAll;
}
