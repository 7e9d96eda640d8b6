/*
 * Turns path data into icon components, one constant per drawing in an area of 24 × 24. Each call
 * hands its name, path and, for some, the even-odd rule to `createIcon`. The mark before the call
 * tells the bundler that it has no side effects, so an unused icon can be dropped; without it the
 * call might be kept. Holes arise in two ways: under the default rule an inner outline must run
 * against the outer one, while even-odd empties whatever lies within an even number of outlines.
 * Reversing a path or leaving out the rule can therefore fill a hole.
 */
import { createIcon } from './BaseIcon';

// Most outlines are Material Design Icons (LICENSE beside this file). Each icon is a value of its own, so that a page
// loads only those it draws.

export const BackIcon = /* @__PURE__ */ createIcon(
  'BackIcon',
  'M13.5,7A6.5,6.5 0 0,1 20,13.5A6.5,6.5 0 0,1 13.5,20H10V18H13.5C16,18 18,16 18,13.5C18,11 16,9 13.5,9H7.83L10.91,12.09L9.5,13.5L4,8L9.5,2.5L10.92,3.91L7.83,7H13.5M6,18H8V20H6V18Z',
);
/**
 * The sheet's inside runs clockwise and the frame anticlockwise, which makes the hole. Both
 * outlines are left open: a fill closes them, but a stroke would miss the inner right edge.
 */
export const CalendarIcon = /* @__PURE__ */ createIcon(
  'CalendarIcon',
  'M19,19H5V8H19M16,1V3H8V1H6V3H5C3.89,3 3,3.89 3,5V19A2,2 0 0,0 5,21H19A2,2 0 0,0 21,19V5C21,3.89 20.1,3 19,3H18V1',
);
/**
 * A petal above and a wide leaf shape below. They do not touch, so their direction does not
 * matter.
 */
export const CalmIcon = /* @__PURE__ */ createIcon(
  'CalmIcon',
  'M15.5,9.63C15.31,6.84 14.18,4.12 12.06,2C9.92,4.14 8.74,6.86 8.5,9.63C9.79,10.31 10.97,11.19 12,12.26C13.03,11.2 14.21,10.32 15.5,9.63M12,15.45C9.85,12.17 6.18,10 2,10C2,20 11.32,21.89 12,22C12.68,21.88 22,20 22,10C17.82,10 14.15,12.17 12,15.45Z',
);
/**
 * Three rows 6 units apart: dots of radius 1.5 centred at y 6, 12 and 18, with bars 2 high beside
 * them.
 */
export const ChaptersIcon = /* @__PURE__ */ createIcon(
  'ChaptersIcon',
  'M7,5H21V7H7V5M7,13V11H21V13H7M4,4.5A1.5,1.5 0 0,1 5.5,6A1.5,1.5 0 0,1 4,7.5A1.5,1.5 0 0,1 2.5,6A1.5,1.5 0 0,1 4,4.5M4,10.5A1.5,1.5 0 0,1 5.5,12A1.5,1.5 0 0,1 4,13.5A1.5,1.5 0 0,1 2.5,12A1.5,1.5 0 0,1 4,10.5M7,19V17H21V19H7M4,16.5A1.5,1.5 0 0,1 5.5,18A1.5,1.5 0 0,1 4,19.5A1.5,1.5 0 0,1 2.5,18A1.5,1.5 0 0,1 4,16.5Z',
);
/**
 * Axes and rising line are one outline, so they cannot be coloured apart.
 */
export const ChartIcon = /* @__PURE__ */ createIcon(
  'ChartIcon',
  'M16,11.78L20.24,4.45L21.97,5.45L16.74,14.5L10.23,10.75L5.46,19H22V21H2V3H4V17.54L9.5,8L16,11.78Z',
);
/**
 * The bubble of `ChatIcon` with three lines cut out. They run clockwise in an anticlockwise
 * bubble, so the default rule leaves them empty.
 */
export const ChatCountIcon = /* @__PURE__ */ createIcon(
  'ChatCountIcon',
  'M20,2H4A2,2 0 0,0 2,4V22L6,18H20A2,2 0 0,0 22,16V4A2,2 0 0,0 20,2M6,9H18V11H6M14,14H6V12H14M18,8H6V6H18',
);
/**
 * The tail is part of the outline: the left edge runs on to y 22, then slants back to the lower
 * edge at y 18.
 */
export const ChatIcon = /* @__PURE__ */ createIcon(
  'ChatIcon',
  'M20,2H4A2,2 0 0,0 2,4V22L6,18H20A2,2 0 0,0 22,16V4C22,2.89 21.1,2 20,2Z',
);
/**
 * Each 1.414 is the chord of a quarter circle of radius 1, which rounds the corners of an arm 2
 * units wide. The four chevrons are one drawing turned or mirrored, so a change to one belongs in
 * all.
 */
export const ChevronDownIcon = /* @__PURE__ */ createIcon(
  'ChevronDownIcon',
  'M3.293 8.293a1 1 0 0 0 0 1.414l8 8a1 1 0 0 0 1.414 0l8-8a1 1 0 0 0-1.414-1.414L12 15.586 4.707 8.293a1 1 0 0 0-1.414 0Z',
);
/**
 * `ChevronRightIcon` mirrored: an x here is 24 minus the x there, as 15.707 and 8.293.
 */
export const ChevronLeftIcon = /* @__PURE__ */ createIcon(
  'ChevronLeftIcon',
  'M15.707 3.293a1 1 0 0 0-1.414 0l-8 8a1 1 0 0 0 0 1.414l8 8a1 1 0 0 0 1.414-1.414L8.414 12l7.293-7.293a1 1 0 0 0 0-1.414Z',
);
/**
 * The chevron pointing down with x and y swapped.
 */
