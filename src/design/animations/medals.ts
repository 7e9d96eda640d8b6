/** A coin with a star, which turns over three times and glints. Drawn in the format of the animation player. */

type Point = [x: number, y: number];

/** The three stops of a gradient, or the one colour of a plain fill. */
type Paint = string | [start: string, middle: string, end: string];

type Colours = Record<'sparkle' | 'facets' | 'star' | 'face' | 'groove' | 'rim' | 'edge', Paint>;

/**
 * In frames: at the 60 per second set in `medal`, the animation lasts three seconds.
 */
const END = 180;
/**
 * Middle of the square canvas, which is twice this in width and height, so 480.
 */
const CENTRE = 240;
/**
 * The three radii are nested: the face reaches to 72.5, the groove shows from there to 80, and the
 * rim from 80 to 100.
 */
const RIM = 100;
const GROOVE = 80;
const FACE = 72.5;

/**
 * The format marks a property that does not change with `a: 0` and an animated one with `a: 1`.
 */
const still = (k: unknown) => ({ a: 0, k });

/** Values by frame, evenly in between. */
const moving = (...keys: [frame: number, value: unknown][]) => ({
  a: 1,
  k: keys.map(([t, value]) => ({
    t,
    s: Array.isArray(value) ? value : [value],
    i: { x: [1], y: [1] },
    o: { x: [0], y: [0] },
  })),
});

/** From one value to another, slowly at both ends. */
const easing = (from: number, to: number, start: unknown[], end: unknown[]) => ({
  a: 1,
  k: [
    { t: from, s: start, i: { x: [0.667], y: [1] }, o: { x: [0.333], y: [0] } },
    { t: to, s: end },
  ],
});

/**
 * Expects '#' and six hex digits, and gives shares from 0 to 1: '#FF8F00' becomes 1, about 0.56
 * and 0.
 */
const channels = (colour: string) => [1, 3, 5].map((i) => Number.parseInt(colour.slice(i, i + 2), 16) / 255);

/**
 * The gradient's stops go into one flat list, each position followed by its three channels, with i
 * / 2 giving 0, 0.5 and 1. `r: 2` fills by the even-odd rule, on which the mask of the gleam
 * relies: between 72.5 and 80 two discs overlap, so that ring stays empty.
 */
const fill = (paint: Paint, start: Point = [-RIM, -RIM], end: Point = [RIM, RIM]) =>
  typeof paint === 'string'
    ? { ty: 'fl', c: still([...channels(paint), 1]), o: still(100), r: 2 }
    : {
        ty: 'gf',
        t: 1,
        g: { p: 3, k: still(paint.flatMap((colour, i) => [i / 2, ...channels(colour)])) },
        s: still(start),
        e: still(end),
        o: still(100),
        r: 2,
      };

/**
 * The format wants the full size, so the radius is doubled: 72.5 becomes 145.
 */
const disc = (radius: number) => ({ ty: 'el', d: 1, p: still([0, 0]), s: still([2 * radius, 2 * radius]) });

/** The player writes into what it is given: nothing may be in two places. */
const polygon = (points: Point[]) => {
  // Called once for each tangent list, so the two never share arrays. Tangents of zero make the
  // sides straight.
  const corners = () => points.map(() => [0, 0]);
  return { ty: 'sh', ks: still({ c: true, v: points.map((point) => [...point]), i: corners(), o: corners() }) };
};

const place = { ty: 'tr', p: still([0, 0]), a: still([0, 0]), s: still([100, 100]), r: still(0), o: still(100) };

/**
 * Closes the group with a transform that changes nothing: no shift, no rotation, scale and opacity
 * at 100 percent.
 */
const group = (...items: object[]) => ({ ty: 'gr', it: [...items, place] });

/**
 * `ks` is laid over the defaults, so a caller names only the properties that differ. Whatever else
 * is passed lands on the layer itself, such as `parent` or the matte flags.
 */
const layer = (
  ind: number,
  nm: string,
  shapes: object[],
  { ks = {}, ...more }: { ks?: object; [key: string]: unknown },
) => ({
  ...{ ty: 4, ind, nm, shapes, ip: 0, op: END, st: 0, sr: 1, bm: 0, ao: 0 },
  ks: {
    o: still(100),
    r: still(0),
    p: still([CENTRE, CENTRE, 0]),
    a: still([0, 0, 0]),
    s: still([100, 100, 100]),
    ...ks,
  },
  ...more,
});

