/**
 * A picture's address as a style value. What could end the value early (blanks, quotes, brackets, backslashes, line
 * breaks) is percent-encoded, so that it is safe in style sheets and, without quotes, in style attributes alike.
 */
export const cssUrl = (address: string, quote: '"' | '' = ''): string =>
  `url(${quote}${address.replace(/[\s"'()\\<>]/g, (character) => `%${character.charCodeAt(0).toString(16).padStart(2, '0').toUpperCase()}`)}${quote})`;