export const ChevronRightIcon = /* @__PURE__ */ createIcon(
  'ChevronRightIcon',
  'M8.293 3.293a1 1 0 0 1 1.414 0l8 8a1 1 0 0 1 0 1.414l-8 8a1 1 0 0 1-1.414-1.414L15.586 12 8.293 4.707a1 1 0 0 1 0-1.414Z',
);
/**
 * The chevron pointing down with each y taken from 24: its inner corner at 15.586 becomes 8.414.
 */
export const ChevronUpIcon = /* @__PURE__ */ createIcon(
  'ChevronUpIcon',
  'M3.293 15.707a1 1 0 0 1 0-1.414l8-8a1 1 0 0 1 1.414 0l8 8a1 1 0 0 1-1.414 1.414L12 8.414l-7.293 7.293a1 1 0 0 1-1.414 0Z',
);
/**
 * The cross is a hole, not paint, so the background shows through and the icon needs no second
 * colour.
 */
export const CircleCrossIcon = /* @__PURE__ */ createIcon(
  'CircleCrossIcon',
  'M12,2C17.53,2 22,6.47 22,12C22,17.53 17.53,22 12,22C6.47,22 2,17.53 2,12C2,6.47 6.47,2 12,2M15.59,7L12,10.59L8.41,7L7,8.41L10.59,12L7,15.59L8.41,17L12,13.41L15.59,17L17,15.59L13.41,12L17,8.41L15.59,7Z',
  'evenodd',
);
/**
 * Four quarter arcs of radius 10 round the centre, leaving a margin of 2 on each side.
 */
export const CircleIcon = /* @__PURE__ */ createIcon(
  'CircleIcon',
  'M12,2A10,10 0 0,0 2,12A10,10 0 0,0 12,22A10,10 0 0,0 22,12A10,10 0 0,0 12,2Z',
);
/**
 * The letter is cut out of a full disc: dot from y 7 to 9, stem from 11 to 17. `InfoIcon` is the
 * reverse, a painted letter in a ring.
 */
export const CircleInfoIcon = /* @__PURE__ */ createIcon(
  'CircleInfoIcon',
  'M13,9H11V7H13M13,17H11V11H13M12,2A10,10 0 0,0 2,12A10,10 0 0,0 12,22A10,10 0 0,0 22,12A10,10 0 0,0 12,2Z',
  'evenodd',
);
/**
 * Radius 10 less radius 8 leaves a ring 2 wide. The inner circle runs clockwise and the outer one
 * anticlockwise, so no fill rule is needed.
 */
export const CircleOutlineIcon = /* @__PURE__ */ createIcon(
  'CircleOutlineIcon',
  'M12,20A8,8 0 0,1 4,12A8,8 0 0,1 12,4A8,8 0 0,1 20,12A8,8 0 0,1 12,20M12,2A10,10 0 0,0 2,12A10,10 0 0,0 12,22A10,10 0 0,0 22,12A10,10 0 0,0 12,2Z',
);
/**
 * Counted by even-odd, the ring lies within one outline and is filled, the space inside within two
 * and is empty, the tick within three and is filled again.
 */
export const CircleTickOutlineIcon = /* @__PURE__ */ createIcon(
  'CircleTickOutlineIcon',
  'M12 2C6.5 2 2 6.5 2 12S6.5 22 12 22 22 17.5 22 12 17.5 2 12 2M12 20C7.59 20 4 16.41 4 12S7.59 4 12 4 20 7.59 20 12 16.41 20 12 20M16.59 7.58L10 14.17L7.41 11.59L6 13L10 17L18 9L16.59 7.58Z',
  'evenodd',
);
/**
 * Outer circle and hands run clockwise, the inner circle anticlockwise. The counts are 1 for the
 * ring, 0 for the face and 1 for the hands, so the hands are painted.
 */
export const ClockIcon = /* @__PURE__ */ createIcon(
  'ClockIcon',
  'M12,20A8,8 0 0,0 20,12A8,8 0 0,0 12,4A8,8 0 0,0 4,12A8,8 0 0,0 12,20M12,2A10,10 0 0,1 22,12A10,10 0 0,1 12,22C6.47,22 2,17.5 2,12A10,10 0 0,1 12,2M12.5,7V12.25L17,14.92L16.25,16.15L11,13V7H12.5Z',
);
/**
 * Two arrows, each the other turned half round the centre: the corner at 3,21 answers to the one
 * at 21,3.
 */
export const CollapseExpandIcon = /* @__PURE__ */ createIcon(
  'CollapseExpandIcon',
  'M10,21V19H6.41L10.91,14.5L9.5,13.09L5,17.59V14H3V21H10M14.5,10.91L19,6.41V10H21V3H14V5H17.59L13.09,9.5L14.5,10.91Z',
);
/**
 * The arrow runs clockwise like the inner edge of the frame, which brings the count in the empty
 * middle back to 1 and paints it.
 */
export const CollapseIcon = /* @__PURE__ */ createIcon(
  'CollapseIcon',
  'M8 16V8.9L10.1 11L14.2 7.1L17 10L12.9 13.9L15 16H8M21 19V5C21 3.9 20.1 3 19 3H5C3.9 3 3 3.9 3 5V19C3 20.1 3.9 21 5 21H19C20.1 21 21 20.1 21 19M19 19H5V5H19V19Z',
);
/**
 * One outline with twelve corners, from 5 to 19 both ways. The cross in `CircleCrossIcon` is the
 * same shape made smaller, from 7 to 17.
 */
export const CrossIcon = /* @__PURE__ */ createIcon(
  'CrossIcon',
  'M19,6.41L17.59,5L12,10.59L6.41,5L5,6.41L10.59,12L5,17.59L6.41,19L12,13.41L17.59,19L19,17.59L13.41,12L19,6.41Z',
);
/**
 * The inner outline steps round the upper right corner, and the part it leaves filled looks like a
 * fold.
 */
