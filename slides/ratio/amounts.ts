import type { Scale } from '../scale';

const sumOf = (amounts: number[]) => amounts.reduce((sum, amount) => sum + amount, 0);

/** Without what computers add to 0.1 + 0.2. */
const exact = (amount: number) => Number(amount.toFixed(10));

interface Move {
  bar: number;
  to: number;
  /** The bars that the learner has set before, the last one at the end. */
  set: number[];
}

/**
 * Moves one bar; the others make up the total. Those that the learner hasn't set give way first, as they are to each other,
 * and then the one that was set longest ago: so whoever knows the amounts can set them one after the other.
 */
export function shareOut(amounts: number[], { bar, to, set }: Move, total: number, scale: Scale): number[] {
  const shared = [...amounts];
  shared[bar] = to;
  let left = total - to;
  const free = amounts.flatMap((_, i) => (i === bar || set.includes(i) ? [] : [i]));
  const giving = free.length ? free : set.slice(0, 1);
  for (const i of set.filter((one) => !giving.includes(one)).reverse()) {
    shared[i] = exact(Math.min(left, amounts[i] ?? 0));
    left -= shared[i];
  }
  const sum = sumOf(giving.map((i) => amounts[i] ?? 0));
  const all = left;
  for (const [k, i] of giving.entries()) {
    const share = sum ? (amounts[i] ?? 0) / sum : 1 / giving.length;
    // The last one takes what rounding has left.
    shared[i] = exact(k === giving.length - 1 ? left : Math.min(left, scale.snap(all * share)));
    left -= shared[i];
  }
  return shared;
}

/** The amounts that authors want, as parts of the total where they don't add up to it: 1 and 3 are a quarter and the rest. */
export function wantedAmounts(values: number[], total: number): number[] {
  const sum = sumOf(values);
  return exact(sum) === total || !sum ? values : values.map((value) => exact((value / sum) * total));
}

const distance = (amounts: number[], wanted: number[]) =>
  sumOf(amounts.map((amount, i) => Math.abs(amount - (wanted[i] ?? 0))));

/**
 * What comes nearest to the wanted amounts among those that can be set and make up the total. Where several do, it is the
 * one that leaves most of the learner's own amounts as they are.
 */
export function nearestAmounts(wanted: number[], total: number, scale: Scale, own = wanted): number[] {
  const changed = (amounts: number[]) => amounts.filter((amount, i) => amount !== own[i]).length;
  const compare = (one: number[], other: number[]) =>
    exact(distance(one, wanted) - distance(other, wanted)) || changed(one) - changed(other);
  let nearest = wanted.map((amount) => scale.snap(amount));
  let rest = exact(total - sumOf(nearest));
  // Rounding has left a step or two at most.
  for (let i = 0; rest && i < wanted.length; i++) {
    const way = Math.sign(rest) * Math.min(Math.abs(rest), scale.increment);
    const tries = nearest
      .map((_, bar) => nearest.map((amount, other) => (other === bar ? exact(amount + way) : amount)))
      .filter((amounts) => amounts.every((amount) => amount >= 0 && amount <= total));
    nearest = tries.sort(compare)[0] ?? nearest;
    rest = exact(rest - way);
  }
  return nearest;
}

/** Of three thirds, it doesn't matter which one is rounded up. */
export const areNearest = (amounts: number[], wanted: number[], total: number, scale: Scale): boolean =>
  distance(amounts, wanted) <= distance(nearestAmounts(wanted, total, scale), wanted) + scale.increment / 10;
