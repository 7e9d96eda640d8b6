// Flat things that stand on a shelf, as SVG markup. All drawings of covers, prizes and games are made of them.

/** From `a` towards `b`, both written as #rrggbb. */
export function mix(a: string, b: string, share: number): string {
  // Takes the two hex digits at 1, 3 and 5, past the `#`. A short form such as `#abc` leaves the
  // last slice empty, which parses to NaN, so both colours need all six digits.
  const channels = (colour: string) => [1, 3, 5].map((at) => Number.parseInt(colour.slice(at, at + 2), 16));
  const target = channels(b);
  // A share of 0 gives `a` and 1 gives `b`; halfway from `#000000` to `#ffffff`, 127.5 rounds to
  // 128 and the result is `#808080`. Nothing clamps the share, so keep it from 0 to 1.
  const mixed = channels(a).map((value, index) => Math.round(value + ((target[index] ?? 0) - value) * share));
  // Padding keeps two digits per channel: 5 becomes `05`.
  return `#${mixed.map((value) => value.toString(16).padStart(2, '0')).join('')}`;
}

/**
 * Read by position in every `draw`, so the order matters.
 */
export type Tones = readonly [main: string, second: string, light: string];

/**
 * `y` is the top edge: to stand on the ground, a box of height 92 starts at -92.
 */
export const box = (x: number, y: number, width: number, height: number, radius: number, fill: string) =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${radius}" fill="${fill}"/>`;
export const disc = (x: number, y: number, radius: number, fill: string) =>
  `<circle cx="${x}" cy="${y}" r="${radius}" fill="${fill}"/>`;
export const path = (line: string, fill: string) => `<path d="${line}" fill="${fill}"/>`;

/**
 * `draw` returns bare shapes between x = 0 and `width`, for the caller to put inside an svg.
 */
export type Thing = { name: string; width: number; draw: (tones: Tones) => string };

/** Each stands on y = 0 and is up to 100 high. */
export const SHELF_THINGS: readonly Thing[] = [
  { name: 'ball', width: 84, draw: ([a, b]) => disc(42, -42, 42, a) + path('M42 0A42 42 0 0 1 42 -84Z', b) },
  {
    name: 'hill',
    width: 110,
    draw: ([a, b]) => path('M0 0A55 55 0 0 1 110 0Z', a) + path('M27 0A28 28 0 0 1 83 0Z', b),
  },
  {
    name: 'door',
    width: 68,
    draw: ([a, , c]) => path('M0 0V-66A34 34 0 0 1 68 -66V0Z', a) + path('M18 0V-50A16 16 0 0 1 50 -50V0Z', c),
  },
  {
    name: 'steps',
    width: 96,
    draw: ([a, b]) => path('M0 0V-32H32V-64H64V-96H96V0Z', a) + path('M64 0V-64H96V0Z', b),
  },
  {
    name: 'books',
    width: 72,
    draw: ([a, b, c]) =>
      box(0, -92, 22, 92, 3, a) +
      box(25, -78, 18, 78, 3, b) +
      box(46, -100, 26, 100, 3, a) +
      box(46, -82, 26, 12, 0, c),
  },
  { name: 'peak', width: 88, draw: ([a, b]) => path('M44 -96L88 0H0Z', a) + path('M44 -96L88 0H44Z', b) },
  {
    name: 'plant',
    width: 64,
    // The pot comes last and its rim at -38 covers the leaf ends at -34.
    draw: ([a, b]) =>
      path('M32 -34C32 -66 12 -78 0 -80C0 -54 12 -36 32 -34ZM32 -34C32 -72 46 -92 64 -100C66 -66 54 -40 32 -34Z', b) +
      path('M10 -38H54L48 0H16Z', a),
  },
  {
    name: 'cup',
    width: 92,
    draw: ([a, b, c]) =>
      path('M66 -46A15 15 0 1 1 66 -16V-25A6 6 0 1 0 66 -37Z', b) +
      path('M0 -58H70V-34A34 34 0 0 1 36 0H34A34 34 0 0 1 0 -34Z', a) +
      box(0, -58, 70, 10, 0, c),
  },
  {
    name: 'boxes',
    width: 88,
    draw: ([a, b, c]) =>
      box(0, -52, 88, 52, 3, a) + box(36, -52, 16, 20, 0, c) + box(16, -92, 54, 40, 3, b) + box(37, -92, 12, 14, 0, c),
  },
  {
    name: 'sign',
    width: 56,
    // The disc reaches down to -44 and so hides the top of the post at -60.
    draw: ([a, b, c]) => box(25, -60, 6, 60, 0, b) + disc(28, -72, 28, a) + disc(28, -72, 11, c),
  },
  {
    name: 'jar',
    width: 60,
    draw: ([a, b, c]) => box(6, -88, 48, 14, 3, b) + box(0, -76, 60, 76, 8, a) + box(0, -52, 60, 26, 0, c),
  },
  {
    name: 'fan',
    width: 80,
    draw: ([a, b]) => path('M0 0A80 80 0 0 1 80 -80V0Z', a) + path('M40 0A40 40 0 0 1 80 -40V0Z', b),
  },
];
