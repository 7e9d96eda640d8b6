/*
 * Draws the pictures of the games as SVG strings and exports each as a data address ready for an
 * image. Everything is built once, when the module loads, from the shapes and things of the shelf:
 * `at` sets a thing on its foot, `burst` scatters stars and `picture` wraps the result. What comes
 * later in a string is painted over what comes before, so grounds and discs lead and the shelf
 * that hides the feet often ends it.
 */
import { box, disc, mix, path, type Tones } from '@/design/illustrations/shelf';
import { at, BLUE, burst, GOLD, picture, REEL_THINGS, softStar, star, type ThingName, tonesOf } from './things';

/** The tones of one colour, more or less near to the ground that it stands on. */
const within = (ground: string, hue: string, share: number): Tones => [
  mix(ground, hue, share),
  mix(ground, hue, share * 0.72),
  mix(ground, hue, share * 0.32),
];

/** In blue paper, with a golden ribbon */
const GIFT: Tones = [BLUE, mix(BLUE, '#FFFFFF', 0.25), GOLD[0]];

const REEL_HUES = ['#0D75B5', '#17966C', '#675DF4', '#D97502', '#d2414b', '#505F79'];

/** The pictures of the reels. Their shelf goes on from reel to reel. */
export const reelPictures = REEL_THINGS.map((thing, i) => {
  // A step of 5 in a list of six walks it backwards: the first six things get 0, 5, 4, 3, 2, 1.
  // The quotient then shifts the next round, so the seventh gets 31 % 6 = 1. The index stays
  // within the list, and the fallback is there for the types.
  const hue = REEL_HUES[(i * 5 + Math.floor(i / 6)) % REEL_HUES.length] ?? BLUE;
  // `at` scales a thing by size / 100, so 5800 / width holds it to 58 of the 72 units. That only
  // bites above a width of about 107: a boat of 100 could have 58 and gets the full 54.
  return picture(
    72,
    72,
    disc(36, 32, 30, mix(hue, '#FFFFFF', 0.86)) +
      at(thing, 36, 62, Math.min(54, 5800 / thing.width), tonesOf(hue)) +
      box(0, 62, 72, 6, 3, mix(hue, '#FFFFFF', 0.55)),
  );
});

/**
 * Each is x, y and radius. The first nine have their middles at y 58 or higher up, the others at
 * 226 or lower, which leaves the band between them free. The tilt comes from the index and lies
 * between -30 and 29 degrees: the second star gets 47 - 30 = 17.
 */
const SPARKS = [
  [30, 46, 9],
  [70, 22, 6],
  [104, 58, 13],
  [152, 28, 9],
  [196, 52, 16],
  [240, 24, 8],
  [284, 58, 12],
  [324, 26, 7],
  [362, 52, 10],
  [52, 232, 11],
  [98, 258, 6],
  [140, 226, 8],
  [182, 250, 12],
  [232, 228, 7],
  [272, 254, 9],
  [318, 230, 13],
  [360, 256, 6],
] as const;

/** Stars above and below the winning row */
export const sparks = picture(
  390,
  280,
  SPARKS.map(([x, y, r], i) => `<g transform="rotate(${((i * 47) % 60) - 30} ${x} ${y})">${star(x, y, r)}</g>`).join(
    '',
  ),
);

/** A prize that has no picture of its own */
export const anyPrize = picture(
  100,
  100,
  `<rect width="100" height="100" fill="${mix(BLUE, '#FFFFFF', 0.78)}"/>${disc(68, 34, 26, mix(BLUE, '#FFFFFF', 0.66))}` +
    at('present', 50, 82, 62, tonesOf(BLUE, mix(BLUE, '#FFFFFF', 0.78))) +
    `<rect y="82" width="100" height="18" fill="${mix(BLUE, '#FFFFFF', 0.5)}"/>`,
);

/**
 * Drawn 80 wide from its foot at y = 0, then scaled to 56 and moved 16 to the right, which centres
 * it in a picture of 88. The flaps reach up to about y = 41, and what flies out belongs above
 * that.
 */
const openBox = (ribbon: string) =>
  `<g transform="translate(16 84) scale(.7)">${path('M0 -46H80V0H0Z', '#fff')}${path('M40 -46H80V0H40Z', '#DCEBF4')}${box(32, -46, 16, 46, 0, ribbon)}${path('M-10 -62L0 -46H80L90 -62H62L40 -46L18 -62Z', '#F3F6FB')}</g>`;

const smallStars = (...places: [x: number, y: number, radius: number][]) =>
  places.map((place) => softStar(...place, GOLD[0])).join('');

