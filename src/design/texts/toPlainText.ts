/** The words of a markup text. Nothing in it is loaded or run. */
export const toPlainText = (markup: string): string =>
  new DOMParser().parseFromString(markup, 'text/html').body.textContent;
