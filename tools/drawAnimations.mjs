// Draws the app's animations into src/design/animations, in the format of the animation player:
// CHROMIUM=/path/to/chromium node tools/drawAnimations.mjs
import { mkdir, writeFile } from 'node:fs/promises';
import { chromium } from '@playwright/test';

/**
 * Relative to this script, so the working directory does not matter. The slash at the end is
 * needed: without it, file names would replace "animations" in place of following it.
 */
const folder = new URL('../src/design/animations/', import.meta.url);

/**
 * A property that does not move: `a` says whether it is animated, `k` holds the value.
 */
const still = (k) => ({ a: 0, k });
/**
 * The handles of the curve between two keyframes: the value starts slowly, is fastest in the
 * middle and ends slowly.
 */
const EASE = { i: { x: [0.4], y: [1] }, o: { x: [0.6], y: [0] } };

/** `frames` is one value, or a list of frames with the value that each brings. */
const at = (frames) =>
  Array.isArray(frames?.[0])
    ? { a: 1, k: frames.map(([t, value]) => ({ t, s: [value].flat(), ...EASE })) }
    : still(frames);

/**
 * The format wants parts from 0 to 1, with the opacity last: "#ffb100" becomes 1, 177 / 255 =
 * 0.694, 0 and 1. Only six-digit colours work here.
 */
const colour = (hex) => still([1, 3, 5].map((i) => Number.parseInt(hex.slice(i, i + 2), 16) / 255).concat(1));

/**
 * Takes the upper left corner, while the format wants the centre: box(-24, -34, 48, 26) has its
 * centre at (0, -21).
 */
const box = (x, y, width, height, radius = 0) => ({
  ty: 'rc',
  d: 1,
  p: still([x + width / 2, y + height / 2]),
  s: still([width, height]),
  r: still(radius),
});
const disc = (x, y, radius) => ({ ty: 'el', d: 1, p: still([x, y]), s: still([2 * radius, 2 * radius]) });
/**
 * The points' handles `i` and `o` have no length, so the segments between them are straight.
 */
const line = (points, isClosed = false) => ({
  ty: 'sh',
  ks: still({ i: points.map(() => [0, 0]), o: points.map(() => [0, 0]), v: points, c: isClosed }),
});
const shape = (...points) => line(points, true);
const fill = (hex) => ({ ty: 'fl', c: colour(hex), o: still(100), r: 1 });
/**
 * The width may be a list of keyframes, since it goes through `at`. With `dashes`, the dashes and
 * the gaps are equally long; without it, the line is unbroken.
 */
const stroke = (hex, width, dashes) => ({
  ty: 'st',
  c: colour(hex),
  o: still(100),
  w: at(width),
  lc: 2,
  lj: 2,
  ...(dashes && {
    d: [
      { n: 'd', nm: 'dash', v: still(dashes) },
      { n: 'g', nm: 'gap', v: still(dashes) },
    ],
  }),
});
/** How much of a line is there: from where to where, in percent. */
const trim = (start, end) => ({ ty: 'tm', s: at(start), e: at(end), o: still(0), m: 1 });
/**
 * The transform at the end of the group changes nothing here; all movement is in the layer's own
 * one. Paint and trim act on the shapes before them, so shapes come first in a group.
 */
const group = (...it) => ({
  ty: 'gr',
  it: [...it, { ty: 'tr', p: still([0, 0]), a: still([0, 0]), s: still([100, 100]), r: still(0), o: still(100) }],
});

/**
 * Turns the short options into a layer's transform. With a `tilt` the layer rotates in space about
 * its horizontal axis, and `turn` is ignored.
 */
function place({ position = [0, 0], anchor = [0, 0], scale = 100, turn = 0, opacity = 100, tilt }) {
  // Adds the depth that the format expects. A list of keyframes is known by its first entry being
  // a list; [150, 150] is one point and becomes [150, 150, 0].
  const deep = (value) => (Array.isArray(value[0]) ? value.map(([t, [x, y]]) => [t, [x, y, 0]]) : [...value, 0]);
  const scales = Array.isArray(scale) ? scale.map(([t, s]) => [t, [s, s, 100]]) : [scale, scale, 100];
  const flat = { o: at(opacity), p: at(deep(position)), a: at(deep(anchor)), s: at(scales) };
  return tilt === undefined
    ? { ...flat, r: at(turn) }
    : { ...flat, rx: at(tilt), ry: still(0), rz: still(0), or: still([0, 0, 0]) };
}

