import { disc, mix, SHELF_THINGS, type Tones } from '@/design/illustrations/shelf';
import { serviceAddress } from '../addresses';

// The pictures of the sample catalogue: a few plain things on a shelf. The same title always gives the same picture.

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

/** One of the things by itself. */
export const drawThing = (name: string, x: number, y: number, height: number, tones: Tones) =>
  `<g transform="translate(${x} ${y}) scale(${height / 100})">${SHELF_THINGS.find((thing) => thing.name === name)?.draw(tones) ?? ''}</g>`;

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

/** The front of the shelf at night, on which white words stand. */
export const nightShelf = (hue: string) => mix(nightGround(hue), NAVY, 0.45);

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
  /** How it is drawn in shapes that bear no words. */
  bare?: CoverOptions;
};

/** Where a cover is shown decides how it is drawn. */
export const looks = {
  card: {},
  /** On a card white words stand on the front of the shelf. At the head of a page, or as a small square, it has none. */
  list: { width: 440, height: 272, shelf: 0.36, night: true, isFluid: true, bare: { height: 200, isFluid: true } },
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

const SHAPES =
  '.bare{display:none}@media(min-aspect-ratio:7/4),(aspect-ratio:1){.bare{display:inline}.worded{display:none}}';

export function drawCover(title: string, { bare, ...options }: CoverOptions = {}): string {
  if (bare) {
    const [worded, other] = [drawCover(title, options), drawCover(title, bare)];
    return `<svg xmlns="http://www.w3.org/2000/svg"><style>${SHAPES}</style><g class="worded">${worded}</g><g class="bare">${other}</g></svg>`;
  }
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

  const left = [...SHELF_THINGS];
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
    `<rect y="${percent(shelf)}" width="100%" height="${percent(1 - shelf)}" fill="${night ? nightShelf(hue) : tone(0.3)}"/>`,
    '</svg>',
  ].join('');
}
