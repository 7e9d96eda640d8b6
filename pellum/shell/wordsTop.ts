/** Parts that have more than they show. */
const SCROLLING = ':is(.content-fit, .content-scroll):not(.is-whole, .fit-box, [inert] *)';

/** Where the words of a slide begin, in pixels below its top. What moves in counts where it will stand. */
export function findWordsTop(slide: HTMLElement): number {
  // Words that scroll come up to the top.
  if (slide.querySelector(SCROLLING)) return 0;
  const isSeen = (element: HTMLElement) =>
    element.offsetParent !== null && !slide.contains(element.closest('.screen-reader, [inert]'));
  const hasWords = ({ childNodes }: Element) =>
    [...childNodes].some((node) => node instanceof Text && node.data.trim() !== '');
  let place: Element | null =
    [...slide.querySelectorAll<HTMLElement>('*')].find((part) => hasWords(part) && isSeen(part)) ?? null;
  let top = 0;
  for (; place instanceof HTMLElement && place !== slide; place = place.offsetParent) top += place.offsetTop;
  return top;
}