/** A star jumps out of the box, or only a little dust. */
export const wonPicture = picture(
  88,
  88,
  openBox(GOLD[0]) + star(44, 26, 20) + smallStars([12, 30, 5], [76, 24, 6], [70, 46, 3.5], [20, 10, 3.5]),
);
/**
 * Smaller the higher it has risen, from 5 at y = 36 to 2.5 at y = 12.
 */
const DUST = [
  [44, 36, 5],
  [34, 27, 3.5],
  [52, 22, 4],
  [44, 12, 2.5],
] as const;
/**
 * Its own `preserveAspectRatio` has no `slice`, so in a frame of another shape the drawing is
 * shown whole and not cropped.
 */
export const lostPicture = picture(
  88,
  88,
  openBox('#9EC8E1') + DUST.map(([x, y, r]) => disc(x, y, r, '#9EC8E1')).join(''),
  'preserveAspectRatio="xMidYMid"',
);

/** A prize that is still to be fetched */
export const waitingPrize = picture(
  50,
  50,
  disc(25, 25, 25, '#fff') + at('present', 25, 41, 32, GIFT) + smallStars([9, 13, 3.2], [41, 10, 4]),
);

/** The one bad tile, and the one that says nothing */
export const cross = picture(
  100,
  100,
  `<g transform="rotate(45 50 50)">${box(16, 42, 68, 16, 5, '#C62F35')}${box(42, 16, 16, 68, 5, '#d2414b')}</g>`,
);
export const nothing = picture(
  100,
  100,
  disc(50, 44, 28, '#E9EDF6') +
    at('jar', 50, 74, 44, ['#BFC6D4', '#D3D9E4', '#E9EDF6']) +
    box(14, 74, 72, 8, 4, '#DBE0EB'),
);

const FLIP_GROUND = '#C5DEED';
/**
 * A share of 0.6 gives mixes of 0.6, 0.432 and 0.192, so a lower share lets a thing sink into the
 * ground.
 */
const flipTones = (share: number) => within(FLIP_GROUND, BLUE, share);

/** A shelf full of presents */
export const flipCover = picture(
  390,
  280,
  `<rect width="390" height="280" fill="${FLIP_GROUND}"/>${disc(236, 104, 88, '#B0D1E6')}` +
    at('present', 195, 228, 148, [BLUE, mix(FLIP_GROUND, BLUE, 0.78), GOLD[0]]) +
    at('books', 53, 228, 107, flipTones(0.6)) +
    at('cactus', 325, 228, 97, flipTones(0.5)) +
    at('ball', 109, 228, 42, flipTones(0.42)) +
    at('cup', 283, 228, 39, flipTones(0.62)) +
    '<rect y="228" width="390" height="52" fill="#8FBFDD"/>',
);

/**
 * The order matters: neighbours in the list swap places, first with second, third with fourth and
 * so on. Keep the count even, or the last one finds no partner and only turns on the spot.
 */
const FLYING: readonly [thing: ThingName, x: number, y: number, size: number, tilt: number, tones: Tones][] = [
  ['present', 195, 152, 74, -14, GIFT],
  ['cup', 92, 116, 52, 24, flipTones(0.62)],
  ['books', 304, 128, 70, 18, flipTones(0.6)],
  ['cactus', 62, 214, 62, -20, flipTones(0.5)],
  ['ball', 262, 62, 34, 0, flipTones(0.42)],
  ['star', 130, 62, 36, 14, GOLD],
  ['jar', 330, 218, 52, -26, flipTones(0.5)],
  ['boxes', 196, 224, 46, 10, flipTones(0.62)],
];

/**
 * The selector meets the groups that carry a `style`. They wrap the group from `at`, because a CSS
 * transform on that one would replace its transform attribute and lose its place. `fill-box` lets
 * each thing turn about its own middle. For the present the offsets are 92 - 195 = -103 and 116 -
 * 152 = -36, and the cup gets the opposite.
 */
const SHUFFLING = `<style>g[style]{transform-box:fill-box;transform-origin:center;animation:m .5s ease-in-out infinite alternate}@keyframes m{to{transform:translate(var(--x),var(--y)) rotate(1turn)}}</style>`;

/** The things have left the shelf, turn, and change places with each other. */
export const flipShuffle = picture(
  390,
  280,
  `${SHUFFLING}<rect width="390" height="280" fill="${FLIP_GROUND}"/>${disc(195, 116, 100, '#B0D1E6')}${FLYING.map(
    ([thing, x, y, size, tilt, tones], i) => {
      const [, nextX, nextY] = FLYING[i ^ 1] ?? [thing, x, y];
      return `<g style="--x:${nextX - x}px;--y:${nextY - y}px">${at(thing, x, y, size, tones, tilt)}</g>`;
    },
  ).join('')}<rect y="252" width="390" height="28" fill="#8FBFDD"/>`,
);

