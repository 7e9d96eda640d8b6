/** The room for what is in a part: without its padding, which `clientWidth` counts. */
export function innerSizeOf(part: HTMLElement): { width: number; height: number } {
  const style = getComputedStyle(part);
  const [top, right, bottom, left] = ['Top', 'Right', 'Bottom', 'Left'].map(
    (side) => Number.parseFloat(style[`padding${side}` as 'paddingTop']) || 0,
  ) as [number, number, number, number];
  return { width: part.clientWidth - left - right, height: part.clientHeight - top - bottom };
}
