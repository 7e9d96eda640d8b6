let tell: () => void;

/** Resolves when the first screen has what it needs, and the code of the notifications has come. */
export const lateCode = new Promise<void>((resolve) => {
  tell = resolve;
});

export const tellLateCode = () => tell();
