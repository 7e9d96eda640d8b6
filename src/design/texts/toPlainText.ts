/** The words of a markup text. Nothing in it is loaded or run. */
export function toPlainText(markup: string): string {
  const { body } = new DOMParser().parseFromString(markup, 'text/html');
  for (const code of body.querySelectorAll('script, style')) code.remove();
  return body.textContent;
}
