/*
 * Plays a list that changes while `readPage` reads it, in 300 repeatable runs. Each run must come
 * to an end, hold no id twice and hold each first item that was not deleted, in order.
 */
import { expect, test } from 'vitest';
import { begun, hasNextPage, readPage } from './pages';

const pageSize = 5;

/** The same run of chances each time. */
function chances(seed: number) {
  let state = seed;
  return (below: number) => {
    // The product stays below 2^53, so it is exact and a failing seed can be run again.
    state = (state * 48_271) % 2_147_483_647;
    return state % below;
  };
}

test('a list that is read while others delete and add, the newest first, is whole in the end', () => {
  for (let seed = 1; seed <= 300; seed++) {
    const chance = chances(seed);
    // Seed 1 gives 48271 % 40 = 31 here, so 41 items with the ids 1000 down to 960.
    let there = Array.from({ length: 10 + chance(40) }, (_, i) => 1000 - i);
    let list = { items: [] as { id: number }[], reading: begun };
    const read = (page: number) => {
      const items = there.slice(pageSize * (page - 1), pageSize * page).map((id) => ({ id }));
      list = readPage(list.items, list.reading, page, pageSize, { items, totalCount: there.length });
    };
    read(1);
    for (let step = 0; step < 60 && hasNextPage(list.reading, pageSize); step++) {
      if (step < 8 && !chance(3)) {
        // On an emptied list the index is NaN, which `splice` takes as 0, and nothing goes.
        for (let gone = chance(9); gone > 0; gone--) there.splice(chance(there.length), 1);
        // Up to three new ids, such as 2010, 2009 and 2008 in step 1: unique, above the old ones
        // and newest first.
        const added = Array.from({ length: chance(4) }, (_, i) => 2000 + 10 * step - i);
        there = [...added, ...there];
        // The learner comes back to the app.
        if (!chance(3)) read(1);
      }
      read(list.reading.nextPage);
    }
    const ids = list.items.map(({ id }) => id);
    expect(hasNextPage(list.reading, pageSize), `${seed} ends`).toBe(false);
    expect(new Set(ids).size, `${seed} repeats`).toBe(ids.length);
    const oldest = there.filter((id) => id <= 1000);
    expect(
      ids.filter((id) => oldest.includes(id)),
      `${seed} leaves out`,
    ).toEqual(oldest);
  }
});
