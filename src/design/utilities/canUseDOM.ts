/** Not when style sheets are made, which reads the theme too. */
export const canUseDOM = () => typeof globalThis.document?.createElement === 'function';
