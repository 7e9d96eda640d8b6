import type { Scale } from '../scale';

/** Shares out what one bar leaves of the total among the others, as they were to each other. */
export function shareOut(amounts: number[], moved: number, total: number, scale: Scale): number[] {
  const rest = total - (amounts[moved] ?? 0);
  const others = amounts.flatMap((_, i) => (i === moved ? [] : [i]));
  const sum = others.reduce((all, i) => all + (amounts[i] ?? 0), 0);
  const shared = [...amounts];
  let left = rest;
  for (const [k, i] of others.entries()) {
    const share = sum ? (amounts[i] ?? 0) / sum : 1 / others.length;
    // The last one takes what rounding has left.
    const amount = k === others.length - 1 ? left : Math.min(left, scale.snap(rest * share));
    shared[i] = Number(amount.toFixed(10));
    left -= amount;
  }
  return shared;
}
