/** What a measure found. One with a budget fails the bench above it. */
type Figure = { value: number; unit: string; atMost?: number };
export type Figures = Record<string, string | Figure>;

/** Prints the figures, and says whether all are within their budgets. */
export function report(figures: Figures): boolean {
  let isWithin = true;
  for (const [what, figure] of Object.entries(figures)) {
    if (typeof figure === 'string') {
      console.log(`  ${what}: ${figure}`);
      continue;
    }
    const { value, unit, atMost = Number.POSITIVE_INFINITY } = figure;
    const digits = value < 10 ? 2 : 0;
    const budget = atMost < Number.POSITIVE_INFINITY ? ` (at most ${atMost})` : '';
    console.log(`  ${what}: ${value.toFixed(digits)} ${unit}${budget}${value > atMost ? ' TOO MUCH' : ''}`);
    isWithin &&= value <= atMost;
  }
  return isWithin;
}
