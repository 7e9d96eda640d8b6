import { type MouseEvent as ReactMouseEvent, type PointerEvent as ReactPointerEvent, useRef, useState } from 'react';

/** How far a pointer travels before it means a swipe and no longer a press. */
const SWIPE_DISTANCE = 35;

type SwipeOptions = {
  /** 1 for what comes next in the direction of reading, -1 for what came before. */
  onSwipe: (step: 1 | -1) => void;
  disabled?: boolean;
  /** How far a swipe has to go to count. */
  threshold?: number;
};

/**
 * Follows a finger or a mouse across an element. `offset` is how far the element should move with it, in pixels to the
 * right; the page can still be scrolled up and down (`touch-action: pan-y`).
 */
export function useSwipe({ onSwipe, disabled, threshold = SWIPE_DISTANCE + 1 }: SwipeOptions) {
  const [offset, setOffset] = useState(0);
  const start = useRef<{ id: number; x: number }>(undefined);
  const wasSwipe = useRef(false);

  const end = (event: ReactPointerEvent, isCancelled = false) => {
    if (event.pointerId !== start.current?.id) return;
    const distance = event.clientX - start.current.x;
    start.current = undefined;
    setOffset(0);
    if (isCancelled || Math.abs(distance) < threshold) return;
    onSwipe(distance < 0 ? 1 : -1);
  };

  return {
    offset,
    isDragging: offset !== 0,
    handlers: {
      onPointerDown(event: ReactPointerEvent) {
        wasSwipe.current = false;
        if (disabled || !event.isPrimary || event.button !== 0) return;
        start.current = { id: event.pointerId, x: event.clientX };
      },
      onPointerMove(event: ReactPointerEvent) {
        if (event.pointerId !== start.current?.id) return;
        const distance = event.clientX - start.current.x;
        if (!wasSwipe.current && Math.abs(distance) <= SWIPE_DISTANCE) return;
        wasSwipe.current = true;
        setOffset(distance);
      },
      onPointerUp: (event: ReactPointerEvent) => end(event),
      onPointerCancel: (event: ReactPointerEvent) => end(event, true),
      // A mouse that goes elsewhere turns nothing. A finger stays with the element on which it came down.
      onPointerLeave: (event: ReactPointerEvent) => end(event, true),
      // The click that ends a swipe is not meant for what lies under the pointer. That of a key, whose `detail` is 0, is.
      onClickCapture(event: ReactMouseEvent) {
        if (!wasSwipe.current || !event.detail) return;
        wasSwipe.current = false;
        event.stopPropagation();
        event.preventDefault();
      },
      // Keeps the browser from starting a drag of its own on links and pictures.
      onDragStart: (event: { preventDefault: () => void }) => event.preventDefault(),
    },
  };
}
