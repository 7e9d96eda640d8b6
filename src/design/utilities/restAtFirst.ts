import { doublePress } from '@slides/utilities';
import { isRecent } from '@/core/clock';
import { appTheme } from '../theme/theme';

/** An older press has opened nothing: the last one was in the player, where the app can't see it. */
const OWN_TIME = 1000;

let lastPress = { x: 0, y: 0, reach: 0, time: 0 };

// A finger that scrolls opens nothing, and keys press no place.
window.addEventListener(
  'click',
  ({ clientX: x, clientY: y, detail, pointerType }) => {
    // Fingers press less exactly, and nothing here lies as close together as the answers on a slide.
    const reach = pointerType === 'mouse' ? doublePress.reach : 2 * doublePress.reach;
    if (detail) lastPress = { x, y, reach, time: Date.now() };
  },
  true,
);

let lastCover: HTMLElement | undefined;

/**
 * Lies over the place of the last press, or over everything where nothing was pressed: what opens by itself may come under
 * any finger.
 */
function coverPress(): HTMLElement {
  const { x, y, time } = lastPress;
  const reach = isRecent(time, OWN_TIME) ? lastPress.reach : innerWidth + innerHeight;
  const cover = document.createElement('div');
  Object.assign(cover.style, {
    position: 'fixed',
    left: `${x - reach}px`,
    top: `${y - reach}px`,
    width: `${2 * reach}px`,
    height: `${2 * reach}px`,
    zIndex: appTheme.zIndex.ABOVE_THE_SKY,
  });
  // A field that has just taken the focus keeps it.
  cover.addEventListener('mousedown', (event) => event.preventDefault());
  // Whoever scrolls moves what lies below, and a tap ends here.
  cover.addEventListener('wheel', (event) => {
    // Browsers go on scrolling what the first turn has met.
    event.preventDefault();
    cover.remove();
  });
  cover.addEventListener('touchstart', () => cover.remove());
  cover.addEventListener('touchend', (event) => event.cancelable && event.preventDefault());
  // A finger would get through one and meet the next, where two things open together.
  lastCover?.remove();
  lastCover = cover;
  document.body.append(cover);
  return cover;
}

/**
 * Where the learner has just pressed, what opens takes no press for a moment: it would be the second half of a double click.
 * Anywhere else a press is meant.
 */
export function restAtFirst(element: HTMLElement | null): (() => void) | undefined {
  if (!element) return;
  const focused = document.activeElement;
  // A key that is pressed twice, or held, would press what has taken the focus by itself.
  const refuse = (event: MouseEvent) => {
    if (event.detail || event.target !== focused) return;
    event.preventDefault();
    event.stopPropagation();
  };
  const cover = coverPress();
  const wake = () => {
    clearTimeout(timer);
    cover.remove();
    element.removeAttribute('data-resting');
    element.removeEventListener('click', refuse, true);
  };
  const timer = setTimeout(wake, doublePress.time);
  element.toggleAttribute('data-resting', true);
  element.addEventListener('click', refuse, true);
  return wake;
}
