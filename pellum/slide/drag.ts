/** What a gesture needs of the slide on which it happens. */
export interface Stage {
  readonly element: HTMLElement;
  readonly gone: AbortSignal;
  readonly takesInput: boolean;
  onTap(selector: string, handler: (target: HTMLElement, event: PointerEvent) => void): void;
  onSingleTap(selector: string, handler: (target: HTMLElement, event: PointerEvent) => void): void;
  onDrag(selector: string, handlers: DragHandlers): void;
  onFit(step: () => void): void;
  /** Gives everything its size and place anew. */
  fit(): void;
  /** Tells screen readers what has happened. */
  say(words: string): void;
  onEvent<Type extends keyof HTMLElementEventMap>(
    type: Type,
    selector: string,
    handler: (target: HTMLElement, event: HTMLElementEventMap[Type]) => void,
  ): void;
}

/** Where the pointer is, in the window, and how far it has come since it took hold. */
export interface Drag {
  readonly element: HTMLElement;
  x: number;
  y: number;
  dx: number;
  dy: number;
}

/** The slide fires this event when it stops taking input. What is being dragged then returns to its place. */
export const inputEnd = 'inputend';

export interface DragHandlers {
  /** Drags go one way only; the other one is left to scrolling. */
  along?: 'x' | 'y';
  /** "mouse" ignores fingers, which scroll without help. */
  pointer?: 'mouse';
  onStart?: (drag: Drag) => void;
  onMove: (drag: Drag) => void;
  /** Cancelled: the system or the slide took it out of the learner's hand, and it belongs back where it was. */
  onEnd?: (drag: Drag, isCancelled: boolean) => void;
}

/** Mice shake a little as they tap, fingers and pens more: browsers take so much for a tap, too. */
const shortestDrag = (pointerType: string) => (pointerType === 'mouse' ? 5 : 15);

/** Some phones decide earlier whether a finger taps or scrolls. */
const shortestScroll = 8;

/** Whether the pointer has gone so far, and more along than across where it goes one way only. */
function hasGone(least: number, { dx, dy }: Drag, along: DragHandlers['along']): boolean {
  const [onwards, aside] = along === 'y' ? [dy, dx] : [dx, dy];
  return Math.hypot(dx, dy) >= least && (!along || Math.abs(onwards) > Math.abs(aside));
}

/**
 * Keeps the browser's own gestures from what is dragged: scrolling, selecting text, the menu of a long press. It decides
 * what a touch does before the slide hears of it.
 */
export function prepareGrip(grip: HTMLElement, { along, pointer }: DragHandlers): void {
  const touchAction = pointer ? '' : { x: 'pan-y', y: 'pan-x', both: 'none' }[along ?? 'both'];
  Object.assign(grip.style, { touchAction, userSelect: 'none', webkitUserSelect: 'none', webkitTouchCallout: 'none' });
}

/** Makes the press of a finger that has slid a little. Some phones make none of it, and the others leave it to this one. */
function press(touch: TouchEvent): void {
  touch.preventDefault();
  const { clientX, clientY } = touch.changedTouches[0] as Touch;
  const options = { bubbles: true, cancelable: true, detail: 1, clientX, clientY };
  touch.target?.dispatchEvent(new PointerEvent('click', options));
}

/** Some browsers end a drag with a click on what lies under the pointer, at once. It isn't meant for that. */
function swallowClick(): void {
  const swallow = (event: MouseEvent) => {
    // A click by key, whose `detail` is 0, is.
    if (!event.detail) return;
    event.stopPropagation();
    event.preventDefault();
  };
  const over = new AbortController();
  const options = { capture: true, signal: over.signal };
  window.addEventListener('click', swallow, options);
  // What comes later is a press of its own.
  window.addEventListener('pointerdown', () => over.abort(), options);
  setTimeout(() => over.abort());
}

/**
 * Follows a finger, a pen or a mouse from where it takes hold of a matching element to where it lets go. What moves less
 * is a tap, and remains one.
 */
export function followDrags(stage: Stage, selector: string, handlers: DragHandlers): void {
  const { element: slide, gone: signal } = stage;
  const { along, pointer: onlyPointer, onStart, onMove, onEnd } = handlers;
  /** One for each finger on a matching element. Some only rest there: the first that moves drags. */
  const held = new Map<number, Drag>();
  let drag: Drag | undefined;
  /** Who has dragged, until it lets go. */
  let pointer: number | undefined;
  /** How far a finger has been from its start, in any direction. Phones tell nothing of what they take for a tap. */
  let farthest = 0;

  function end(isCancelled: boolean): void {
    const ended = drag;
    drag = undefined;
    held.clear();
    if (ended) onEnd?.(ended, isCancelled || !stage.takesInput);
  }

  stage.onEvent('pointerdown', selector, (element, event) => {
    const { pointerId, pointerType, clientX: x, clientY: y, button } = event;
    if (drag || button || !stage.takesInput) return;
    if (onlyPointer && pointerType !== onlyPointer) return;
    held.set(pointerId, { element, x, y, dx: 0, dy: 0 });
    pointer = undefined;
    farthest = 0;
  });

  slide.addEventListener(
    'pointermove',
    ({ pointerId, pointerType, clientX, clientY, buttons }) => {
      const moved = held.get(pointerId);
      if (!moved || (drag && drag !== moved)) return;
      // The button was let go outside the window.
      if (!buttons || !stage.takesInput) return end(true);
      const dx = moved.dx + clientX - moved.x;
      const dy = moved.dy + clientY - moved.y;
      Object.assign(moved, { x: clientX, y: clientY, dx, dy });
      if (!drag) {
        // A finger that goes across scrolls. A mouse doesn't.
        if (!hasGone(shortestDrag(pointerType), moved, pointerType === 'mouse' ? undefined : along)) return;
        drag = moved;
        pointer = pointerId;
        // The slide stays where it is whatever the gesture moves.
        slide.setPointerCapture(pointerId);
        onStart?.(drag);
      }
      onMove(drag);
    },
    { signal },
  );
  const letGo = ({ pointerId, type }: PointerEvent) => {
    held.delete(pointerId);
    if (pointerId !== pointer) return;
    pointer = undefined;
    swallowClick();
    end(type === 'pointercancel');
  };
  slide.addEventListener('pointerup', letGo, { signal });
  slide.addEventListener('pointercancel', letGo, { signal });
  slide.addEventListener(inputEnd, () => end(true), { signal });
  signal.addEventListener('abort', () => end(true), { once: true });

  // The browser would take it for a scroll, and after a quick one the next tap for the one that stops it.
  const isTaken = () => drag || [...held.values()].some((finger) => hasGone(shortestScroll, finger, along));
  if (!onlyPointer) {
    stage.onEvent('touchmove', selector, (_, event) => {
      farthest = Math.max(farthest, ...[...held.values()].map(({ dx, dy }) => Math.hypot(dx, dy)));
      if (isTaken()) event.preventDefault();
    });
    stage.onEvent('touchend', selector, (_, event) => {
      if (farthest >= shortestScroll && farthest < shortestDrag('touch') && event.cancelable) press(event);
      farthest = 0;
    });
  }
  // Pictures and links have a drag of their own, and a long press its menu.
  stage.onEvent('dragstart', selector, (_, event) => event.preventDefault());
  stage.onEvent('contextmenu', selector, (_, event) => held.size && event.preventDefault());
}
