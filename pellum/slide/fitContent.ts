import { attributes, markup } from '@slides/markup/markup';
import { icon } from '../shell/templates';
import { pace } from './motion';

/** Pictures and padding give way first, then whatever is larger than running text. The style sheets know how far. */
const least = { room: 0.45, size: 0.6 };

const overflows = ({ scrollHeight, clientHeight }: HTMLElement) => scrollHeight > clientHeight + 1;

/** The largest value between the least and 1 at which everything is in view, as near as anyone sees. */
function largestFitting(fitsAt: (value: number) => boolean, from: number): number {
  let [fitting, tooLarge] = [from, 1];
  while (tooLarge - fitting > 0.03) {
    const middle = (fitting + tooLarge) / 2;
    if (fitsAt(middle)) fitting = middle;
    else tooLarge = middle;
  }
  return fitting;
}

/** Headings and buttons with a word too long for them get smaller. Where that doesn't help, the word is broken. */
function keepWordsWhole(slide: HTMLElement): void {
  const boxes = [
    ...slide.querySelectorAll<HTMLElement>('h1, h2, .text-lg, .text-xxl, button, [role="button"], .fit-box'),
  ];
  for (const box of boxes) box.style.removeProperty('--whole');
  const widths = boxes.map(({ clientWidth }) => clientWidth);
  // Now words stick out of their boxes, or make them wider.
  slide.classList.add('words-whole');
  const needed = boxes.map(({ scrollWidth }) => scrollWidth);
  slide.classList.remove('words-whole');
  for (const [i, box] of boxes.entries()) {
    const [width, need] = [widths[i] as number, needed[i] as number];
    const { paddingLeft, paddingRight } = getComputedStyle(box);
    const padding = Number.parseFloat(paddingLeft) + Number.parseFloat(paddingRight);
    const share = need > width + 1 ? (width - padding) / (need - padding / 2) - 0.01 : 1;
    if (share < 1) box.style.setProperty('--whole', String(Math.max(least.size, share)));
    box.classList.toggle('breaks-words', share < least.size);
  }
}

function fitArea(area: HTMLElement, scrolls: boolean): void {
  const { scrollTop } = area;
  const fitsAt = (room: number, size = 1) => {
    area.style.setProperty('--room', String(room));
    area.style.setProperty('--fit', String(size));
    return !overflows(area);
  };
  if (area.classList.contains('content-fit') && !fitsAt(1)) {
    if (fitsAt(least.room)) fitsAt(largestFitting(fitsAt, least.room));
    else if (fitsAt(least.room, least.size)) {
      fitsAt(
        least.room,
        largestFitting((size) => fitsAt(least.room, size), least.size),
      );
    }
    // Smaller words are no help where the learner has to scroll anyway, unless that is more than a swipe.
    else if (scrolls) fitsAt(least.room);
  }
  // While it was small, the browser may have scrolled.
  if (area.scrollTop !== scrollTop) area.scrollTop = scrollTop;
}

interface Fitting {
  /** Where the learner's gestures cover the slide, only the button scrolls, there and back. */
  scrolls: boolean;
  gone: AbortSignal;
  /** Everything stands where it will stay until the next time. */
  onFit: () => void;
}

/**
 * Keeps everything that a slide needs within reach: at once, on resizing, and as media arrives. What a "content-fit" part
 * can't hold at its smallest scrolls, as "content-scroll" parts always do; a button on the edge of the foot says so, and
 * leads there. The result does it again, for parts that change.
 */
export function fitContent(slide: HTMLElement, { scrolls, gone, onFit }: Fitting): () => void {
  slide.insertAdjacentHTML(
    'beforeend',
    // Keys and screen readers go from one thing to the next, and the slide follows them.
    markup`<button${attributes({ class: 'btn-more', tabindex: -1, 'aria-hidden': 'true' })}>${icon('chevron-down')}</button>`,
  );
  const button = slide.querySelector(':scope > .btn-more') as HTMLElement;
  const areas = () => [...slide.querySelectorAll<HTMLElement>('.content-fit, .content-scroll')];
  const isOnScreen = (area: HTMLElement) => !area.closest('[inert]') && area.clientHeight > 0;
  const current = () =>
    areas().find((area) => isOnScreen(area) && !area.closest('.fit-box, .carousel') && overflows(area));

  const showMore = () => {
    for (const area of areas()) {
      area.classList.toggle('has-more', area.scrollTop + area.clientHeight < area.scrollHeight - 1);
    }
    const area = current();
    button.classList.toggle('active', Boolean(area && (!scrolls || area.scrollTop <= 1)));
    button.classList.toggle('leads-back', Boolean(area && !area.classList.contains('has-more')));
  };
  const scroll = () => {
    const area = current();
    const way = area?.classList.contains('has-more') ? 0.8 * area.clientHeight : -(area?.scrollHeight ?? 0);
    area?.scrollBy({ top: way, behavior: pace() });
  };
  const fitAll = () => {
    // Where a type names no such part, or only boxes inside, its whole column is one.
    if (areas().every((area) => area.matches('.fit-box')))
      slide.querySelector(':scope > .content-fill:not(.full-screen)')?.classList.add('content-fit');
    slide.classList.add('fitting');
    for (const area of areas()) {
      for (const name of ['--room', '--fit']) area.style.removeProperty(name);
    }
    keepWordsWhole(slide);
    for (const area of areas()) fitArea(area, scrolls);
    showMore();
    slide.classList.remove('fitting');
    onFit();
  };

  const observer = new ResizeObserver(fitAll);
  // The slide's own space: what it leaves for the feedback changes no text.
  observer.observe(slide, { box: 'border-box' });
  gone.addEventListener('abort', () => observer.disconnect());
  button.onclick = scroll;
  const options = { capture: true, signal: gone };
  slide.addEventListener('loadedmetadata', fitAll, options);
  slide.addEventListener('scroll', showMore, options);
  document.fonts?.addEventListener('loadingdone', fitAll, { signal: gone });
  return fitAll;
}