export const DocumentIcon = /* @__PURE__ */ createIcon(
  'DocumentIcon',
  'M14,2H6A2,2 0 0,0 4,4V20A2,2 0 0,0 6,22H18A2,2 0 0,0 20,20V8L14,2M18,20H6V4H13V9H18V20Z',
  'evenodd',
);
/**
 * Radius 2 in the whole area, so it looks far smaller than `CircleIcon` at the same size.
 */
export const DotIcon = /* @__PURE__ */ createIcon(
  'DotIcon',
  'M12,10A2,2 0 0,0 10,12C10,13.11 10.9,14 12,14C13.11,14 14,13.11 14,12A2,2 0 0,0 12,10Z',
);
/**
 * The arrow lies inside the ring's hole, within three outlines, and so is painted. `UploadIcon` is
 * this drawing upside down.
 */
export const DownloadIcon = /* @__PURE__ */ createIcon(
  'DownloadIcon',
  'M11,6H13V14L16.5,10.5L17.92,11.92L12,17.84L6.08,11.92L7.5,10.5L11,14V6M12,22A10,10 0 0,1 2,12A10,10 0 0,1 12,2A10,10 0 0,1 22,12A10,10 0 0,1 12,22M12,20A8,8 0 0,0 20,12A8,8 0 0,0 12,4A8,8 0 0,0 4,12A8,8 0 0,0 12,20Z',
  'evenodd',
);
/**
 * The cap with its tassel and the part beneath are separate, with an even gap of 2 units in height
 * between them.
 */
export const EducationIcon = /* @__PURE__ */ createIcon(
  'EducationIcon',
  'M12,3L1,9L12,15L21,10.09V17H23V9M5,13.18V17.18L12,21L19,17.18V13.18L12,17L5,13.18Z',
);
/**
 * The lower lid alone. Its corners lie at 1 and 23 on y 12, as in `EyeOpenIcon`, so the two can
 * take each other's place without a jump.
 */
export const EyeClosedIcon = /* @__PURE__ */ createIcon(
  'EyeClosedIcon',
  'M12 17.5C8.2 17.5 4.8 15.4 3.2 12H1C2.7 16.4 7 19.5 12 19.5S21.3 16.4 23 12H20.8C19.2 15.4 15.8 17.5 12 17.5Z',
);
/**
 * Lid, white and pupil lie within one, two and three outlines, hence filled, empty, filled.
 */
export const EyeOpenIcon = /* @__PURE__ */ createIcon(
  'EyeOpenIcon',
  'M12,9A3,3 0 0,1 15,12A3,3 0 0,1 12,15A3,3 0 0,1 9,12A3,3 0 0,1 12,9M12,4.5C17,4.5 21.27,7.61 23,12C21.27,16.39 17,19.5 12,19.5C7,19.5 2.73,16.39 1,12C2.73,7.61 7,4.5 12,4.5M3.18,12C4.83,15.36 8.24,17.5 12,17.5C15.76,17.5 19.17,15.36 20.82,12C19.17,8.64 15.76,6.5 12,6.5C8.24,6.5 4.83,8.64 3.18,12Z',
  'evenodd',
);
/**
 * Three sliders at y 6, 12 and 18, each a line in two pieces with a gap beside its handle. Nothing
 * overlaps, so both fill rules give the same picture.
 */
export const FilterIcon = /* @__PURE__ */ createIcon(
  'FilterIcon',
  'M3,17V19H9V17H3M3,5V7H13V5H3M13,21V19H21V17H13V15H11V21H13M7,9V11H3V13H7V15H9V9H7M21,13V11H11V13H21M15,9H17V7H21V5H17V3H15V9Z',
  'evenodd',
);
/**
 * Pole and cloth are one outline; the right part of the cloth hangs 2 units lower.
 */
export const FlagIcon = /* @__PURE__ */ createIcon('FlagIcon', 'M14.4,6L14,4H5V21H7V14H12.6L13,16H20V6H14.4Z');
/**
 * The large star has a smaller one cut out of it; the two little ones at the right are solid.
 */
export const GlowingStarIcon = /* @__PURE__ */ createIcon(
  'GlowingStarIcon',
  'M9 4L11.5 9.5L17 12L11.5 14.5L9 20L6.5 14.5L1 12L6.5 9.5L9 4M9 8.83L8 11L5.83 12L8 13L9 15.17L10 13L12.17 12L10 11L9 8.83M19 9L17.74 6.26L15 5L17.74 3.75L19 1L20.25 3.75L23 5L20.25 6.26L19 9M19 23L17.74 20.26L15 19L17.74 17.75L19 15L20.25 17.75L23 19L20.25 20.26L19 23Z',
  'evenodd',
);
/**
 * Four frames 8 units wide, with walls and gaps of 2. Outer edges run anticlockwise and inner ones
 * clockwise, which keeps the middles empty.
 */
export const GridIcon = /* @__PURE__ */ createIcon(
  'GridIcon',
  'M3 11H11V3H3M5 5H9V9H5M13 21H21V13H13M15 15H19V19H15M3 21H11V13H3M5 15H9V19H5M13 3V11H21V3M19 9H15V5H19Z',
);
/**
 * Band and ear pieces are one line that goes out along the outside and back along the inside, so
 * the middle is open without a hole.
 */
export const HeadphonesIcon = /* @__PURE__ */ createIcon(
  'HeadphonesIcon',
  'M12,1C7,1 3,5 3,10V17A3,3 0 0,0 6,20H9V12H5V10A7,7 0 0,1 12,3A7,7 0 0,1 19,10V12H15V20H18A3,3 0 0,0 21,17V10C21,5 16.97,1 12,1Z',
);
export const HeartIcon = /* @__PURE__ */ createIcon(
  'HeartIcon',
  'M12,21.35L10.55,20.03C5.4,15.36 2,12.27 2,8.5C2,5.41 4.42,3 7.5,3C9.24,3 10.91,3.81 12,5.08C13.09,3.81 14.76,3 16.5,3C19.58,3 22,5.41 22,8.5C22,12.27 18.6,15.36 13.45,20.03L12,21.35Z',
);
/**
 * The door is a notch that the outline follows from the lower edge, not a hole.
 */
