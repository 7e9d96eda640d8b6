let tell: () => void;

/** Resolves when the first screen has what it needs, or the learner can't wait. */
export const lateCode = new Promise<void>((resolve) => {
  tell = resolve;
});

export const tellLateCode = () => tell();
