/** From 0, black, to 255, white; nothing for what lets its ground shine through. */
function brightnessOf(colour: string): number | undefined {
  const [red = 0, green = 0, blue = 0, opacity = 1] = (colour.match(/[\d.]+/g) ?? []).map(Number);
  return opacity < 0.5 ? undefined : 0.3 * red + 0.59 * green + 0.11 * blue;
}

/** The least difference at which words can be read without effort. */
const enough = 110;

/** The lesson's words would be lost on a ground of nearly their own colour, which authors choose for a single box. */
export function keepReadable(box: HTMLElement): void {
  const { color, backgroundColor } = getComputedStyle(box);
  const ground = brightnessOf(backgroundColor);
  if (ground === undefined || Math.abs(ground - (brightnessOf(color) ?? 0)) >= enough) return;
  box.style.color = ground > 128 ? 'var(--text)' : 'var(--white)';
}
