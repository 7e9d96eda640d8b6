/*
 * Draws the survey's two pictures as strings of SVG markup, put together once when the module
 * loads. Small helpers place shapes and things from the shelf, and the two components set the
 * finished strings into an svg element that is hidden from screen readers.
 */
import { box, disc, mix, path, SHELF_THINGS, type Tones } from '@/design/illustrations/shelf';
import * as styles from './survey.css';

const [BLUE, GROUND] = ['#0D75B5', '#C5DEED'];
const GOLD: Tones = ['#ffb100', '#ffcc59', '#ffffff'];

/** The tones of blue on a light ground. */
const tones = (share: number): Tones => [
  mix(GROUND, BLUE, share),
  mix(GROUND, BLUE, share * 0.72),
  mix(GROUND, BLUE, share * 0.3),
];

/**
 * Scales first and moves afterwards, so x and shelf are in the picture's own units whatever the
 * scale. The name has to be one of SHELF_THINGS.
 */
const stand = (name: string, x: number, shelf: number, scale: number, colours: Tones) =>
  `<g transform="translate(${x} ${shelf}) scale(${scale})">${SHELF_THINGS.find((thing) => thing.name === name)?.draw(colours)}</g>`;

const room =
  disc(1090, 250, 130, mix(GROUND, BLUE, 0.12)) +
  stand('books', 32, 640, 2.1, tones(0.6)) +
  stand('plant', 203, 640, 1.2, GOLD) +
  stand('door', 970, 640, 2.3, tones(0.42)) +
  stand('steps', 1146, 640, 1.2, tones(0.7)) +
  box(0, 640, 1280, 160, 0, '#8FBFDD');

/**
 * The bar is 8 high and starts 4 above y, which centres it on the disc: for 54 it runs from 50 to
 * 58.
 */
const answer = (y: number, width: number, colour: string) =>
  disc(100, y, 7, colour) + box(114, y - 4, width, 8, 4, colour);

/** A sheet with answers, one of them chosen, and a pencil. */
const sheet =
  `<circle cx="150" cy="68" r="58" fill="#fff" fill-opacity=".22"/>` +
  stand('plant', 30, 148, 0.62, GOLD) +
  box(82, 28, 84, 120, 8, '#fff') +
  answer(54, 36, '#BFE6F8') +
  answer(80, 42, BLUE) +
  answer(106, 28, '#BFE6F8') +
  `<g transform="translate(205 112) rotate(14)">${box(-5, -58, 10, 60, 0, '#05345c')}${path('M-5 -58H5L0 -72Z', '#F3D9B5')}</g>` +
  path('M182 104H222L218 148H186Z', BLUE) +
  path('M182 104H222L221 114H183Z', '#5FB0DC');

/**
 * React inserts the string without escaping it, so only constants of this module are passed in.
 */
const asContent = (markup: string) => ({ dangerouslySetInnerHTML: { __html: markup } });

/** Fills the overlay. On phones the form covers it. */
export const SurveyBackground = () => (
  <svg
    viewBox="0 0 1280 800"
    preserveAspectRatio="xMidYMid slice"
    className={styles.background}
    aria-hidden="true"
    {...asContent(room)}
  />
);

export const SurveyIllustration = ({ isSmall }: { isSmall: boolean }) => (
  <svg
    viewBox="0 0 240 148"
    className={styles.illustration}
    data-small={isSmall}
    aria-hidden="true"
    {...asContent(sheet)}
  />
);
