// @vitest-environment node
import { expect, test } from 'vitest';
import { newerFeatures } from './newerFeatures';

/**
 * The tables are searched and the pattern is built once here; `match` with a global pattern starts
 * from the beginning each time, so the cases don't affect one another.
 */
const { inScript, inStyles } = newerFeatures({ safari: 15.5, chrome: 108, firefox: 121 });

// Names are expected in the order in which the code has them. Where nothing matches, `match` gives
// null, from which an empty set and so an empty list is made.
test.each([
  ['new Set(a).union(b)', ['.union(']],
  ['list.with(0, 1).toSorted()', ['.with(', '.toSorted(']],
  ['name.isWellFormed()', ['.isWellFormed(']],
  ['map.values().filter(Boolean)', ['.values().filter(']],
  [
    'Object.groupBy(list, by), AbortSignal.any([]), new URLPattern()',
    ['Object.groupBy', 'AbortSignal.any', 'new URLPattern('],
  ],
  ['text.match(/(?<=a)b/)', ['(?<=']],
  ['list.at(-1), list.findLast(is), Object.values(map).filter(Boolean), structuredClone(list)', []],
])('of the script %s, the oldest browsers lack %j', (code, missing) => {
  expect(inScript(code)).toEqual(missing);
});

test.each([
  ['a{color:color-mix(in srgb,var(--a) 9%,#000);height:2lh}', ['color-mix()', 'lh']],
  ['a{float:inline-end;grid-template-rows:subgrid}', ['float: inline-end', 'grid-template-rows: subgrid']],
  ['a:user-valid{color:red}@scope(a){b{color:red}}', [':user-valid', '@scope']],
  ['a{float:right;float:inline-end}@supports (height:1lh){a{height:2lh}}', []],
  ['a{-webkit-mask-image:none;mask-image:none;text-wrap:balance;height:100dvh}', []],
])('of the styles %s, the oldest browsers lack %j', (styles, missing) => {
  expect(inStyles(styles)).toEqual(missing);
});
