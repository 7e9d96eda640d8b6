/*
 * Holds the things that can stand on a shelf and the tools that place them in an SVG. A thing is
 * drawn in its own units, with its foot at y = 0, its height going into negative y to about -100,
 * and x running from 0 to its width. `at` relies on this to centre and scale it. The results are
 * plain strings that callers join, and `picture` encodes them into a data address, where a bare #
 * of a colour would otherwise cut it short.
 */
import { box, disc, mix, path, SHELF_THINGS, type Thing, type Tones } from '@/design/illustrations/shelf';

export const BLUE = '#0D75B5';
export const GOLD: Tones = ['#ffb100', '#FFCC5A', '#FFE7B0'];

export const tonesOf = (hue: string, ground = '#FFFFFF'): Tones => [
  hue,
  mix(hue, ground, 0.35),
  mix(hue, ground, 0.72),
];

const starPath = (x: number, y: number, radius: number, inner = 0.46): string => {
  // Ten corners, 36 degrees apart, tips and notches in turn. The first points straight up, because
  // y grows downwards. With radius 10 around 0 0 the path starts at 0.0 -10.0 and goes on to 2.7
  // -3.7.
  const corners = Array.from({ length: 10 }, (_, i) => {
    const angle = (i * Math.PI) / 5 - Math.PI / 2;
    const reach = i % 2 ? radius * inner : radius;
    return `${(x + reach * Math.cos(angle)).toFixed(1)} ${(y + reach * Math.sin(angle)).toFixed(1)}`;
  });
  return `M${corners.join('L')}Z`;
};

/** Soft corners come from a line in the same colour. */
export const softStar = (x: number, y: number, radius: number, fill: string) =>
  `<path d="${starPath(x, y, radius)}" fill="${fill}" stroke="${fill}" stroke-width="${radius * 0.16}" stroke-linejoin="round"/>`;

/** A golden one, with light on two of its sides. */
export const star = (x: number, y: number, r: number) =>
  softStar(x, y, r, GOLD[0]) +
  path(
    `M${x} ${y - r * 1.06}L${x + r * 0.3} ${y - r * 0.4}L${x} ${y}ZM${x} ${y}L${x + r * 0.3} ${y - r * 0.4}L${x + r * 0.95} ${y - r * 0.31}Z`,
    GOLD[1],
  );

/**
 * Also what `thingOf` falls back to, so it has a name of its own outside the list.
 */
const PRESENT: Thing = {
  name: 'present',
  width: 86,
  draw: ([a, b, c]) =>
    box(5, -58, 76, 58, 3, a) +
    box(0, -74, 86, 18, 3, b) +
    box(35, -74, 16, 74, 0, c) +
    path('M43 -74C34 -76 14 -80 12 -90C11 -102 34 -104 43 -74ZM43 -74C52 -76 72 -80 74 -90C75 -102 52 -104 43 -74Z', c),
};

/** What stands on the shelf of the reels, one thing for each picture. */
export const REEL_THINGS: readonly Thing[] = [
  ...SHELF_THINGS,
  PRESENT,
  {
    name: 'trophy',
    width: 84,
    // The second tone lies over the right half of the cup and gives it its light; the handles are
    // painted first, so the cup covers their ends.
    draw: ([a, b]) =>
      path(
        'M16 -92H2V-80A22 22 0 0 0 24 -58V-67A13 13 0 0 1 11 -80V-83H16ZM68 -92H82V-80A22 22 0 0 1 60 -58V-67A13 13 0 0 0 73 -80V-83H68Z',
        b,
      ) +
      path('M14 -100H70V-70A28 28 0 0 1 14 -70Z', a) +
      path('M42 -100H70V-70A28 28 0 0 1 42 -42Z', b) +
      box(37, -44, 10, 26, 0, b) +
      box(20, -20, 44, 20, 3, a),
  },
  {
    name: 'star',
    width: 104,
    draw: ([a, b]) => softStar(52, -46, 46, a) + path('M52 -95L66 -65L52 -46ZM52 -46L66 -65L96 -61Z', b),
  },
  {
    name: 'lamp',
    width: 64,
    draw: ([a, b]) =>
      box(29, -60, 6, 56, 0, b) +
      box(12, -10, 40, 10, 3, a) +
      path('M16 -100H48L64 -56H0Z', a) +
      path('M32 -100H48L64 -56H32Z', b),
  },
  {
    name: 'cactus',
    width: 72,
    draw: ([a, b]) =>
      box(26, -96, 20, 74, 10, a) +
      box(6, -78, 13, 32, 6.5, a) +
      box(6, -58, 26, 12, 6, a) +
      box(54, -88, 13, 36, 6.5, a) +
      box(40, -64, 27, 12, 6, a) +
      path('M12 -34H60L53 0H19Z', b),
  },
  {
    name: 'bell',
    width: 80,
    draw: ([a, b]) =>
      path('M28 -9A12 9 0 0 0 52 -9Z', b) +
      path('M8 -16C16 -28 12 -58 18 -74A23 23 0 0 1 62 -74C68 -58 64 -28 72 -16Z', a) +
      path('M40 -92A23 23 0 0 1 62 -74C68 -58 64 -28 72 -16H40Z', b) +
      box(0, -20, 80, 11, 5, a),
  },
  {
    name: 'rocket',
    width: 72,
    draw: ([a, b, c]) =>
      path('M6 0L18 -44V0ZM66 0L54 -44V0Z', b) +
      path('M36 -100C60 -78 60 -40 52 -8H20C12 -40 12 -78 36 -100Z', a) +
      disc(36, -58, 10, c) +
      box(24, -8, 24, 8, 0, b),
  },
  {
    name: 'boat',
    width: 100,
    draw: ([a, b]) =>
      box(46, -100, 5, 78, 0, b) +
      path('M56 -98L92 -34H56Z', b) +
      path('M41 -84L14 -34H41Z', a) +
      path('M2 -26H98L80 0H20Z', a),
  },
];

