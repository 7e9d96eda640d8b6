import { serviceAddress } from '../addresses';

// The pictures of the sample catalogue: a few plain things on a shelf. The same title always gives the same picture.

/** From `a` towards `b`, both written as #rrggbb. */
export function mix(a: string, b: string, share: number): string {
  const channels = (colour: string) => [1, 3, 5].map((at) => Number.parseInt(colour.slice(at, at + 2), 16));
  const target = channels(b);
  const mixed = channels(a).map((value, index) => Math.round(value + ((target[index] ?? 0) - value) * share));
  return `#${mixed.map((value) => value.toString(16).padStart(2, '0')).join('')}`;
}

const NAVY = '#00122d';
export const WHITE = '#ffffff';

/** The colour of a course, and the one small thing in another colour that each drawing has. */
const HUES: readonly [hue: string, spark: string][] = [
  ['#0d75b5', '#ffb100'],
  ['#17966c', '#ffb100'],
  ['#675df4', '#ffb100'],
  ['#d97502', '#0d75b5'],
  ['#d2414b', '#ffb100'],
  ['#505f79', '#00baff'],
];

export type Tones = readonly [main: string, second: string, light: string];

export const box = (x: number, y: number, width: number, height: number, radius: number, fill: string) =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${radius}" fill="${fill}"/>`;
export const disc = (x: number, y: number, radius: number, fill: string) =>
  `<circle cx="${x}" cy="${y}" r="${radius}" fill="${fill}"/>`;
const path = (line: string, fill: string) => `<path d="${line}" fill="${fill}"/>`;

