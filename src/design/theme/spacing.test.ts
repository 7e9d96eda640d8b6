/*
 * Checks how spacing props become CSS lengths: which prop wins where several name one side, when a
 * zero counts, and that paddings and margins stay apart.
 */
import { expect, test } from 'vitest';
import { getSpacing, marginStyles, paddingStyles, type SpaceValue, type SpacingProps } from './spacing';

const sides = (top: number, right: number, bottom: number, left: number) => ({
  paddingTop: `${top}px`,
  paddingInlineEnd: `${right}px`,
  paddingBottom: `${bottom}px`,
  paddingInlineStart: `${left}px`,
});

// In the fourth row `pt` gives 8 * 0.5 = 4 on top, `py` 24 below, and `p` 60 on both sides.
test.each<[SpacingProps, object]>([
  [{ p: 0 }, sides(0, 0, 0, 0)],
  [{ pt: 0, pl: 'none' as SpaceValue }, {}],
  [
    { pl: 1, px: 2 },
    { paddingInlineEnd: '16px', paddingInlineStart: '8px' },
  ],
  [{ pt: 0.5, py: 'md', p: 'xl' }, sides(4, 60, 24, 60)],
  [{ p: 1, pt: 0 }, sides(8, 8, 8, 8)],
])('%o', (props, rules) => {
  expect(paddingStyles(props)).toEqual(rules);
});

test('margins are not paddings, and an unknown size is none', () => {
  expect(marginStyles({ p: 1, mb: 2 })).toEqual({ marginBottom: '16px' });
  expect(getSpacing('huge' as SpaceValue)).toBe(0);
});
