/** What learners can't get at on a slide, each with the reason, however they scroll. Runs in the player's page. */
export function outOfReach(slide: Element): string[] {
  const problems = new Set<string>();
  const nameOf = (element: Element) => {
    const words = (element.textContent ?? '').trim().slice(0, 24);
    return `${element.tagName.toLowerCase()}.${[...element.classList].slice(0, 2).join('.')}${words && ` "${words}"`}`;
  };
  const isShown = (element: Element) =>
    element.checkVisibility({ visibilityProperty: true, opacityProperty: true }) &&
    !element.closest('[inert], .screen-reader');
  const wordsOf = (element: Element) =>
    [...element.childNodes].filter((node) => node.nodeType === Node.TEXT_NODE && node.textContent?.trim());
  /** The lines of an element's own words, or the element itself where it has none. */
  const boxesOf = (element: Element): DOMRect[] => {
    const words = wordsOf(element);
    if (!words.length) return [element.getBoundingClientRect()];
    return words.flatMap((text) => {
      const range = document.createRange();
      range.selectNode(text);
      return [...range.getClientRects()];
    });
  };
  const styleOf = (element: Element) => getComputedStyle(element);
  const canScroll = (element: Element) => /auto|scroll/.test(styleOf(element).overflow);

  /** The elements that cut off what sticks out of them: not those over which a part is placed. */
  const framesOf = (element: Element): Element[] => {
    const frames: Element[] = [];
    let isPlaced = false;
    for (let one: Element | null = element; one && one !== slide; one = one.parentElement) {
      const { position, overflow } = styleOf(one);
      // Words that stand in a box by themselves scroll in it.
      if ((one !== element || wordsOf(one).length) && (!isPlaced || position !== 'static')) {
        isPlaced = false;
        if (overflow !== 'visible') frames.push(one);
      }
      isPlaced ||= position === 'absolute';
    }
    return frames;
  };

  const isCovered = (thing: Element, x: number, y: number): Element | undefined => {
    const over = document.elementFromPoint(x, y);
    if (!over || over.contains(thing) || thing.contains(over) || !isShown(over)) return undefined;
    // Learners draw through a canvas, and what points to more is no more than a hint.
    if (over.closest('canvas, .btn-more, .btn-close')) return undefined;
    // A card has two faces.
    if (thing.closest('.tile, .btn-reveal')?.contains(over)) return undefined;
    const isAround = over.closest('.slide-footer, #lesson-header');
    if (isAround) return isAround.contains(thing) ? undefined : over;
    const { backgroundColor, backgroundImage } = styleOf(over);
    const hides = backgroundImage !== 'none' || !/, 0\)$|transparent/.test(backgroundColor);
    const isOnWords = boxesOf(over).some((box) => x > box.left && x < box.right && y > box.top && y < box.bottom);
    return hides || (wordsOf(over).length > 0 && isOnWords) ? over : undefined;
  };

  /** What is centred and too long sticks out at both ends, and scrolling leads to one of them only. */
  const isBeforeStart = (part: DOMRect, scroller: Element): boolean => {
    const place = scroller.getBoundingClientRect();
    const isMirrored = styleOf(scroller).direction === 'rtl';
    const before = isMirrored ? part.right - place.right : place.left - part.left;
    return before - Math.abs(scroller.scrollLeft) > 2 || place.top - part.top - scroller.scrollTop > 12;
  };

  const lookAt = (thing: Element, index: number): void => {
    const frames = framesOf(thing);
    const box = () => boxesOf(thing)[index] as DOMRect;
    for (const frame of frames.filter(canScroll)) {
      const [part, place] = [box(), frame.getBoundingClientRect()];
      frame.scrollTo({
        left: frame.scrollLeft + part.left + part.width / 2 - place.left - place.width / 2,
        top: frame.scrollTop + part.top + part.height / 2 - place.top - place.height / 2,
        behavior: 'instant',
      });
    }
    const scroller = frames.find(canScroll);
    if (scroller && !thing.closest('.held') && isBeforeStart(box(), scroller))
      problems.add(`${nameOf(thing)} is where nobody can scroll to`);
    const { left, right, top, bottom } = box();
    const [x, y] = [(left + right) / 2, (top + bottom) / 2];
    // What is wider than its place is seen part by part.
    const isWide = frames.some((frame) => canScroll(frame) && frame.scrollWidth > frame.clientWidth + 1);
    const isOut = (place: { left: number; right: number; top: number; bottom: number }) =>
      (!isWide && (left < place.left - 2 || right > place.right + 2)) || y < place.top || y > place.bottom;
    if (isOut({ left: 0, right: innerWidth, top: 0, bottom: innerHeight })) problems.add(`${nameOf(thing)} is outside`);
    const cutting = frames.find((frame) => isOut(frame.getBoundingClientRect()));
    if (cutting && !thing.matches('img')) problems.add(`${nameOf(thing)} is cut by ${nameOf(cutting)}`);
    const covering = thing.matches('img') ? undefined : isCovered(thing, x, y);
    if (covering) problems.add(`${nameOf(thing)} is covered by ${nameOf(covering)}`);
  };

  const areas = [...slide.querySelectorAll('*')].filter((one) => canScroll(one) || one.scrollTop || one.scrollLeft);
  const before = areas.map(({ scrollTop, scrollLeft }) => ({ scrollTop, scrollLeft }));
  for (const thing of slide.querySelectorAll('*')) {
    const isPressed = thing.matches('button, [role="button"], [role="slider"], img, input, textarea');
    // The wheel of a number shows one digit at a time.
    const isAside = thing.closest(
      '.btn-more, .game-stepper, .number-picker-nums, svg, iframe, video, audio, media-controller, canvas',
    );
    // They are larger than their place, and move to where the learner looks.
    if (thing.matches('.image-container img, .parallax-img')) continue;
    if (isAside || !(isPressed || wordsOf(thing).length) || !isShown(thing)) continue;
    for (const [i, { width, height }] of boxesOf(thing).entries()) if (width > 1 && height > 1) lookAt(thing, i);
  }
  for (const [i, area] of areas.entries()) Object.assign(area, before[i]);

  // What is held is tilted, and sticks out a little.
  for (const area of slide.querySelectorAll(':not(:has(.held)):is(.content-fit, .content-scroll):not(.carousel *)')) {
    if (isShown(area) && area.scrollWidth > area.clientWidth + 1) problems.add(`${nameOf(area)} scrolls sideways`);
  }

  // Whatever scrolls has to be within reach of a finger, or of the button that scrolls in its place, once the slide
  // takes input.
  if (styleOf(slide).pointerEvents === 'none') return [...problems];
  for (const area of slide.querySelectorAll(':is(.content-fit, .content-scroll):not(.fit-box)')) {
    const { left, top, width, height } = area.getBoundingClientRect();
    const isOnScreen =
      isShown(area) && left >= 0 && left + width <= innerWidth && top >= 0 && top + height <= innerHeight;
    if (!isOnScreen || area.scrollHeight <= area.clientHeight + 1) continue;
    const isTouched = [0.1, 0.3, 0.5, 0.7, 0.9].some((share) => {
      const touched = document.elementFromPoint(left + width / 2, top + height * share);
      return touched && area.contains(touched);
    });
    if (!isTouched && !slide.querySelector('.btn-more.active')) problems.add(`${nameOf(area)} can't be scrolled`);
  }
  return [...problems];
}