export const HomeIcon = /* @__PURE__ */ createIcon(
  'HomeIcon',
  'M10,20V14H14V20H19V12H22L12,3L2,12H5V20H10Z',
  'evenodd',
);
/**
 * The hills run anticlockwise like the frame, against its inner edge, so they are painted in the
 * empty middle.
 */
export const ImageIcon = /* @__PURE__ */ createIcon(
  'ImageIcon',
  'M19,19H5V5H19M19,3H5A2,2 0 0,0 3,5V19A2,2 0 0,0 5,21H19A2,2 0 0,0 21,19V5A2,2 0 0,0 19,3M13.96,12.29L11.21,15.83L9.25,13.47L6.5,17H17.5L13.96,12.29Z',
);
/**
 * Both outlines run clockwise, so without even-odd the four-pointed star in the middle would be
 * filled. The pairs after `Q` are four curves in a row, two pairs to a curve.
 */
export const KsIcon = /* @__PURE__ */ createIcon(
  'KsIcon',
  'M12 1a5 5 0 0 1 4.2 2.3A5 5 0 0 1 20.7 7.8 5 5 0 0 1 20.7 16.2 5 5 0 0 1 16.2 20.7 5 5 0 0 1 7.8 20.7 5 5 0 0 1 3.3 16.2 5 5 0 0 1 3.3 7.8 5 5 0 0 1 7.8 3.3 5 5 0 0 1 12 1ZM12 8.5Q12.6 11.4 15.5 12 12.6 12.6 12 15.5 11.4 12.6 8.5 12 11.4 11.4 12 8.5Z',
  'evenodd',
);
/**
 * `RightArrowIcon` mirrored: its tip at x 4.16 answers to 19.84 there.
 */
export const LeftArrowIcon = /* @__PURE__ */ createIcon(
  'LeftArrowIcon',
  'M20,11V13H8L13.5,18.5L12.08,19.92L4.16,12L12.08,4.08L13.5,5.5L8,11H20Z',
);
/**
 * Sharp corners and half the width of the area, from x 8 to 16, where `ChevronLeftIcon` is rounded
 * and taller.
 */
export const LeftSmIcon = /* @__PURE__ */ createIcon(
  'LeftSmIcon',
  'M15.41,16.58L10.83,12L15.41,7.41L14,6L8,12L14,18L15.41,16.58Z',
);
/**
 * Bulb and foot are two shapes; the gap from y 18 to 20 keeps them apart.
 */
export const LightBulbIcon = /* @__PURE__ */ createIcon(
  'LightBulbIcon',
  'M12,2A7,7 0 0,0 5,9C5,11.38 6.19,13.47 8,14.74V17A1,1 0 0,0 9,18H15A1,1 0 0,0 16,17V14.74C17.81,13.47 19,11.38 19,9A7,7 0 0,0 12,2M9,21A1,1 0 0,0 10,22H14A1,1 0 0,0 15,21V20H9V21Z',
);
export const LightningIcon = /* @__PURE__ */ createIcon('LightningIcon', 'M11 15H6L13 1V9H18L11 23V15Z');
/**
 * The bolt of `LightningIcon` as an outline: the inner shape runs clockwise against the outer one
 * and stays empty.
 */
export const LightningOutlineIcon = /* @__PURE__ */ createIcon(
  'LightningOutlineIcon',
  'M11 9.47V11H14.76L13 14.53V13H9.24L11 9.47M13 1L6 15H11V23L18 9H13V1Z',
);
/**
 * Two equal links, each the other turned half round the centre. A change to one needs its
 * counterpart in the other, with coordinates taken from 24.
 */
export const LinkIcon = /* @__PURE__ */ createIcon(
  'LinkIcon',
  'M10.59,13.41C11,13.8 11,14.44 10.59,14.83C10.2,15.22 9.56,15.22 9.17,14.83C7.22,12.88 7.22,9.71 9.17,7.76V7.76L12.71,4.22C14.66,2.27 17.83,2.27 19.78,4.22C21.73,6.17 21.73,9.34 19.78,11.29L18.29,12.78C18.3,11.96 18.17,11.14 17.89,10.36L18.36,9.88C19.54,8.71 19.54,6.81 18.36,5.64C17.19,4.46 15.29,4.46 14.12,5.64L10.59,9.17C9.41,10.34 9.41,12.24 10.59,13.41M13.41,9.17C13.8,8.78 14.44,8.78 14.83,9.17C16.78,11.12 16.78,14.29 14.83,16.24V16.24L11.29,19.78C9.34,21.73 6.17,21.73 4.22,19.78C2.27,17.83 2.27,14.66 4.22,12.71L5.71,11.22C5.7,12.04 5.83,12.86 6.11,13.65L5.64,14.12C4.46,15.29 4.46,17.19 5.64,18.36C6.81,19.54 8.71,19.54 9.88,18.36L13.41,14.83C14.59,13.66 14.59,11.76 13.41,10.59C13,10.2 13,9.56 13.41,9.17Z',
);
/**
 * The hole has radius 2.5 round 12,9, the centre of the pin's round top, and runs against the
 * outer edge.
 */