/**
 * `frames` holds the first frame that shows the layer and the one at which it is gone. `content`
 * comes last and brings the layer's type with what belongs to it.
 */
const layer = (nm, frames, options, content) => ({
  ddd: options.tilt === undefined ? 0 : 1,
  nm,
  sr: 1,
  ks: place(options),
  ao: 0,
  ip: frames[0],
  op: frames[1],
  st: 0,
  bm: 0,
  ...content,
});
/**
 * Each list of shapes becomes a group of its own, so its fill or stroke does not touch the other
 * lists. What comes first lies on top, among groups as among layers.
 */
const drawn = (nm, frames, options, ...shapes) =>
  layer(nm, frames, options, { ty: 4, shapes: shapes.map((one) => group(...one)) });

/**
 * Numbers the layers from 1 in their order. A layer's `parent` means this number, so a layer put
 * in before the parent shifts it.
 */
const animation = ({ nm, v, size, fr, op, assets = [], layers }) => ({
  v,
  fr,
  ip: 0,
  op,
  w: size,
  h: size,
  nm,
  ddd: layers.some(({ ddd }) => ddd) ? 1 : 0,
  assets,
  layers: layers.map((one, index) => ({ ...one, ind: index + 1 })),
  markers: [],
});

/**
 * Has to run before the animations below, as some of them draw pictures while they are being put
 * together. Without CHROMIUM, Playwright looks for its own browser.
 */
const browser = await chromium.launch({ executablePath: process.env.CHROMIUM });

/** A drawing as an embedded picture: gradients and glows are smaller that way. */
async function picture(id, size, svg) {
  // The window is as large as the picture, while the drawing keeps its 500 units: at a size of
  // 1362, each unit is 2.724 pixels.
  const page = await browser.newPage({ viewport: { width: size, height: size } });
  await page.setContent(
    `<body style="margin:0"><svg xmlns="http://www.w3.org/2000/svg" width="${size}" height="${size}" viewBox="0 0 500 500">${svg}</svg>`,
  );
  // Keeps the ground transparent, which would be white otherwise and hide the layers below.
  const png = await page.screenshot({ omitBackground: true });
  await page.close();
  return { id, w: size, h: size, u: '', p: `data:image/png;base64,${png.toString('base64')}`, e: 1 };
}

/**
 * Two seconds: the outline closes by frame 23, the disc springs up from 19 to 45, past its final
 * size, and the tick follows at 42. The tick's points are reversed and its trim starts at the end,
 * so it still grows from left to right.
 */
const completedSlide = animation({
  nm: 'Comp 1',
  v: '5.6.7',
  size: 600,
  fr: 60,
  op: 120,
  layers: [
    drawn(
      'check',
      [42, 120],
      {
        position: [300, 300],
        scale: [
          [114, 50],
          [116, 52.5],
          [120, 50],
        ],
      },
      [
        line(
          [
            [-150, 10],
            [-40, 120],
            [160, -90],
          ].reverse(),
        ),
        trim(
          [
            [42, 100],
            [58, 0],
          ],
          100,
        ),
        stroke('#ffffff', 56),
      ],
    ),
    drawn('circle - stroke', [0, 36], { position: [300, 300], scale: 50 }, [
      disc(0, 0, 420),
      trim(0, [
        [0, 0],
        [23, 100],
      ]),
      stroke('#00baff', 40),
    ]),
    drawn(
      'circle - bg',
      [19, 120],
      {
        position: [300, 300],
        scale: [
          [19, 0],
          [33, 57.5],
          [40, 47.5],
          [45, 50],
        ],
      },
      [disc(0, 0, 440), fill('#00baff')],
    ),
    drawn(
      'burst',
      [26, 69],
      {
        position: [300, 300],
        opacity: [
          [26, 0],
          [34, 100],
        ],
        scale: [
          [26, 167.5],
          [68, 251.5],
        ],
      },
      [
        disc(0, 0, 100),
        stroke(
          '#00baff',
          [
            [30, 40],
            [68, 0],
          ],
          26,
        ),
      ],
    ),
    drawn(
      'burst 2',
      [118, 170],
      {
        position: [300, 300],
        opacity: [
          [118, 0],
          [126, 100],
        ],
        scale: [
          [118, 167.5],
          [160, 251.5],
        ],
      },
      [
        disc(0, 0, 100),
        stroke(
          '#00baff',
          [
            [122, 40],
            [160, 0],
          ],
          26,
        ),
      ],
    ),
  ],
});

