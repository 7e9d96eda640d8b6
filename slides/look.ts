import { cssUrl } from './addresses';
import type { LessonStyleConfiguration } from './lesson';

/** Words and what they stand on, as style sheets take them. */
export interface Look {
  text: string;
  /** Nothing shows through it: it also takes the place of a picture that is missing. */
  ground: string;
  /** Empty without a picture. Between it and any words lies a veil, dark under light words and light under dark ones. */
  picture: string;
  /** Whether dark words stand on something light: then lines and tints have to be dark, too. */
  isLight: boolean;
}

/** The least contrast in which everyone can read small words */
const READABLE = 4.5;

/** The ground of lessons that bring none of their own; `--ground` in the player, until the lesson is there. */
const USUAL_GROUND = '#05345c';

const known = new Map<string, number[] | undefined>();

/** Red, green, blue and opacity of a colour, however its author has written it; nothing of what shows none. */
function channelsOf(color = ''): number[] | undefined {
  if (!known.has(color)) {
    const probe = document.createElement('i');
    probe.style.cssText = 'forced-color-adjust:none';
    probe.style.color = color;
    const isColor = Boolean(probe.style.color);
    document.documentElement.append(probe);
    const [red = 0, green = 0, blue = 0, opacity = 1] = (getComputedStyle(probe).color.match(/[\d.]+/g) ?? []).map(
      Number,
    );
    probe.remove();
    known.set(color, isColor && opacity ? [red, green, blue, opacity] : undefined);
  }
  return known.get(color);
}

function luminanceOf(color: string): number {
  const [red = 0, green = 0, blue = 0] = (channelsOf(color) ?? []).map((channel) => {
    const share = channel / 255;
    return share <= 0.04045 ? share / 12.92 : ((share + 0.055) / 1.055) ** 2.4;
  });
  return 0.2126 * red + 0.7152 * green + 0.0722 * blue;
}

export function contrastOf(one: string, other: string): number {
  const [dark = 0, light = 0] = [luminanceOf(one), luminanceOf(other)].sort((a, b) => a - b);
  return (light + 0.05) / (dark + 0.05);
}

/** Whether words can be read, though some of their ground shows through them. */
export function bearsOpacity(text: string, ground: string, opacity: number): boolean {
  const [ink = [], paper = []] = [text, ground].map(channelsOf);
  const drawn = [0, 1, 2].map((i) => (ink[i] ?? 0) * opacity + (paper[i] ?? 0) * (1 - opacity));
  return contrastOf(`rgb(${drawn.join()})`, ground) >= READABLE;
}

/** The first that can be read with a colour. On anything, either white or black can. */
const fitting = (color: string, usual: string[]) =>
  [...usual, 'white', 'black'].find((candidate) => contrastOf(candidate, color) >= READABLE) ?? 'black';

/** As it shows on a white page */
function opaque(color: string): string {
  const [red = 0, green = 0, blue = 0, opacity = 1] = channelsOf(color) ?? [];
  return opacity < 1 ? `rgb(${[red, green, blue].map((channel) => 255 - (255 - channel) * opacity).join()})` : color;
}

/**
 * How a lesson looks, in the app as in the player. Where its author has set both colours, they stay; what is missing fits
 * what is there, and without any colours words are white. Below a picture the ground shows only while that is missing, and
 * nobody has seen whether it fits.
 */
export function lookOf(
  style: Pick<LessonStyleConfiguration, 'colors' | 'background'> | null = {},
  usualGround = USUAL_GROUND,
): Look {
  const { colors, background } = style ?? {};
  const [ownText, ownGround] = [colors?.text, colors?.background].map((color) => channelsOf(color) && color);
  const chosen = ownGround ? opaque(ownGround) : usualGround;
  const ground = ownText && (background || !ownGround) ? fitting(ownText, [chosen, USUAL_GROUND]) : chosen;
  const text = ownText ?? (ownGround ? fitting(ground, []) : 'white');
  // A picture may be anything: there the words decide.
  const isLight = background
    ? contrastOf(text, 'white') > contrastOf(text, 'black')
    : luminanceOf(ground) > luminanceOf(text);
  return { text, ground, picture: background ? cssUrl(background) : '', isLight };
}