export const LocationIcon = /* @__PURE__ */ createIcon(
  'LocationIcon',
  'M12,11.5A2.5,2.5 0 0,1 9.5,9A2.5,2.5 0 0,1 12,6.5A2.5,2.5 0 0,1 14.5,9A2.5,2.5 0 0,1 12,11.5M12,2A7,7 0 0,0 5,9C5,14.25 12,22 12,22C12,22 19,14.25 19,9A7,7 0 0,0 12,2Z',
);
/**
 * Even-odd empties both the keyhole and the space under the shackle, each within two outlines.
 */
export const LockIcon = /* @__PURE__ */ createIcon(
  'LockIcon',
  'M12,17A2,2 0 0,0 14,15C14,13.89 13.1,13 12,13A2,2 0 0,0 10,15A2,2 0 0,0 12,17M18,8A2,2 0 0,1 20,10V20A2,2 0 0,1 18,22H6A2,2 0 0,1 4,20V10C4,8.89 4.9,8 6,8H7V6A5,5 0 0,1 12,1A5,5 0 0,1 17,6V8H18M12,3A3,3 0 0,0 9,6V8H15V6A3,3 0 0,0 12,3Z',
  'evenodd',
);
/**
 * A shield drawn as two outlines in opposite directions, which leaves just its rim.
 */
export const MicroCredentialIcon = /* @__PURE__ */ createIcon(
  'MicroCredentialIcon',
  'M21,11C21,16.55 17.16,21.74 12,23C6.84,21.74 3,16.55 3,11V5L12,1L21,5V11M12,21C15.75,20 19,15.54 19,11.22V6.3L12,3.18L5,6.3V11.22C5,15.54 8.25,20 12,21Z',
);
/**
 * The clapper is an open half circle; the fill closes it along y 21, 1 unit below the bell.
 */
export const NotificationsIcon = /* @__PURE__ */ createIcon(
  'NotificationsIcon',
  'M21,19V20H3V19L5,17V11C5,7.9 7.03,5.17 10,4.29C10,4.19 10,4.1 10,4A2,2 0 0,1 12,2A2,2 0 0,1 14,4C14,4.1 14,4.19 14,4.29C16.97,5.17 19,7.9 19,11V17L21,19M14,21A2,2 0 0,1 12,23A2,2 0 0,1 10,21',
  'evenodd',
);
/**
 * Three dots of radius 2 with centres 6 units apart, the middle one at the centre of the area.
 */
export const OptionsVIcon = /* @__PURE__ */ createIcon(
  'OptionsVIcon',
  'M12,16A2,2 0 0,1 14,18A2,2 0 0,1 12,20A2,2 0 0,1 10,18A2,2 0 0,1 12,16M12,10A2,2 0 0,1 14,12A2,2 0 0,1 12,14A2,2 0 0,1 10,12A2,2 0 0,1 12,10M12,4A2,2 0 0,1 14,6A2,2 0 0,1 12,8A2,2 0 0,1 10,6A2,2 0 0,1 12,4Z',
);
/**
 * The triangle reaches from x 8 to 19, so its centre of gravity is near 11.7 and it looks centred,
 * though its box is not.
 */
export const PlayIcon = /* @__PURE__ */ createIcon('PlayIcon', 'M8,5.14V19.14L19,12.14L8,5.14Z');
/**
 * The arc flags are written without spaces: `10-2 0` reads as flag 1, flag 0, then the step -2,0.
 * Splitting it otherwise breaks the rounded ends.
 */
export const PlusIcon = /* @__PURE__ */ createIcon(
  'PlusIcon',
  'M13 5a1 1 0 10-2 0v6H5a1 1 0 100 2h6v6a1 1 0 102 0v-6h6a1 1 0 100-2h-6V5z',
);
/**
 * The mark and its dot are holes in the disc, as in `CircleInfoIcon`.
 */
export const QuestionIcon = /* @__PURE__ */ createIcon(
  'QuestionIcon',
  'M15.07,11.25L14.17,12.17C13.45,12.89 13,13.5 13,15H11V14.5C11,13.39 11.45,12.39 12.17,11.67L13.41,10.41C13.78,10.05 14,9.55 14,9C14,7.89 13.1,7 12,7A2,2 0 0,0 10,9H8A4,4 0 0,1 12,5A4,4 0 0,1 16,9C16,9.88 15.64,10.67 15.07,11.25M13,19H11V17H13M12,2A10,10 0 0,0 2,12A10,10 0 0,0 12,22A10,10 0 0,0 22,12C22,6.47 17.5,2 12,2Z',
  'evenodd',
);
/**
 * The arrowhead belongs to the longer arc. It points left at the top of the ring, so the turn
 * reads as anticlockwise.
 */
export const ReplayIcon = /* @__PURE__ */ createIcon(
  'ReplayIcon',
  'M12,4C14.1,4 16.1,4.8 17.6,6.3C20.7,9.4 20.7,14.5 17.6,17.6C15.8,19.5 13.3,20.2 10.9,19.9L11.4,17.9C13.1,18.1 14.9,17.5 16.2,16.2C18.5,13.9 18.5,10.1 16.2,7.7C15.1,6.6 13.5,6 12,6V10.6L7,5.6L12,0.6V4M6.3,17.6C3.7,15 3.3,11 5.1,7.9L6.6,9.4C5.5,11.6 5.9,14.4 7.8,16.2C8.3,16.7 8.9,17.1 9.6,17.4L9,19.4C8,19 7.1,18.4 6.3,17.6Z',
);
/**
 * The mirror image of `LeftArrowIcon`; change both together.
 */
export const RightArrowIcon = /* @__PURE__ */ createIcon(
  'RightArrowIcon',
  'M4,11V13H16L10.5,18.5L11.92,19.92L19.84,12L11.92,4.08L10.5,5.5L16,11H4Z',
);
/**
 * `LeftSmIcon` with each x taken from 24, as 15.41 and 8.59.
 */
