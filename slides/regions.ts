/** A rectangle on a picture, in shares of its width and height. */
export interface Region {
  xMin?: number;
  xMax?: number;
  yMin?: number;
  yMax?: number;
}

export const centreOf = ({ xMin = 0, xMax = 1, yMin = 0, yMax = 1 }: Region = {}) => ({
  x: (xMin + xMax) / 2,
  y: (yMin + yMax) / 2,
});

/** Small parts don't get larger than this: their picture would be blurred. */
const most = 3;

/**
 * The transformation, from its upper left corner, that enlarges a picture until the region fills it, with the region in
 * the middle as far as the picture reaches.
 */
export function zoomTo(region: Region = {}): string {
  const { xMin = 0, xMax = 1, yMin = 0, yMax = 1 } = region;
  const size = Math.max(1, Math.min(most, 1 / Math.max(xMax - xMin, yMax - yMin, 1 / most)));
  const { x, y } = centreOf(region);
  const shift = (middle: number) => `${100 * Math.min(0, Math.max(1 - size, 0.5 - middle * size))}%`;
  return `translate(${shift(x)}, ${shift(y)}) scale(${size})`;
}
