export { domMax as motionFeatures } from 'motion/react';