/**
 * `turn` is a share of the full circle, clockwise from the top, with y pointing down: 0 gives [0,
 * -radius] and 0.25 gives [radius, 0].
 */
const onCircle = (radius: number, turn: number): Point => [
  radius * Math.sin(2 * Math.PI * turn),
  -radius * Math.cos(2 * Math.PI * turn),
];

/**
 * Even indices are tips at 50, odd ones the notches at 24. The shaded halves pair each tip with
 * the next notch; the last tip is 8, so index 9 still exists.
 */
const starPoints = Array.from({ length: 10 }, (_, i) => onCircle(i % 2 ? 24 : 50, i / 10));

/** One half of each point lies in the shade. */
const shadedHalves = starPoints.flatMap((point, i) =>
  i % 2 ? [] : [polygon([[0, 0], point, starPoints[i + 1] as Point])],
);

/**
 * Same pattern with four tips at 15 and notches at 5.
 */
const sparklePoints = Array.from({ length: 8 }, (_, i) => onCircle(i % 2 ? 5 : 15, i / 8));

/**
 * Lasts 30 frames from `begin`: in over 6, fully visible until 24, gone at 30. The one that begins
 * at 140 ends at 170, still within the 180. `turn` and `size` are pairs of from and to, not
 * places.
 */
const sparkle = (ind: number, nm: string, colours: Colours, centre: Point, begin: number, turn: Point, size: Point) =>
  layer(ind, nm, [group(polygon(sparklePoints), fill(colours.sparkle, [-15, 0], [15, 0]))], {
    ks: {
      p: still([...centre, 0]),
      o: moving([begin, 0], [begin + 6, 100], [begin + 24, 100], [begin + 30, 0]),
      r: moving([begin, turn[0]], [begin + 30, turn[1]]),
      s: easing(begin, begin + 30, [size[0], size[0], 100], [size[1], size[1], 100]),
    },
  });

/** The coin turns away until only its edge shows, and comes back from the other side. */
const flips = [
  { start: 0, edge: 20, end: 32, away: (t: number) => t ** 2, back: (t: number) => t },
  { start: 32, edge: 44, end: 56, away: (t: number) => t, back: (t: number) => t },
  { start: 56, edge: 68, end: 88, away: (t: number) => t, back: (t: number) => 1 - (1 - t) ** 2 },
];
/**
 * Points at which each half of a flip is sampled. The player moves evenly between them, so the
 * curved timings are approximated by short straight pieces.
 */
const shares = [0, 0.25, 0.5, 0.75, 1];

/**
 * The first flip gives frames 0, 5, 10, 15 and 20, then 21, 23.75, 26.5 and 29.25. The way back
 * leaves out its last share, since that frame already starts the next flip at angle 0. Between
 * `edge` and the frame after it the angle jumps from -88.4 to 81.1, while the coin is nearly
 * edge-on.
 */
const turns = flips.flatMap(({ start, edge, end, away, back }) => [
  ...shares.map((t) => ({ frame: start + t * (edge - start), angle: -88.4 * away(t) })),
  ...shares.slice(0, -1).map((t) => ({ frame: edge + 1 + t * (end - edge - 1), angle: 81.1 * (1 - back(t)) })),
]);
// No flip follows the third, so its missing end is added here. The coin then rests facing front
// until the animation ends.
turns.push({ frame: 88, angle: 0 });

const radians = (angle: number) => (angle * Math.PI) / 180;
/**
 * Shifts the coin sideways as it turns, by nearly 20 to the right at -88.4 degrees and nearly 20
 * to the left at 81.1.
 */
const offsetAt = (angle: number) => -20 * Math.sin(radians(angle));

/** The outline of both sides and of what lies between them. */
function edgeAt(angle: number) {
  // Half the distance between the two sides. At angle 0 it is 0 and the outline closes to a plain
  // circle of the rim's size, hidden behind the coin.
  const x = Math.abs(offsetAt(angle));
  // Foreshortening: 100 when facing front, about 2.8 at -88.4 degrees.
  const width = RIM * Math.cos(radians(angle));
  // Handles of 0.5523 times the radius let a cubic curve follow a quarter of an ellipse closely.
  const [bend, rise] = [0.5523 * width, 0.5523 * RIM];
  return {
    c: true,
    v: [
      [x, -RIM],
      [x + width, 0],
      [x, RIM],
      [-x, RIM],
      [-x - width, 0],
      [-x, -RIM],
    ],
    i: [
      [0, 0],
      [0, -rise],
      [bend, 0],
      [0, 0],
      [0, rise],
      [-bend, 0],
    ],
    o: [
      [bend, 0],
      [0, rise],
      [0, 0],
      [-bend, 0],
      [0, -rise],
      [0, 0],
    ],
  };
}