/**
 * Drawn around (0, 0), so that it scales from its middle. The ground is last because it lies below
 * the picture and the two lines of text.
 */
const card = (ground, picture) => [
  [box(-24, -34, 48, 26, 0), fill(picture)],
  [box(-17, 2, 34, 4, 2), box(-17, 11, 22, 4, 2), fill('#e3ebfa')],
  [box(-28, -38, 56, 76, 6), fill(ground)],
];
/**
 * Ends where it began, so the animation can repeat without a jump. The two side cards trade places
 * between frames 24 and 36: with its anchor at 34 and a scale of 130, the blue one's middle goes
 * from about 150 - 44 = 106 to 244 - 44 = 200.
 */
const slideAcross = (from, aside, across) => [
  [0, from],
  [12, aside],
  [24, aside],
  [36, across],
  [48, across],
  [60, from],
];
/**
 * The line's end runs ahead from frame 19 to 24 and its start follows from 29 to 34, so the spark
 * shoots out and vanishes in the same direction.
 */
const spark = (nm, from, to) =>
  drawn(nm, [18, 35], {}, [
    line([from, to]),
    trim(
      [
        [29, 0],
        [34, 100],
      ],
      [
        [19, 0],
        [24, 100],
      ],
    ),
    stroke('#ffb100', 3),
  ]);

/**
 * The middle card is first among the cards and at its largest from frame 12 to 48, so the others
 * cross behind it. From frame 60 the cards rest until 82.
 */
const completedUpNext = animation({
  nm: 'Next up - empty',
  v: '4.8.0',
  size: 300,
  fr: 24,
  op: 82,
  layers: [
    spark('Shape Layer 4', [183, 104], [190, 92]),
    spark('Shape Layer 3', [189, 112], [203, 106]),
    spark('Shape Layer 2', [190, 122], [204, 125]),
    drawn(
      '3 Outlines',
      [0, 82],
      {
        position: [150, 150],
        scale: [
          [0, 159.155],
          [12, 199.708],
          [48, 199.708],
          [60, 159.155],
        ],
      },
      ...card('#ffffff', '#675df4'),
    ),
    drawn(
      '2 Outlines',
      [0, 82],
      { position: slideAcross([150, 152], [142.5, 152], [244, 152]), anchor: [34, 0], scale: 130 },
      ...card('#f4f7fc', '#00baff'),
    ),
    drawn(
      '4 Outlines',
      [0, 82],
      { position: slideAcross([151.5, 152], [159, 152], [58, 152]), anchor: [-34, 0], scale: 130 },
      ...card('#f4f7fc', '#ffb100'),
    ),
    drawn('Shape Layer 1', [31, 56], {}, [
      line([
        [46, 226],
        [66, 218],
        [86, 226],
      ]),
      trim(
        [
          [42, 0],
          [55, 100],
        ],
        [
          [31, 0],
          [42, 100],
        ],
      ),
      stroke('#00baff', 5),
    ]),
    drawn('1/illustration Outlines', [0, 82], {}, [disc(150, 150, 128), fill('#dcf6ff')]),
  ],
});

/**
 * The gradient's id can be the same for all flames, since each picture has a page to itself.
 * `inner` is the colour at the foot, `outer` that at the tip.
 */
const flame = (inner, outer, path) =>
  `<defs><linearGradient id="g" x1="0" y1="1" x2="0" y2="0"><stop offset="0" stop-color="${inner}"/><stop offset="1" stop-color="${outer}"/></linearGradient></defs><path d="${path}" fill="url(#g)"/>`;
const imageLayer = (nm, refId, frames, options) => layer(nm, frames, options, { ty: 2, refId });
const TONGUE = 'M250 150c50 60 80 100 80 160a80 80 0 0 1-160 0c0-40 26-60 40-90 10 20 20 28 30 30 10-30 10-60 10-100Z';

