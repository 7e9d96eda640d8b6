import { box, disc, mix, type Tones } from '@/design/illustrations/shelf';
import { dice, drawThing, hueOf, nightGround, WHITE } from './covers';

// Pictures that no shelf of the catalogue holds: what learners show each other, and what stands behind words.

const GOLD: Tones = ['#ffb100', '#ffcc5a', WHITE];

const svg = (size: string, ...parts: string[]) =>
  `<svg xmlns="http://www.w3.org/2000/svg" ${size} preserveAspectRatio="xMidYMid slice">${parts.join('')}</svg>`;

/**
 * Behind the words of a discussion, an assignment or the like. It takes the shape of what it fills: the things stand on its
 * lower edge, left and right of the button in the middle.
 */
export function drawHeader(title: string): string {
  const hue = hueOf(title);
  const ground = nightGround(hue);
  const tones = (share: number): Tones => [
    mix(ground, hue, share),
    mix(ground, hue, share * 0.72),
    mix(ground, hue, share * 0.3),
  ];
  const pick = dice(title);
  const at = (x: string, ...drawings: string[]) =>
    `<svg x="${x}" y="100%" overflow="visible">${drawings.join('')}</svg>`;
  return svg(
    '',
    `<rect width="100%" height="100%" fill="${ground}"/>`,
    at('100%', disc(-62, -100, 78, mix(ground, hue, 0.14))),
    at('0', drawThing(pick(['cup', 'jar', 'ball']), 20, 0, 40, tones(0.75)), drawThing('plant', 64, 0, 30, GOLD)),
    at(
      '100%',
      drawThing(pick(['books', 'door', 'steps']), -90, 0, 66, tones(1)),
      drawThing('ball', -38, 0, 30, tones(0.6)),
    ),
  );
}

const photoSize = 'width="1026" height="684" viewBox="0 0 342 228"';

/** Stand for photos that learners have taken. */
export const photos = {
  /** A delivery on the floor of a storeroom. */
  storeroom: () =>
    svg(
      photoSize,
      box(0, 0, 342, 228, 0, '#e9d9c3'),
      box(0, 0, 342, 52, 0, '#dcc7ab'),
      box(24, 52, 294, 8, 0, '#a98b66'),
      box(40, 22, 44, 30, 2, '#c79a63'),
      box(96, 22, 40, 30, 2, '#b98650'),
      box(152, 22, 66, 30, 2, '#d2a976'),
      box(236, 22, 52, 30, 2, '#c79a63'),
      box(0, 190, 342, 38, 0, '#b7a48c'),
      drawThing('boxes', 44, 196, 118, ['#c4894b', '#d6a468', '#8f5f2e']),
      drawThing('boxes', 170, 196, 82, ['#b67a3d', '#c99353', '#8f5f2e']),
      drawThing('sign', 262, 196, 104, ['#d2414b', '#6b6259', WHITE]),
    ),
  /** A counter with a plant beside the till. */
  counter: () =>
    svg(
      photoSize,
      box(0, 0, 342, 228, 0, '#cfe3dc'),
      disc(262, 70, 58, '#e4f0eb'),
      box(0, 168, 342, 60, 0, '#7fa899'),
      box(0, 168, 342, 8, 0, '#6a9485'),
      box(40, 92, 96, 64, 6, '#2f4a45'),
      box(50, 102, 76, 38, 3, '#9fd3c4'),
      box(76, 156, 24, 12, 0, '#2f4a45'),
      drawThing('cup', 166, 168, 66, [WHITE, '#e8efec', '#c9d8d2']),
      drawThing('plant', 250, 168, 96, ['#d97502', '#17966c', WHITE]),
    ),
};

/** Stands for a picture that somebody has chosen for themselves. */
export function drawFace(thing: string): string {
  const hue = hueOf(thing);
  return svg(
    'width="80" height="80" viewBox="0 0 80 80"',
    box(0, 0, 80, 80, 0, mix(hue, WHITE, 0.68)),
    box(0, 62, 80, 18, 0, mix(hue, WHITE, 0.4)),
    drawThing(thing, 20, 62, 48, [hue, mix(hue, WHITE, 0.35), WHITE]),
  );
}
