/**
 * Returns a new array with the items in random order, by a Fisher–Yates shuffle from the end; the
 * argument stays unchanged.
 */
export function shuffled<Item>(items: readonly Item[]): Item[] {
  const result = [...items];
  for (let i = result.length - 1; i > 0; i--) {
    // j may equal i, so an item can also keep its place.
    const j = Math.floor(Math.random() * (i + 1));
    [result[i], result[j]] = [result[j] as Item, result[i] as Item];
  }
  return result;
}