/**
 * The two tongues rise over the flame and are transparent at both ends of their time, so they come
 * and go softly. The flame's picture is larger than the canvas and is scaled down: 36.564 % of
 * 1362 is 498.
 */
const fire = animation({
  nm: 'Comp 1',
  v: '4.8.0',
  size: 500,
  fr: 23.976,
  op: 43,
  assets: [
    await picture('tongue', 500, flame('#ffcc5a', '#ff8a00', TONGUE)),
    await picture('highTongue', 500, flame('#ffe29a', '#ffb100', TONGUE)),
    await picture(
      'flame',
      1362,
      flame(
        '#ffb100',
        '#e8453c',
        'M262 30c20 90 140 150 140 280a152 152 0 0 1-304 0c0-80 50-120 74-180 18 30 30 44 46 50 24-50 30-90 44-150Z',
      ),
    ),
  ],
  layers: [
    {
      ...imageLayer('Layer 2/flame.ai', 'highTongue', [7, 37], {
        anchor: [250, 250],
        position: [
          [7, [233, 379]],
          [36, [249, 189]],
        ],
        opacity: [
          [7, 0],
          [16, 100],
          [34, 100],
          [36, 0],
        ],
      }),
      bm: 6,
    },
    {
      ...imageLayer('Layer 3/flame.ai', 'tongue', [0, 27], {
        anchor: [250, 250],
        position: [
          [0, [250, 293]],
          [24, [239, 218]],
        ],
        opacity: [
          [0, 0],
          [9, 100],
          [24, 100],
          [26, 0],
        ],
      }),
      bm: 6,
    },
    imageLayer('Flame_b.png', 'flame', [0, 43], { anchor: [681, 681], position: [250, 246], scale: 36.564 }),
  ],
});

const petal = (fillColour, opacity) =>
  `<path d="M250 322c-62-40-86-110-62-180 12-34 38-62 62-78 24 16 50 44 62 78 24 70 0 140-62 180Z" fill="${fillColour}" fill-opacity="${opacity}"/>`;
/**
 * Anchor and position are both the petal's foot, so it turns about that point. At 0 degrees it
 * lies behind the middle petal, for two seconds from frame 84 to 132, and then returns to its
 * first angle for the next round.
 */
const sidePetal = (nm, refId, angle) =>
  imageLayer(nm, refId, [0, 192], {
    anchor: [250, 322],
    position: [250, 322],
    turn: [
      [0, angle],
      [84, 0],
      [132, 0],
      [192, angle],
    ],
  });

const calm = animation({
  nm: 'Layer 1/Just breathe',
  v: '5.7.11',
  size: 500,
  fr: 24,
  op: 192,
  assets: [
    await picture('middle', 500, petal('#675df4', 0.9)),
    await picture('left', 500, petal('#00baff', 0.55)),
    await picture('right', 500, petal('#83d9f9', 0.7)),
  ],
  layers: [
    imageLayer('Layer 1/Just breathe.ai', 'middle', [0, 192], { anchor: [250, 250], position: [250, 250] }),
    sidePetal('Layer 2/Just breathe.ai', 'left', -45),
    sidePetal('Layer 3/Just breathe.ai', 'right', 45),
  ],
});

/**
 * The flap's tilt in degrees. At 0 its tip points up from the hinge; at this angle it has turned
 * over and lies on the envelope's front.
 */
const CLOSED = 169.912;
const PAPER = '#ffffff';
const FRONT = '#83d9f9';
const SIDE = '#5bcbf6';
const BACK = '#0d75b5';
/** The envelope is 760 wide and 480 high; its flap hangs on the upper edge. */
const flap = (nm, frames, tilt, options = {}) =>
  drawn(nm, frames, { position: [750, 760], tilt, ...options }, [
    shape([-380, 0], [380, 0], [0, -270]),
    fill('#00baff'),
  ]);
/**
 * Measured from the envelope's middle: at a height of 480, a middle at 1000 puts the upper edge at
 * 760, where the flap hangs.
 */