/**
 * Uses the same `turns` as the outline of the edge. Both must keep the same frames and angles, or
 * the coin would come away from its edge.
 */
const coinTurn = {
  p: moving(...turns.map(({ frame, angle }): [number, unknown] => [frame, [CENTRE + offsetAt(angle), CENTRE, 0]])),
  rx: still(0),
  ry: moving(...turns.map(({ frame, angle }): [number, unknown] => [frame, angle])),
  rz: still(0),
  or: still([0, 0, 0]),
};

/**
 * Layers listed first are painted on top, so the edge comes last. The mask has to stand directly
 * before the light, because `tt` takes the layer above as its matte.
 */
function medal(colours: Colours) {
  // 9 is the `ind` of the coin layer, so face, groove and star move and turn with it. Their
  // position is relative to the coin, hence 0 and not the centre of the canvas.
  const onCoin = { parent: 9, ks: { p: still([0, 0, 0]) } };
  return {
    ...{
      v: '5.6.6',
      fr: 60,
      ip: 0,
      op: END,
      w: 2 * CENTRE,
      h: 2 * CENTRE,
      nm: 'coin',
      ddd: 1,
      assets: [],
      markers: [],
    },
    layers: [
      sparkle(1, 'star 2', colours, [120, 286], 140, [12, 60], [80, 160]),
      sparkle(2, 'star', colours, [353, 157], 120, [0, 48], [100, 200]),
      // The gleam shows on the face and the rim, and not in the groove between them.
      layer(3, 'LightMask', [group(disc(FACE), disc(GROOVE), disc(RIM), fill('#ffffff'))], { td: 1 }),
      layer(
        4,
        'Light',
        [group({ ty: 'rc', d: 1, p: still([0, 0]), s: still([34, 280]), r: still(0) }, fill('#ffffff'))],
        {
          tt: 1,
          ks: { o: still(50), r: still(-50), p: easing(90, 120, [120, 360, 0], [350, 130, 0]) },
        },
      ),
      layer(5, ' 5', [group(...shadedHalves, fill(colours.facets))], onCoin),
      layer(6, ' 4', [group(polygon(starPoints), fill(colours.star, [0, -50], [0, 50]))], onCoin),
      layer(7, ' 3', [group(disc(FACE), fill(colours.face))], onCoin),
      layer(8, ' 2', [group(disc(GROOVE), fill(colours.groove))], onCoin),
      layer(9, 'coin', [group(disc(RIM), fill(colours.rim))], { ddd: 1, ks: coinTurn }),
      layer(
        10,
        'shadow',
        [
          group(
            { ty: 'sh', ks: moving(...turns.map(({ frame, angle }): [number, unknown] => [frame, edgeAt(angle)])) },
            fill(colours.edge),
          ),
        ],
        {},
      ),
    ],
  };
}

/**
 * The face and rim gradients run diagonally from top left to bottom right, that of the star from
 * top to bottom.
 */
export const goldMedalAnimation = medal({
  sparkle: ['#FFEA00', '#FFE400', '#FFDD00'],
  facets: '#E26500',
  star: ['#FFAD00', '#FF8F00', '#FF7100'],
  face: ['#FFE900', '#FFC700', '#FFA600'],
  groove: '#FFBC00',
  rim: ['#FFEA00', '#FFC700', '#FFA500'],
  edge: '#FF9F00',
});

export const silverMedalAnimation = medal({
  sparkle: ['#BFBFBF', '#B3B3B3', '#A6A6A6'],
  facets: '#808080',
  star: '#A6A6A6',
  face: '#BFBFBF',
  groove: '#B3B3B3',
  rim: ['#BFBFBF', '#B3B3B3', '#A6A6A6'],
  edge: '#999999',
});

/**
 * Star and face return to their first colour at the end, which puts a lighter band across the
 * middle.
 */
export const bronzeMedalAnimation = medal({
  sparkle: '#BD6130',
  facets: '#BD6130',
  star: ['#A34D1F', '#C77549', '#A34D1F'],
  face: ['#BD6130', '#D37847', '#BD6130'],
  groove: '#BD6130',
  rim: ['#C36F42', '#BD6130', '#B45A2B'],
  edge: '#944922',
});
