/** What moves aside under a finger. */
const strips = '.carousel, .table-wrapper, .slide-content table, .enlarged-picture';

/** A strip takes the swipes that move it. Beyond its ends they would leave the lesson, as everywhere on the slide. */
export function limitSwipes(slide: HTMLElement): void {
  for (const strip of slide.querySelectorAll<HTMLElement>(strips)) {
    const { scrollLeft, scrollWidth, clientWidth } = strip;
    const way = scrollWidth - clientWidth;
    // Where text runs to the left, the strip begins at its right end, and counts down from 0.
    const before = getComputedStyle(strip).direction === 'rtl' ? way + scrollLeft : scrollLeft;
    const aside = way <= 1 ? '' : before <= 1 ? 'pan-right' : before >= way - 1 ? 'pan-left' : 'pan-x';
    strip.style.setProperty('--swipes', `${aside} pan-y pinch-zoom`);
  }
}