export const RightSmIcon = /* @__PURE__ */ createIcon(
  'RightSmIcon',
  'M8.59,16.58L13.17,12L8.59,7.41L10,6L16,12L10,18L8.59,16.58Z',
);
/**
 * The lens is the second outline, emptied by even-odd; the handle is part of the first.
 */
export const SearchIcon = /* @__PURE__ */ createIcon(
  'SearchIcon',
  'M9.5,3A6.5,6.5 0 0,1 16,9.5C16,11.11 15.41,12.59 14.44,13.73L14.71,14H15.5L20.5,19L19,20.5L14,15.5V14.71L13.73,14.44C12.59,15.41 11.11,16 9.5,16A6.5,6.5 0 0,1 3,9.5A6.5,6.5 0 0,1 9.5,3M9.5,5C7,5 5,7 5,9.5C5,12 7,14 9.5,14C12,14 14,12 14,9.5C14,7 12,5 9.5,5Z',
  'evenodd',
);
/**
 * The arrow's shaft, x 11 to 13, passes through the gap in the box's upper edge from 9 to 15, so
 * the two never overlap.
 */
export const ShareIcon = /* @__PURE__ */ createIcon(
  'ShareIcon',
  'M12,1L8,5H11V14H13V5H16M18,23H6C4.89,23 4,22.1 4,21V9A2,2 0 0,1 6,7H9V9H6V21H18V9H15V7H18A2,2 0 0,1 20,9V21A2,2 0 0,1 18,23Z',
  'evenodd',
);
/**
 * One outline runs round the three circles and the bars that join them.
 */
export const ShareSocialIcon = /* @__PURE__ */ createIcon(
  'ShareSocialIcon',
  'M18,16.08C17.24,16.08 16.56,16.38 16.04,16.85L8.91,12.7C8.96,12.47 9,12.24 9,12C9,11.76 8.96,11.53 8.91,11.3L15.96,7.19C16.5,7.69 17.21,8 18,8A3,3 0 0,0 21,5A3,3 0 0,0 18,2A3,3 0 0,0 15,5C15,5.24 15.04,5.47 15.09,5.7L8.04,9.81C7.5,9.31 6.79,9 6,9A3,3 0 0,0 3,12A3,3 0 0,0 6,15C6.79,15 7.5,14.69 8.04,14.19L15.16,18.34C15.11,18.55 15.08,18.77 15.08,19C15.08,20.61 16.39,21.91 18,21.91C19.61,21.91 20.92,20.61 20.92,19A2.92,2.92 0 0,0 18,16.08Z',
  'evenodd',
);
/**
 * Done by direction alone: frame, lens ring and small dot run clockwise, the two inner edges
 * anticlockwise. Reversing one of them would fill or empty the wrong part.
 */
export const SocialInstagramIcon = /* @__PURE__ */ createIcon(
  'SocialInstagramIcon',
  'M7.8,2H16.2C19.4,2 22,4.6 22,7.8V16.2A5.8,5.8 0 0,1 16.2,22H7.8C4.6,22 2,19.4 2,16.2V7.8A5.8,5.8 0 0,1 7.8,2M7.6,4A3.6,3.6 0 0,0 4,7.6V16.4C4,18.39 5.61,20 7.6,20H16.4A3.6,3.6 0 0,0 20,16.4V7.6C20,5.61 18.39,4 16.4,4H7.6M17.25,5.5A1.25,1.25 0 0,1 18.5,6.75A1.25,1.25 0 0,1 17.25,8A1.25,1.25 0 0,1 16,6.75A1.25,1.25 0 0,1 17.25,5.5M12,7A5,5 0 0,1 17,12A5,5 0 0,1 12,17A5,5 0 0,1 7,12A5,5 0 0,1 12,7M12,9A3,3 0 0,0 9,12A3,3 0 0,0 12,15A3,3 0 0,0 15,12A3,3 0 0,0 12,9Z',
);
/**
 * The triangle runs against the outer shape and so stays empty.
 */
export const SocialYoutubeIcon = /* @__PURE__ */ createIcon(
  'SocialYoutubeIcon',
  'M10,15L15.19,12L10,9V15M21.56,7.17C21.69,7.64 21.78,8.27 21.84,9.07C21.91,9.87 21.94,10.56 21.94,11.16L22,12C22,14.19 21.84,15.8 21.56,16.83C21.31,17.73 20.73,18.31 19.83,18.56C19.36,18.69 18.5,18.78 17.18,18.84C15.88,18.91 14.69,18.94 13.59,18.94L12,19C7.81,19 5.2,18.84 4.17,18.56C3.27,18.31 2.69,17.73 2.44,16.83C2.31,16.36 2.22,15.73 2.16,14.93C2.09,14.13 2.06,13.44 2.06,12.84L2,12C2,9.81 2.16,8.2 2.44,7.17C2.69,6.27 3.27,5.69 4.17,5.44C4.64,5.31 5.5,5.22 6.82,5.16C8.12,5.09 9.31,5.06 10.41,5.06L12,5C16.19,5 18.8,5.16 19.83,5.44C20.73,5.69 21.31,6.27 21.56,7.17Z',
);
/**
 * The lines beside the double arrow are 10, 7 and 4 units long from top to bottom.
 */
export const SortByIcon = /* @__PURE__ */ createIcon(
  'SortByIcon',
  'M18 21L14 17H17V7H14L18 3L22 7H19V17H22M2 19V17H12V19M2 13V11H9V13M2 7V5H6V7H2Z',
  'evenodd',
);
/**
 * Nearly the same outer points as `StarOutlineIcon`, so a star can change from empty to full
 * without moving.
 */
export const StarIcon = /* @__PURE__ */ createIcon(
  'StarIcon',
  'M12,17.27L18.18,21L16.54,13.97L22,9.24L14.81,8.62L12,2L9.19,8.62L2,9.24L7.45,13.97L5.82,21L12,17.27Z',
);
/**
 * The inner star runs clockwise and the outer one anticlockwise, which leaves only the rim.
 */