/** Each stands on y = 0 and is up to 100 high. */
const THINGS: readonly { name: string; width: number; draw: (tones: Tones) => string }[] = [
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

/** One of the things by itself. */
export const drawThing = (name: string, x: number, y: number, height: number, tones: Tones) =>
  `<g transform="translate(${x} ${y}) scale(${height / 100})">${THINGS.find((thing) => thing.name === name)?.draw(tones) ?? ''}</g>`;

/** How high the things stand beside each other. */
const RHYTHMS = [
  [0.62, 1, 0.4],
  [1, 0.5, 0.72],
  [0.45, 0.72, 1],
  [0.72, 0.42, 1],
];

/** Gives the same row of numbers for the same text. */
export function dice(text: string) {
  let seed = [...text].reduce((hash, letter) => Math.imul(hash ^ (letter.codePointAt(0) ?? 0), 16777619), 2166136261);
  return <T>(items: readonly T[]): T => {
    seed = Math.imul(seed ^ (seed >>> 15), 2246822519) + 3266489917;
    return items[((seed ^ (seed >>> 13)) >>> 0) % items.length] as T;
  };
}

export const nightGround = (hue: string) => mix(hue, NAVY, 0.62);

/** The colour that a title is drawn in. */
export const hueOf = (title: string): string => dice(title)(HUES)[0];

/** The colours that a course of this title is played in. */
export function coverColors(title: string) {
  const hue = hueOf(title);
  return { text: 'white', background: nightGround(hue), theme: hue };
}

export type CoverOptions = {
  width?: number;
  height?: number;
  /** Where the things stand, as a share of the height. */
  shelf?: number;
  /** Deep colours, for white words on top. */
  night?: boolean;
  /** Takes the shape of what it fills, and all things stay in sight. */
  isFluid?: boolean;
};

/** Where a cover is shown decides how it is drawn. */
export const looks = {
  card: {},
  /** White words stand on the front of the shelf. */
  list: { width: 440, height: 272, shelf: 0.36, night: true },
  banner: { width: 780, height: 420, shelf: 0.62, night: true, isFluid: true },
  badge: { width: 160, height: 160, shelf: 0.76 },
  /** Beside a form on a wide window, above it on a phone. */
  form: { isFluid: true },
  /** The whole page of a lesson, on a phone as on a wide window. */
  lesson: { width: 820, height: 800, shelf: 0.46, night: true, isFluid: true },
} satisfies Record<string, CoverOptions>;

export type CoverLook = keyof typeof looks;

/** The path that a record names its cover by. */
export const coverPath = (title: string, look: CoverLook = 'card') => `covers/${look}/${encodeURIComponent(title)}.svg`;

/** Lessons name their media by whole addresses, which the player loads as they stand. */
export const coverAddress = (title: string, look: CoverLook = 'lesson') =>
  `${serviceAddress}/cdn/images/${coverPath(title, look)}`;

/** What stands behind the words of a discussion or the like. */
export const headerAddress = (title: string) => `${serviceAddress}/cdn/images/headers/${encodeURIComponent(title)}.svg`;

export function drawCover(title: string, options: CoverOptions = {}): string {
  const { width = 400, height = 200, shelf = 0.84, night = false, isFluid = false } = options;
  const pick = dice(title);
  const [hue, spark] = pick(HUES);
  const ground = night ? nightGround(hue) : mix(hue, WHITE, 0.76);
  const tone = (share: number) => (night ? mix(ground, hue, share) : mix(hue, ground, 1 - share));
  const line = height * shelf;
  const room = Math.min(line * 0.84, width * 0.42);
  const heights = pick(RHYTHMS);
  const count = Math.max(3, Math.min(7, Math.round((width / room) * 1.05)));
  const sparkAt = heights.indexOf(Math.min(...heights)) + (count > 5 ? 3 : 0);

  const left = [...THINGS];
  let length = 0;
  const row = Array.from({ length: count }, (_, index) => {
    const thing = pick(left);
    left.splice(left.indexOf(thing), 1);
    const share = heights[index % heights.length] ?? 1;
    const scale = (share * room) / 100;
    const strong: Tones = [tone(1), tone(0.72), tone(0.3)];
    const quiet: Tones = [tone(0.62), tone(0.42), tone(0.16)];
    const tones: Tones = index === sparkAt ? [spark, mix(spark, WHITE, 0.35), WHITE] : share === 1 ? strong : quiet;
    const at = length;
    length += thing.width * scale + room * 0.1;
    return { at, scale, share, drawing: thing.draw(tones) };
  });
  length -= room * 0.1;

  // As large as the shelf allows, with air on both sides.
  const fit = Math.min((width * 0.8) / length, (line * 0.84) / room);
  const start = (width - length * fit) / 2;
  const tallest = row.find(({ share }) => share === 1)?.at ?? 0;
  const sun = Math.max(room * fit * 0.52, Math.min(line, width) * 0.3);
  const sunX = start + (tallest + room * pick([-0.1, 0.9])) * fit;
  const sunY = line - Math.max(room * fit * 0.66, sun * 1.5);
  const round = (value: number) => Number(value.toFixed(2));
  const things = row.map(
    ({ at, scale, drawing }) =>
      `<g transform="translate(${round(start + at * fit)} ${round(line)}) scale(${round(scale * fit)})">${drawing}</g>`,
  );
  const percent = (share: number) => `${round(100 * share)}%`;
  const size = isFluid ? '' : `width="${width}" height="${height}" viewBox="0 0 ${width} ${height}"`;
  return [
    `<svg xmlns="http://www.w3.org/2000/svg" ${size} preserveAspectRatio="xMidYMid slice">`,
    `<rect width="100%" height="100%" fill="${ground}"/>`,
    `<svg width="100%" height="${percent(shelf)}" viewBox="0 0 ${width} ${line}" preserveAspectRatio="xMidYMax" overflow="visible">`,
    disc(round(sunX), round(sunY), round(sun), tone(0.14)),
    ...things,
    '</svg>',
    `<rect y="${percent(shelf)}" width="100%" height="${percent(1 - shelf)}" fill="${night ? mix(ground, NAVY, 0.45) : tone(0.3)}"/>`,
    '</svg>',
  ].join('');
}
