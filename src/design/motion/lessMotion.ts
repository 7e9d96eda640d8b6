/** Whether the learner has asked their device for less movement. */
export const wantsLessMotion = () => matchMedia('(prefers-reduced-motion: reduce)').matches;
