type Scroller = Pick<HTMLElement, 'scrollTop' | 'scrollLeft'>;

/** Calls back once the element stands at the target, or as near to it as it can get. */
export function smoothScrollTo(
  element: Scroller,
  direction: 'vertical' | 'horizontal' = 'vertical',
  target = 0,
  duration = 200,
  callback?: () => void,
) {
  const side = direction === 'vertical' ? 'scrollTop' : 'scrollLeft';
  if (typeof requestAnimationFrame !== 'function') {
    element[side] = target;
    callback?.();
    return;
  }
  const start = element[side];
  const startTime = performance.now();
  let isOver = false;
  const step = () => {
    // The end of the movement counts as arrival too: a target beyond the scroll range is never reached.
    const arrived = isOver || Math.ceil(element[side]) === Math.ceil(target);
    const fraction = Math.min(1, (performance.now() - startTime) / Math.max(duration, 1));
    element[side] = Math.ceil(start + fraction * (target - start));
    isOver = fraction === 1;
    if (arrived) callback?.();
    else requestAnimationFrame(step);
  };
  requestAnimationFrame(step);
}
