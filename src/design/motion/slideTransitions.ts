/** A panel that comes in from a side and goes out there, for `motionElements`. */
const slideFrom = (x: string) => ({
  initial: { x, opacity: 0 },
  animate: { x: 0, opacity: 1 },
  exit: { x, opacity: 0 },
});

export const slideTransitions = {
  transition: { x: { duration: 0.3, stiffness: 100, damping: 400 } },
  slideFromLeft: slideFrom('-100%'),
  slideFromRight: slideFrom('100%'),
};