export const StarOutlineIcon = /* @__PURE__ */ createIcon(
  'StarOutlineIcon',
  'M12,15.39L8.24,17.66L9.23,13.38L5.91,10.5L10.29,10.13L12,6.09L13.71,10.13L18.09,10.5L14.77,13.38L15.76,17.66M22,9.24L14.81,8.63L12,2L9.19,8.63L2,9.24L7.45,13.97L5.82,21L12,17.27L18.18,21L16.54,13.97L22,9.24Z',
);
/**
 * Two letters on one base line at y 19, one 15 units high and the other 10.
 */
export const TextIncreaseIcon = /* @__PURE__ */ createIcon(
  'TextIncreaseIcon',
  'M2 4V7H7V19H10V7H15V4H2M21 9H12V12H15V19H18V12H21V9Z',
);
export const TextLeftIcon = /* @__PURE__ */ createIcon(
  'TextLeftIcon',
  'M3,3H21V5H3V3M3,7H15V9H3V7M3,11H21V13H3V11M3,15H15V17H3V15M3,19H21V21H3V19Z',
);
/**
 * The ring of `DownloadIcon` with the arrow upside down: its tip at 17.84 there is 6.16 here.
 */
export const UploadIcon = /* @__PURE__ */ createIcon(
  'UploadIcon',
  'M13,18H11V10L7.5,13.5L6.08,12.08L12,6.16L17.92,12.08L16.5,13.5L13,10V18M12,2A10,10 0 0,1 22,12A10,10 0 0,1 12,22A10,10 0 0,1 2,12A10,10 0 0,1 12,2M12,4A8,8 0 0,0 4,12A8,8 0 0,0 12,20A8,8 0 0,0 20,12A8,8 0 0,0 12,4Z',
  'evenodd',
);
/**
 * Head and shoulders do not touch: the head ends at y 12 and the shoulders begin at 14.
 */
export const UserIcon = /* @__PURE__ */ createIcon(
  'UserIcon',
  'M12,4A4,4 0 0,1 16,8A4,4 0 0,1 12,12A4,4 0 0,1 8,8A4,4 0 0,1 12,4M12,14C16.42,14 20,15.79 20,18V20H4V18C4,15.79 7.58,14 12,14Z',
  'evenodd',
);
export const VideoCameraIcon = /* @__PURE__ */ createIcon(
  'VideoCameraIcon',
  'M17,10.5V7A1,1 0 0,0 16,6H4A1,1 0 0,0 3,7V17A1,1 0 0,0 4,18H16A1,1 0 0,0 17,17V13.5L21,17.5V6.5L17,10.5Z',
);
/**
 * The triangle lies within three outlines and is painted in the ring's empty middle.
 */
export const VideoIcon = /* @__PURE__ */ createIcon(
  'VideoIcon',
  'M12,20C7.59,20 4,16.41 4,12C4,7.59 7.59,4 12,4C16.41,4 20,7.59 20,12C20,16.41 16.41,20 12,20M12,2A10,10 0 0,0 2,12A10,10 0 0,0 12,22A10,10 0 0,0 22,12A10,10 0 0,0 12,2M10,16.5L16,12L10,7.5V16.5Z',
  'evenodd',
);
/**
 * The disc of `CircleInfoIcon` with the mark turned upside down: bar from y 7 to 13, dot from 15
 * to 17.
 */
export const WarningIcon = /* @__PURE__ */ createIcon(
  'WarningIcon',
  'M13,13H11V7H13M13,17H11V15H13M12,2A10,10 0 0,0 2,12A10,10 0 0,0 12,22A10,10 0 0,0 22,12A10,10 0 0,0 12,2Z',
  'evenodd',
);
/**
 * Three separate bands, the lowest a wedge that ends in a point at y 21.
 */
export const WifiIcon = /* @__PURE__ */ createIcon(
  'WifiIcon',
  'M12,21L15.6,16.2C14.6,15.45 13.35,15 12,15C10.65,15 9.4,15.45 8.4,16.2L12,21M12,3C7.95,3 4.21,4.34 1.2,6.6L3,9C5.5,7.12 8.62,6 12,6C15.38,6 18.5,7.12 21,9L22.8,6.6C19.79,4.34 16.05,3 12,3M12,9C9.3,9 6.81,9.89 4.8,11.4L6.6,13.8C8.1,12.67 9.97,12 12,12C14.03,12 15.9,12.67 17.4,13.8L19.2,11.4C17.19,9.89 14.7,9 12,9Z',
);
/**
 * Arms and corner are rounded with radius 1, to go with the chevrons.
 */
export const TickIcon = /* @__PURE__ */ createIcon(
  'TickIcon',
  'M3.7 11.3a1 1 0 0 0-1.4 1.4l6 6a1 1 0 0 0 1.4 0l12-12a1 1 0 0 0-1.4-1.4L9 16.6Z',
);
/**
 * The disc has radius 12 and fills the whole area, so it looks larger than the other round icons
 * at the same size. Disc and tick run the same way; without even-odd the tick would vanish.
 */
export const CircleTickIcon = /* @__PURE__ */ createIcon(
  'CircleTickIcon',
  'M12 0a12 12 0 1 0 0 24 12 12 0 0 0 0-24ZM6.7 11.3a1 1 0 0 0-1.4 1.4l4 4a1 1 0 0 0 1.5-.1l7-7a1 1 0 0 0-1.5-1.3L10 14.6Z',
  'evenodd',
);
export const MinusIcon = /* @__PURE__ */ createIcon('MinusIcon', 'M5 11a1 1 0 0 0 0 2h14a1 1 0 0 0 0-2Z');
/**
 * The letter runs anticlockwise like the outer circle, so it is painted in the ring's hole without
 * a fill rule.
 */