const sides = (nm, frames, options = { position: [750, 1000] }) =>
  drawn(nm, frames, options, [
    shape([-380, -240], [0, 30], [-380, 240]),
    shape([380, -240], [0, 30], [380, 240]),
    fill(SIDE),
  ]);
/**
 * Its tip at -40 reaches past those of the sides at 30, so it has to come before them in the
 * layers to cover the seam.
 */
const fold = (nm, frames, options = { position: [750, 1000] }) =>
  drawn(nm, frames, options, [shape([-380, 240], [0, -40], [380, 240]), fill(FRONT)]);

/**
 * The envelope shrinks to 3 % on this way and arrives at frame 123, just when the rays begin.
 */
const flight = [
  [57, [759, 1032]],
  [94, [1183, 376]],
  [110, [199, 396]],
  [123, [751, 870]],
];
/**
 * Scaled by 1.96, a ray runs from about 78 to 216 units off the centre. Eight of them, 45 degrees
 * apart, fill the circle.
 */
const ray = (index) =>
  drawn(index ? `poof ${index + 1}` : 'poof', [123, 141], { position: [749, 748], scale: 196, turn: 45 * index }, [
    line([
      [0, -40],
      [0, -110],
    ]),
    trim(
      [
        [125, 0],
        [138, 100],
      ],
      [
        [123, 0],
        [136, 100],
      ],
    ),
    stroke('#00baff', 12),
  ]);
const rays = Array.from({ length: 8 }, (_, index) => ray(index));
/** What hangs on the flight layer moves with it. */
const flying = { parent: rays.length + 4 };
/**
 * Makes up for where the flight starts: (759, 1032) with this offset is (750, 1000), the place of
 * the resting envelope, so the change at frame 58 does not show.
 */
const onFlight = { position: [-9, -32] };

/**
 * The flap needs several layers because its depth changes: open, it lies behind the paper;
 * closing, in front. The paper comes after the fold and the sides, and so slips in behind them.
 * `flying` counts on the order, too: eight rays and three flying parts make the flight layer
 * number 12.
 */
const emailSent = animation({
  nm: 'Email 2',
  v: '5.5.9',
  size: 1500,
  fr: 60,
  op: 144,
  layers: [
    ...rays,
    { ...flap('Top open evlope 5', [58, 124], CLOSED, { position: [-9, -272] }), ...flying },
    { ...fold('Botom fold 2', [58, 124], onFlight), ...flying },
    { ...sides('lieftside 2', [58, 124], onFlight), ...flying },
    layer(
      'flight null',
      [0, 144],
      {
        position: flight,
        scale: [
          [71, 100],
          [123, 3],
        ],
      },
      { ty: 3 },
    ),
    flap(
      'Top open evlope 3',
      [3, 30],
      [
        [3, CLOSED],
        [30, 0],
      ],
    ),
    flap(
      'Top open evlope 2',
      [45, 58],
      [
        [45, 0],
        [53, CLOSED],
      ],
    ),
    fold('Botom fold', [0, 58]),
    sides('lieftside', [0, 58]),
    drawn(
      'Paper',
      [32, 58],
      {
        position: [
          [32, [750, 90]],
          [47, [750, 910]],
        ],
        opacity: [
          [32, 0],
          [44, 100],
        ],
      },
      [box(-250, -70, 500, 24, 12), box(-250, -10, 380, 24, 12), fill('#cdd5e4')],
      [box(-310, -140, 620, 400, 20), fill(PAPER), stroke('#dbe0eb', 4)],
    ),
    flap('Top open evlope 6', [30, 45], 0),
    drawn('Back of evelope', [0, 58], { position: [750, 1000] }, [box(-380, -240, 760, 480, 16), fill(BACK)]),
  ],
});

// All pictures are drawn by now; an open browser would keep the script from ending.
await browser.close();
await mkdir(folder, { recursive: true });
/**
 * The keys become the names of the files, which are overwritten on each run.
 */
const files = {
  'lottie-slide-completed': completedSlide,
  'lottie-completed-upnext': completedUpNext,
  'lottie-brainboost-fire': fire,
  'lottie-calm': calm,
  'lottie-email-send': emailSent,
};
for (const [name, content] of Object.entries(files)) {
  await writeFile(new URL(`${name}.json`, folder), `${JSON.stringify(content)}\n`);
}
