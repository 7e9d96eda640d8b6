const spaceSizes = { xs: 8, sm: 16, md: 24, lg: 32, xl: 60 };

/** A number counts steps of 8 px. */
export type SpaceValue = number | keyof typeof spaceSizes;

/** Pixels. A size that does not exist is 0. */
export const getSpacing = (value?: SpaceValue): number =>
  typeof value === 'number' ? 8 * value : (spaceSizes[value as keyof typeof spaceSizes] ?? 0);

type Sides<Letter extends 'p' | 'm'> = Partial<
  Record<`${Letter}${'' | 'x' | 'y' | 't' | 'r' | 'b' | 'l'}`, SpaceValue>
>;

export type MarginProps = Sides<'m'>;
export type SpacingProps = Sides<'p'> & MarginProps;

/** "Left" is where lines begin: right, in a language written from right to left. */
const SIDES = {
  Top: ['', 'y', 't'],
  InlineEnd: ['', 'x', 'r'],
  Bottom: ['', 'y', 'b'],
  InlineStart: ['', 'x', 'l'],
};

/** The narrower property wins: `pt` over `py` over `p`. A 0 counts for several sides, but not for a single one. */
function sidesOf(letter: 'p' | 'm', name: string, props: SpacingProps): Record<string, string> {
  const rules: Record<string, string> = {};
  for (const [side, suffixes] of Object.entries(SIDES)) {
    for (const suffix of suffixes) {
      const value = props[`${letter}${suffix}` as keyof SpacingProps];
      const isSingle = 'trbl'.includes(suffix) && suffix !== '';
      if (value !== undefined && !(isSingle && getSpacing(value) === 0)) rules[name + side] = `${getSpacing(value)}px`;
    }
  }
  return rules;
}

export const paddingStyles = (props: SpacingProps) => sidesOf('p', 'padding', props);

export const marginStyles = (props: SpacingProps) => sidesOf('m', 'margin', props);

const SPACING_NAME = /^[pm][xytrbl]?$/;

/** Parts a component's spacing from what goes on to its element. */
export function splitSpacing<P extends object>(props: P): [SpacingProps, Omit<P, keyof SpacingProps>] {
  const entries = Object.entries(props);
  return [
    Object.fromEntries(entries.filter(([name]) => SPACING_NAME.test(name))),
    Object.fromEntries(entries.filter(([name]) => !SPACING_NAME.test(name))) as Omit<P, keyof SpacingProps>,
  ];
}