/** Behind the words that say how it ended */
export const flipWon = picture(
  390,
  280,
  disc(195, 140, 128, BLUE) +
    burst({
      from: [195, 204],
      reach: 176,
      count: 25,
      dots: ['#fff', FLIP_GROUND],
      size: 1.1,
      flat: 1.04,
      // The room of the words: no star or dot has its middle in here.
      isTaken: (x, y) => x > 88 && x < 302 && y > 74,
    }),
);
/**
 * The same disc as behind a win, without the stars.
 */
export const flipLost = picture(390, 280, disc(195, 140, 128, BLUE));

/** On the corners of a tile that helped to win */
export const tileSparks = picture(
  100,
  100,
  `${star(88, 14, 14)}<g transform="rotate(-18 12 86)">${star(12, 86, 9)}</g>${star(66, 8, 6)}${disc(26, 92, 3, '#fff')}`,
);

const GIFT_GROUND = '#C7E7DC';
const GREEN = '#17966C';
/**
 * As with `flipTones`, but from the green ground towards the green of the presents.
 */
const giftTones = (share: number) => within(GIFT_GROUND, GREEN, share);

/** Sixteen tiles show it together. */
export const giftCover = picture(
  400,
  400,
  `<rect width="400" height="400" fill="${GIFT_GROUND}"/>${disc(262, 138, 112, mix(GIFT_GROUND, GREEN, 0.14))}` +
    at('present', 136, 330, 176, [GREEN, mix(GIFT_GROUND, GREEN, 0.78), GOLD[0]]) +
    at('present', 286, 330, 122, [mix(GIFT_GROUND, GREEN, 0.62), mix(GIFT_GROUND, GREEN, 0.46), '#fff']) +
    at('present', 284, 208, 74, [mix(GIFT_GROUND, GREEN, 0.86), mix(GIFT_GROUND, GREEN, 0.66), GIFT_GROUND]) +
    at('ball', 216, 330, 40, giftTones(0.5)) +
    at('plant', 366, 330, 82, giftTones(0.42)) +
    at('books', 34, 330, 104, giftTones(0.42)) +
    `<rect y="330" width="400" height="70" fill="${mix(GIFT_GROUND, GREEN, 0.3)}"/>`,
);

/** An auction without prizes */
export const emptyShelf = picture(
  200,
  100,
  disc(128, 42, 36, '#24364f') +
    at('plant', 64, 88, 46, GOLD) +
    at('door', 136, 88, 66, ['#3a5273', '#2f4563', '#24364f']) +
    box(0, 88, 200, 8, 4, '#3a5273'),
);

const NIGHT: Tones = ['#29527F', '#22456c', '#17355c'];

/** Above the claim. What it stands on goes on beside it. */
export const claimPicture = picture(
  390,
  152,
  disc(229, 62, 58, '#17355c') +
    burst({
      from: [195, 112],
      reach: 84,
      count: 15,
      dots: ['#fff', '#83D9F9'],
      size: 0.8,
      hole: 34,
      flat: 0.9,
      // The present is 86 * 0.92 = 79 wide and its bow stays below y = 38, so this leaves about 10
      // free at its sides and some air above it.
      isTaken: (x, y) => Math.abs(x - 195) < 50 && y > 30,
    }) +
    at('books', 77, 132, 62, NIGHT) +
    at('cup', 307, 132, 40, NIGHT) +
    at('present', 195, 132, 92, [BLUE, '#2c8bc6', GOLD[0]]) +
    '<rect y="132" width="390" height="20" fill="#00122D"/>',
);

/** A trophy among stars */
export const party = picture(
  400,
  400,
  `<rect width="400" height="400" fill="#0D4C8C"/>${disc(236, 152, 118, '#1A5C9F')}` +
    burst({
      from: [190, 250],
      reach: 186,
      count: 25,
      dots: ['#fff', '#83D9F9'],
      size: 1.3,
      flat: 0.9,
      // Below 228 stand the things on the shelf. The other part is the trophy, which covers x 116
      // to 264 from y = 136 down, with some room around it.
      isTaken: (x, y) => y > 228 || (x > 92 && x < 288 && y > 118),
    }) +
    at('present', 92, 312, 86, ['#2F79BE', '#3F8CD2', '#9CCDF2']) +
    at('books', 318, 312, 92, ['#2F79BE', '#266bab', '#1A5C9F']) +
    at('ball', 262, 312, 34, ['#00BAFF', '#83D9F9', '#fff']) +
    at('trophy', 190, 312, 176, [GOLD[0], GOLD[1], '#fff']) +
    softStar(190, 192, 24, '#fff') +
    '<rect y="312" width="400" height="88" fill="#08396E"/>',
);