export type ThingName =
  ('ball' | 'books' | 'cactus' | 'cup' | 'boxes' | 'door' | 'jar') | ('plant' | 'present' | 'star' | 'trophy');

/**
 * The names are not checked against the list by the types: one that is missing there draws a
 * present and raises no error.
 */
const thingOf = (name: ThingName) => REEL_THINGS.find((thing) => thing.name === name) ?? PRESENT;

/** Stands with the middle of its foot at this place, `size` high. */
export function at(thing: Thing | ThingName, x: number, y: number, size: number, tones: Tones, tilt = 0): string {
  const { width, draw } = typeof thing === 'string' ? thingOf(thing) : thing;
  // Transforms work from right to left: the thing is centred on its foot, scaled, tilted about the
  // foot and only then moved. A present of size 92 at x = 195 is shifted by -43, scaled by 0.92
  // and so begins at about 155.
  return `<g transform="translate(${x} ${y}) rotate(${tilt}) scale(${size / 100}) translate(${-width / 2} 0)">${draw(tones)}</g>`;
}

/** A row of numbers from 0 to 1 that is the same every time. */
function steadyRandom() {
  // Each call starts a new row from the same seed, so a burst does not depend on those drawn
  // before it.
  let seed = 7;
  return () => {
    // The modulus is prime and the seed starts above 0, so it never becomes 0, and the product
    // stays far within exact integers. The first two results are about 0.00005 and 0.92.
    seed = (seed * 16807) % 2147483647;
    return seed / 2147483647;
  };
}

type Burst = {
  from: [x: number, y: number];
  reach: number;
  count: number;
  /** The colours of the dots between the stars. */
  dots: string[];
  size?: number;
  /** Air on both sides of the middle. */
  hole?: number;
  /**
   * Stretches the burst sideways only: below 1 it gets narrower, above 1 wider.
   */
  flat?: number;
  /** Where nothing may lie. */
  isTaken: (x: number, y: number) => boolean;
};

/** Stars that fly up from a place. */
export function burst({ from, reach, count, dots, size = 1, hole = 0, flat = 1, isTaken }: Burst): string {
  const random = steadyRandom();
  const pieces = Array.from({ length: count }, (_, i) => {
    // Goes from right to left over the upper half circle, keeping a little off the horizontal at
    // both ends. Negative angles point up. The first of 25 lies at about 9 degrees.
    const angle = -Math.PI * (0.03 + (0.94 * (i + 0.5)) / count);
    // Odd pieces land in an outer ring from 0.94 of the reach, even ones in an inner ring between
    // 0.62 and 0.72, so neighbours do not crowd each other.
    const far = reach * (i % 2 ? 0.94 + 0.06 * random() : 0.62 + 0.1 * random());
    // The hole is multiplied by the cosine as well: pieces at the sides move out by nearly all of
    // it, one straight above not at all.
    const x = Math.round(from[0] + Math.cos(angle) * (far * flat + hole));
    const y = Math.round(from[1] + Math.sin(angle) * far);
    // A piece left out here draws no further random numbers, so a change to `isTaken` also alters
    // the pieces that come after it.
    if (isTaken(x, y)) return '';
    const radius = Math.round((i % 2 ? 6 + random() * 4 : 9 + random() * 5) * size * 10) / 10;
    // Each third piece, from the second on, is a dot. With two colours, pieces 1, 4 and 7 take
    // them in turn; with an empty list the dots are white.
    if (i % 3 === 1) return disc(x, y, radius * 0.42, dots[i % dots.length] ?? '#fff');
    return `<g transform="rotate(${Math.round(random() * 50 - 25)} ${x} ${y})">${star(x, y, radius)}</g>`;
  });
  return pieces.join('');
}

/**
 * Scales the drawing until it covers the frame and crops what sticks out, evenly on both sides.
 */
const WHOLE = 'preserveAspectRatio="xMidYMid slice"';

/** The address of a drawing. It fills what it is put in, unless it says otherwise. */
export const picture = (width: number, height: number, content: string, fit = WHOLE): string =>
  `data:image/svg+xml,${encodeURIComponent(`<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}" ${fit}>${content}</svg>`)}`;
