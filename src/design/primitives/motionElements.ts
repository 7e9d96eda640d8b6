import { motion } from 'motion/react';

/** Elements that move as they come. Inside `AnimatePresence` they also stay until they have moved out. */
export const motionElements = {
  div: motion.div,
  span: motion.span,
  svg: motion.svg,
  label: motion.label,
  img: motion.img,
};
