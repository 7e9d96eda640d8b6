import { attributes, markup } from '@slides/markup/markup';
import { icon } from '../shell/templates';
import { innerSizeOf } from './innerSize';
import { pace } from './motion';
import { onSettled } from './pictures';
import { limitSwipes } from './swipes';

/** The smallest share of their size that large words keep. In a box whose size is given, they shrink as far as can be read. */
const least = { words: 0.6, wordsInBox: 0.3 };

const overflows = ({ scrollHeight, clientHeight }: HTMLElement) => scrollHeight > clientHeight + 1;

const wordBoxes = (slide: HTMLElement) => [
  ...slide.querySelectorAll<HTMLElement>('h1, h2, .text-lg, .text-xxl, button, [role="button"], .fit-box'),
];

/**
 * Hardly a letter is wider than it is high; and a box that may break words anywhere, but has a single line, broke none. So
 * most boxes need no measuring, which takes a slow phone several layouts.
 */
function hasOnlyShortWords(box: HTMLElement): boolean {
  if (box.matches('.fit-box, .breaks-words') || box.style.getPropertyValue('--whole')) return false;
  if (!box.clientWidth) return true;
  const { fontSize, lineHeight, overflowWrap } = getComputedStyle(box);
  const { width, height } = innerSizeOf(box);
  const longest = Math.max(...(box.textContent ?? '').split(/\s+/).map(({ length }) => length));
  if (longest * Number.parseFloat(fontSize) < width) return true;
  return (
    overflowWrap === 'anywhere' && height < 1.5 * Number.parseFloat(lineHeight) && box.scrollWidth <= box.clientWidth
  );
}

/** Headings and buttons with a word too long for them get smaller. Where that doesn't help, the word is broken. */
function keepWordsWhole(boxes: HTMLElement[]): void {
  for (const box of boxes) {
    box.style.removeProperty('--whole');
    box.classList.add('breaks-words');
  }
  const widths = boxes.map(({ clientWidth }) => clientWidth);
  // Now words stick out of their boxes, or make them wider.
  for (const box of boxes) box.classList.add('words-whole');
  const isTooLong = ({ scrollWidth }: HTMLElement, i: number) => scrollWidth > (widths[i] as number) + 1;
  const shares = boxes.map((box, i) => {
    if (!isTooLong(box, i)) return 1;
    const { paddingLeft, paddingRight } = getComputedStyle(box);
    const padding = Number.parseFloat(paddingLeft) + Number.parseFloat(paddingRight);
    return ((widths[i] as number) - padding) / (box.scrollWidth - padding) - 0.02;
  });
  for (const [i, share] of shares.entries()) {
    if (share < 1) boxes[i]?.style.setProperty('--whole', String(Math.max(least.words, share)));
  }
  const areBroken = boxes.map(isTooLong);
  for (const [i, box] of boxes.entries()) {
    box.classList.toggle('breaks-words', areBroken[i]);
    box.classList.remove('words-whole');
  }
}

/** As near as anyone sees. */
function leastThat(fitsAfter: (steps: number) => boolean): number {
  let [tooLarge, fitting] = [0, 4];
  while (fitting - tooLarge > 0.1) {
    const middle = (fitting + tooLarge) / 2;
    if (fitsAfter(middle)) fitting = middle;
    else tooLarge = middle;
  }
  return fitting;
}

/**
 * What gives way in four steps: pictures and padding, then whatever is larger than running text, and both once more, as far
 * as pictures can be told and words stand out. The style sheets know how.
 */
function giveWay(area: HTMLElement, steps: number): void {
  if (!area.classList.contains('content-fit')) return;
  const leastWords = area.matches('.fit-box') ? least.wordsInBox : least.words;
  const shareOf = (step: number) => Math.min(1, Math.max(0, steps - step + 1));
  area.style.setProperty('--room', String(1 - 0.3 * shareOf(1) - 0.25 * shareOf(3)));
  area.style.setProperty('--fit', String(1 - (1 - leastWords) * (0.6 * shareOf(2) + 0.4 * shareOf(4))));
}

