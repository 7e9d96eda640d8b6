/** Below this mean of red, green and blue, words count as dark, and what is around them adapts. */
const darkest = 0.3;

/** Whether an element's words are dark. Authors choose their colour, and write it in any way that browsers read. */
export function hasDarkWords(element: Element): boolean {
  const [red = 0, green = 0, blue = 0] = (getComputedStyle(element).color.match(/[\d.]+/g) ?? []).map(Number);
  return (red + green + blue) / 3 / 255 < darkest;
}
