/** Small drawings for the worked examples. They need no file beside them, so that the examples show anywhere. */

const drawing = (width: number, height: number, shapes: string) =>
  `data:image/svg+xml,${encodeURIComponent(
    `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}">${shapes}</svg>`,
  )}`;

/**
 * The shift stands before the scaling, so x and y are not scaled themselves. With group(40, 108,
 * plant, 1.6) the point 80, 88 lands at 40 + 128 = 168 and 108 + 140.8 = 248.8.
 */
const group = (x: number, y: number, shapes: string, size = 1) =>
  `<g transform="translate(${x} ${y}) scale(${size})">${shapes}</g>`;

/**
 * Bare shapes without an svg element, so they show only once drawing has wrapped them. Like lamp
 * and plant, the mug keeps within a field of 160 by 160, which the circle in onDisc fills.
 */
const mug =
  '<path d="M104 70h7a13 13 0 0 1 0 26h-7" fill="none" stroke="#0095cc" stroke-width="8"/>' +
  '<path d="M46 58h60v42a20 20 0 0 1-20 20H66a20 20 0 0 1-20-20z" fill="#00baff"/>' +
  '<path d="M64 46c-5-7 5-9 0-16M78 46c-5-7 5-9 0-16M92 46c-5-7 5-9 0-16" fill="none" stroke="#1f232f" stroke-width="4" stroke-linecap="round"/>';

/**
 * The foot ends at 114 + 8 = 122. Moved down by 132 in shopPicture, it stands exactly on the
 * counter, whose top is at 254.
 */
const lamp =
  '<path d="M62 34h36l16 40H46z" fill="#ffa726"/>' +
  '<path d="M77 74h6v42h-6z" fill="#1f232f"/>' +
  '<rect x="56" y="114" width="48" height="8" rx="4" fill="#1f232f"/>' +
  '<circle cx="80" cy="78" r="7" fill="#ffe0a3"/>';

/**
 * The pot also ends at 88 + 34 = 122, so plant and lamp stand level when given the same y. The rim
 * comes last and covers the lower tips of the leaves.
 */
const plant =
  '<path d="M80 88c-2-28-18-40-34-42 0 24 12 38 34 42z" fill="#2bb673"/>' +
  '<path d="M80 88c2-34 18-48 36-52 2 30-12 46-36 52z" fill="#1f9a5f"/>' +
  '<path d="M54 88h52l-7 34H61z" fill="#f0654a"/>' +
  '<rect x="50" y="84" width="60" height="10" rx="3" fill="#c94a32"/>';

/**
 * Twice the size turns the field of 160 into the full 320. The circle comes first because later
 * shapes are painted over earlier ones.
 */
const onDisc = (thing: string) =>
  drawing(320, 320, group(0, 0, `<circle cx="80" cy="80" r="80" fill="#dcf6ff"/>${thing}`, 2));

export const mugPicture = onDisc(mug);
export const lampPicture = onDisc(lamp);
export const plantPicture = onDisc(plant);

/**
 * x and y name the lower left corner, so a box stands on its y, and turn rotates it clockwise in
 * degrees about that corner. Its height is 0.7 of its size: box(70, 118, 76) reaches up to 118 -
 * 53.2 = 64.8.
 */
const box = (x: number, y: number, size: number, colour: string, turn = 0) =>
  `<g transform="rotate(${turn} ${x} ${y})"><path fill="${colour}" d="M${x} ${y}h${size}v${-size * 0.7}h${-size}z"/>` +
  `<path fill="#c98545" d="M${x + size * 0.4} ${y - size * 0.7}h${size * 0.2}v${size * 0.22}h${-size * 0.2}z"/></g>`;

/**
 * The boards have their upper edges at 118 and 212, and the posts end at 292. A box with one of
 * these as its y stands on a board or at the foot of the posts.
 */
const shelf = (wall: string, things: string) =>
  drawing(
    400,
    320,
    `<path fill="${wall}" d="M0 0h400v320H0z"/><path fill="#0b4774" d="M40 32h10v260H40zM350 32h10v260h-10zM40 118h320v10H40zM40 212h320v10H40z"/>${things}`,
  );

/** The same stockroom, before and after someone cared for it */
export const untidyShelfPicture = shelf(
  '#ffe3d6',
  box(70, 118, 76, '#e6a86a') +
    box(178, 100, 60, '#e6a86a', 14) +
    box(90, 212, 44, '#e6a86a') +
    box(210, 292, 70, '#e6a86a', -18) +
    '<circle cx="316" cy="200" r="12" fill="#f0654a"/>',
);
/**
 * On the lower board each box begins 12 after the last one ends, as in 70 + 76 + 12 = 158. The
 * third ends at 322, short of the post at 350.
 */
export const tidyShelfPicture = shelf(
  '#dcf6ff',
  box(70, 118, 44, '#e6a86a') +
    box(128, 118, 44, '#e6a86a') +
    box(70, 212, 76, '#e6a86a') +
    box(158, 212, 76, '#e6a86a') +
    box(246, 212, 76, '#e6a86a'),
);

/** A shop's counter: a window on the left, a till in the middle, a lamp and a plant beside it */
export const shopPicture = drawing(
  640,
  400,
  '<path fill="#dcf6ff" d="M0 0h640v400H0z"/><path fill="#fff" d="M48 48h150v120H48z"/><path fill="#8fd9f5" d="M58 58h60v100H58zM128 58h60v100h-60z"/>' +
    '<path fill="#0b4774" d="M40 270h560v130H40z"/><path fill="#05345c" d="M24 254h592v18H24z"/>' +
    '<path fill="#1f232f" d="M270 190h100v64H270z"/><path fill="#8fd9f5" d="M282 200h76v24h-76z"/><path fill="#fff" d="M304 150h34v40h-34z"/>' +
    group(400, 132, lamp) +
    group(490, 132, plant),
);

/** As tall and narrow as a photo of one thing often is */
export const extinguisherPicture = drawing(
  200,
  560,
  '<path fill="#fff0f1" d="M0 0h200v560H0z"/><path d="M100 96h52q22 0 22 30v170" fill="none" stroke="#1f232f" stroke-width="12" stroke-linecap="round"/>' +
    '<path fill="#1f232f" d="M60 72h80v16H60zM86 88h28v40H86z"/><path fill="#c62f35" d="M40 190a60 60 0 0 1 120 0v316a20 20 0 0 1-20 20H60a20 20 0 0 1-20-20z"/>' +
    '<path fill="#fff" d="M58 250h84v120H58z"/><path fill="#c62f35" d="M100 268q30 34 20 62a20 20 0 0 1-40 0q2-16 12-24 0 8 6 10 8-20 2-48z"/>',
);

/** Three layers of one picture, the wall at the back */
export const pictureLayers = [
  drawing(
    400,
    400,
    '<path fill="#ffd9a0" d="M0 0h400v400H0z"/><circle cx="270" cy="130" r="70" fill="#ffb100"/><path fill="#f0a060" d="M0 250q100-70 200 0t200-10v160H0z"/>',
  ),
  drawing(
    400,
    400,
    `<path fill="#0b4774" d="M30 300h340v14H30z"/>${group(40, 108, plant, 1.6)}${group(190, 108, lamp, 1.6)}`,
  ),
  drawing(400, 400, group(40, 150, mug, 2)),
];

/** Drawn by us, four seconds long, and part of the player. */
export const sampleClip = 'video/shop.webm';
