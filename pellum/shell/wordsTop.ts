/** Parts that have more than they show: some scroll, others unfold. */
const LONGER = ':is(.content-fit, .content-scroll):not(.is-whole, .fit-box, [inert] *), [aria-expanded]';

function topWithin(slide: HTMLElement, part: HTMLElement): number {
  let top = 0;
  for (let place: Element | null = part; place instanceof HTMLElement && place !== slide; place = place.offsetParent)
    top += place.offsetTop;
  return top;
}

/** Where the highest words of a slide stand, in pixels below its top. What moves in counts where it will stand. */
export function findWordsTop(slide: HTMLElement): number {
  // Then words come up towards the top.
  if (slide.querySelector(LONGER)) return 0;
  const hasWords = ({ childNodes }: Element) =>
    [...childNodes].some((node) => node instanceof Text && node.data.trim() !== '');
  const isSeen = (element: HTMLElement) =>
    element.offsetParent !== null && !slide.contains(element.closest('.screen-reader, [inert]'));
  const words = [...slide.querySelectorAll<HTMLElement>('*')].filter((part) => hasWords(part) && isSeen(part));
  return words.length ? Math.min(...words.map((part) => topWithin(slide, part))) : 0;
}
