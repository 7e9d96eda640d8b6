const isCalm = () => matchMedia('(prefers-reduced-motion: reduce)').matches;

/** How something scrolls to its place: at once for who asked for less movement. */
export const pace = (): ScrollBehavior => (isCalm() ? 'auto' : 'smooth');

/** Moves an element, unless the learner asked for less movement. */
export function animate(
  element: Element,
  frames: Keyframe[] | PropertyIndexedKeyframes,
  options: KeyframeAnimationOptions,
) {
  if (!isCalm()) element.animate?.(frames, options);
}

const entrances = ['fade-in', 'slide-up', 'slide-down', 'slide-left', 'slide-right', 'scale-up', 'scale-down'];

/** Removes the entrance animations of an element: moved to another parent, it would play them again. */
export function endEntrance(element: HTMLElement): void {
  for (const part of [element, ...element.querySelectorAll('*')]) part.classList.remove(...entrances);
}

const glides = new WeakMap<HTMLElement, Animation>();

/** Changes the slide; the elements glide from where they were seen to where they lie now. Pictures can be resized so, too. */
export function glide(elements: HTMLElement[], change: () => void, { resizes = false } = {}): void {
  const before = elements.map((element) => element.getBoundingClientRect());
  // Their places are where they lie once nothing moves them. The change itself may ask for them, and let them glide, too.
  const endGlides = () => {
    for (const element of elements) glides.get(element)?.cancel();
  };
  endGlides();
  change();
  if (isCalm()) return;
  endGlides();
  for (const [i, element] of elements.entries()) {
    const from = before[i] as DOMRect;
    const { left, top, width } = element.getBoundingClientRect();
    const [x, y] = [from.left - left, from.top - top];
    const size = resizes && { scale: [from.width / width || 1, 1], transformOrigin: ['0 0', '0 0'] };
    if (!x && !y && !size) continue;
    const frames = { translate: [`${x}px ${y}px`, '0 0'], ...size };
    glides.set(element, element.animate(frames, { duration: 250, easing: 'ease-out' }));
  }
}

/** Gives elements other places on the slide: they glide there, and the focus stays. */
export function rearrange(elements: HTMLElement[], change: () => void): void {
  elements.forEach(endEntrance);
  const focused = document.activeElement as HTMLElement | null;
  glide(elements, () => {
    change();
    if (focused !== document.activeElement) focused?.focus({ preventScroll: true });
  });
}

/** Takes something into the learner's hand. The finger has come some way by then: what moves catches up. */
export function lift(element: HTMLElement, moving = element): void {
  element.classList.add('dragging');
  animate(moving, [{ translate: '0 0' }, {}], { duration: 100, easing: 'ease-out' });
}

export interface FrameAnimation {
  cancel(): void;
}

/** Calls back on each frame with the progress: from 0 to exactly 1. */
export function animateFrames(step: (progress: number) => void, duration: number): FrameAnimation {
  const start = performance.now();
  let frame = 0;
  const run = () => {
    const progress = Math.min(1, (performance.now() - start) / duration);
    step(progress);
    if (progress < 1) frame = requestAnimationFrame(run);
  };
  run();
  return { cancel: () => cancelAnimationFrame(frame) };
}
