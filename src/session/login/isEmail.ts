/** The shape of an e-mail address, as far as the forms need to know. */
export const isEmail = (text: string): boolean => /^.+@.+\..+$/.test(text);