/** The least that helps. */
function fitArea(area: HTMLElement, scrolls: boolean): void {
  const { scrollTop } = area;
  const fitsAfter = (steps: number) => {
    giveWay(area, steps);
    return !overflows(area);
  };
  if (area.classList.contains('content-fit') && overflows(area)) {
    if (fitsAfter(4)) fitsAfter(leastThat(fitsAfter));
    // Small words are no help where the learner has to scroll anyway, unless that is more than a swipe.
    else if (scrolls) fitsAfter(1);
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
 * leads there. `fitAll` does it again, for parts that change; `showMore` leaves sizes as they are.
 */
export function fitContent(slide: HTMLElement, { scrolls, gone, onFit }: Fitting) {
  slide.insertAdjacentHTML(
    'beforeend',
    // Keys and screen readers go from one thing to the next, and the slide follows them.
    markup`<button${attributes({ class: 'btn-more', tabindex: -1, 'aria-hidden': 'true' })}>${icon('chevron-down')}</button>`,
  );
  const button = slide.querySelector(':scope > .btn-more') as HTMLElement;
  const areas = () => [...slide.querySelectorAll<HTMLElement>('.content-fit, .content-scroll')];
  const isOnScreen = (area: HTMLElement) => !area.closest('[inert]') && area.clientHeight > 0;
  const hasMore = ({ scrollTop, clientHeight, scrollHeight }: HTMLElement) =>
    scrollTop + clientHeight < scrollHeight - 1;
  /** The part that the button scrolls. */
  const current = () => {
    const scrolling = areas().filter(
      (area) => isOnScreen(area) && !area.closest('.fit-box, .carousel') && overflows(area),
    );
    return scrolling.find(hasMore) ?? scrolling[0];
  };

  const showMore = () => {
    // Looked at before anything changes, the slide needs no new layout for each part.
    const parts = areas().map((area) => ({ area, isLonger: hasMore(area), isWhole: !overflows(area) }));
    const area = current();
    const leadsOn = Boolean(area && hasMore(area));
    limitSwipes(slide);
    for (const { area, isLonger, isWhole } of parts) {
      area.classList.toggle('has-more', isLonger);
      area.classList.toggle('is-whole', isWhole);
    }
    button.classList.toggle('active', leadsOn || Boolean(area && !scrolls));
    button.classList.toggle('leads-back', Boolean(area && !leadsOn));
  };
  const scroll = () => {
    const area = current();
    if (!area) return;
    const way = hasMore(area) ? 0.8 * area.clientHeight : -area.scrollHeight;
    area.scrollBy({ top: way, behavior: pace() });
  };
  const fitAll = () => {
    // Where a type names no such part, or only boxes inside, its whole column is one. A strip of pages scrolls by itself, and
    // the foot stays.
    if (areas().every((area) => area.matches('.fit-box')))
      slide
        .querySelector(':scope > .content-fill:not(.full-screen, :has(.carousel, .slide-footer))')
        ?.classList.add('content-fit');
    for (const area of areas()) {
      area.classList.remove('is-whole');
      giveWay(area, 0);
    }
    keepWordsWhole(wordBoxes(slide).filter((box) => !hasOnlyShortWords(box)));
    // What moves in only adds to what overflows: where there is room now, it stays.
    if (areas().some(overflows)) {
      slide.classList.add('fitting');
      for (const area of areas()) fitArea(area, scrolls);
    }
    showMore();
    slide.classList.remove('fitting');
    onFit();
  };

  let frame = 0;
  /** For pictures and the like, of which many may come at once. */
  const fitSoon = () => {
    cancelAnimationFrame(frame);
    frame = requestAnimationFrame(fitAll);
  };

  const observer = new ResizeObserver(fitAll);
  // The slide's own space: what it leaves for the feedback changes no text.
  observer.observe(slide, { box: 'border-box' });
  let hasRoom = false;
  const roomObserver = new ResizeObserver(() => {
    // At first it only says that there is room, while the slide still moves in.
    if (hasRoom) showMore();
    hasRoom = true;
  });
  roomObserver.observe(slide);
  gone.addEventListener('abort', () => {
    observer.disconnect();
    roomObserver.disconnect();
    cancelAnimationFrame(frame);
  });
  button.onclick = scroll;
  const options = { capture: true, signal: gone };
  slide.addEventListener('loadedmetadata', fitSoon, options);
  onSettled(slide, fitSoon, gone);
  slide.addEventListener('scroll', showMore, options);
  document.fonts?.addEventListener('loadingdone', fitAll, { signal: gone });
  return { fitAll, showMore };
}