export const InfoIcon = /* @__PURE__ */ createIcon(
  'InfoIcon',
  'M11,9H13V7H11M12,20C7.59,20 4,16.41 4,12C4,7.59 7.59,4 12,4C16.41,4 20,7.59 20,12C20,16.41 16.41,20 12,20M12,2A10,10 0 0,0 2,12A10,10 0 0,0 12,22A10,10 0 0,0 22,12A10,10 0 0,0 12,2M11,17H13V11H11V17Z',
);
/**
 * The front sheet is a frame; the one behind shows just its upper and left edges, 2 units away
 * from it.
 */
export const CopyIcon = /* @__PURE__ */ createIcon(
  'CopyIcon',
  'M19,21H8V7H19M19,5H8A2,2 0 0,0 6,7V21A2,2 0 0,0 8,23H19A2,2 0 0,0 21,21V7A2,2 0 0,0 19,5M16,1H4A2,2 0 0,0 2,3V17H4V3H16V1Z',
  'evenodd',
);
/**
 * The letter is a notch: the outline comes in from the lower edge and goes round it.
 */
export const SocialFacebookIcon = /* @__PURE__ */ createIcon(
  'SocialFacebookIcon',
  'M12 2.04C6.5 2.04 2 6.53 2 12.06C2 17.06 5.66 21.21 10.44 21.96V14.96H7.9V12.06H10.44V9.85C10.44 7.34 11.93 5.96 14.22 5.96C15.31 5.96 16.45 6.15 16.45 6.15V8.62H15.19C13.95 8.62 13.56 9.39 13.56 10.18V12.06H16.34L15.89 14.96H13.56V21.96A10 10 0 0 0 22 12.06C22 6.53 17.5 2.04 12 2.04Z',
);
export const SocialTwitterIcon = /* @__PURE__ */ createIcon(
  'SocialTwitterIcon',
  'M22.46,6C21.69,6.35 20.86,6.58 20,6.69C20.88,6.16 21.56,5.32 21.88,4.31C21.05,4.81 20.13,5.16 19.16,5.36C18.37,4.5 17.26,4 16,4C13.65,4 11.73,5.92 11.73,8.29C11.73,8.63 11.77,8.96 11.84,9.27C8.28,9.09 5.11,7.38 3,4.79C2.63,5.42 2.42,6.16 2.42,6.94C2.42,8.43 3.17,9.75 4.33,10.5C3.62,10.5 2.96,10.3 2.38,10C2.38,10 2.38,10 2.38,10.03C2.38,12.11 3.86,13.85 5.82,14.24C5.46,14.34 5.08,14.39 4.69,14.39C4.42,14.39 4.15,14.36 3.89,14.31C4.43,16 6,17.26 7.89,17.29C6.43,18.45 4.58,19.13 2.56,19.13C2.22,19.13 1.88,19.11 1.54,19.07C3.44,20.29 5.7,21 8.12,21C16,21 20.33,14.46 20.33,8.79C20.33,8.6 20.33,8.42 20.32,8.23C21.16,7.63 21.88,6.87 22.46,6Z',
);
/**
 * Both letters run against the rounded square and are therefore holes.
 */
export const SocialLinkedinIcon = /* @__PURE__ */ createIcon(
  'SocialLinkedinIcon',
  'M19 3A2 2 0 0 1 21 5V19A2 2 0 0 1 19 21H5A2 2 0 0 1 3 19V5A2 2 0 0 1 5 3H19M18.5 18.5V13.2A3.26 3.26 0 0 0 15.24 9.94C14.39 9.94 13.4 10.46 12.92 11.24V10.13H10.13V18.5H12.92V13.57C12.92 12.8 13.54 12.17 14.31 12.17A1.4 1.4 0 0 1 15.71 13.57V18.5H18.5M6.88 8.56A1.68 1.68 0 0 0 8.56 6.88C8.56 5.95 7.81 5.19 6.88 5.19A1.69 1.69 0 0 0 5.19 6.88C5.19 7.81 5.95 8.56 6.88 8.56M8.27 18.5V10.13H5.5V18.5H8.27Z',
);
/**
 * The can is emptied by its inner edge; the two bars run like the outer edge and are painted
 * again.
 */
export const TrashIcon = /* @__PURE__ */ createIcon(
  'TrashIcon',
  'M9,3V4H4V6H5V19A2,2 0 0,0 7,21H17A2,2 0 0,0 19,19V6H20V4H15V3H9M7,6H17V19H7V6M9,8V17H11V8H9M13,8V17H15V8H13Z',
);
/**
 * The shaft has a hollow middle, and the end piece at the upper right is a shape of its own.
 */
export const PencilIcon = /* @__PURE__ */ createIcon(
  'PencilIcon',
  'M14.06,9L15,9.94L5.92,19H5V18.08L14.06,9M17.66,3C17.41,3 17.15,3.1 16.96,3.29L15.13,5.12L18.88,8.87L20.71,7.04C21.1,6.65 21.1,6 20.71,5.63L18.37,3.29C18.17,3.09 17.92,3 17.66,3M14.06,6.19L3,17.25V21H6.75L17.81,9.94L14.06,6.19Z',
);
/**
 * The page's outline stops short at the lower right to leave room for the tick.
 */
export const DocumentCheckIcon = /* @__PURE__ */ createIcon(
  'DocumentCheckIcon',
  'M23.5 17L18.5 22L15 18.5L16.5 17L18.5 19L22 15.5L23.5 17M13.09 20H6V4H13V9H18V13.09C18.33 13.04 18.66 13 19 13S19.67 13.04 20 13.09V8L14 2H6C4.89 2 4 2.9 4 4V20C4 21.11 4.89 22 6 22H13.81C13.46 21.39 13.21 20.72 13.09 20Z',
  'evenodd',
);
