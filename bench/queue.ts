/*
 * Measures how many learning records a second go into the interaction store and come out again,
 * and sets the way in beside plain writes to a small database with one index. Each round writes,
 * stores and takes the same 500 records in that order and leaves both sides empty for the next.
 * The medians over the rounds become the figures. The first import puts an in-memory IndexedDB on
 * the global object, so this runs without a browser.
 */
import 'fake-indexeddb/auto';
import { openDB } from 'idb';
import { createInteractionStore } from '@/core/tracking/interactionStore';
import type { LearningRecord } from '@/core/tracking/records';
import type { Figures } from './figures';
import { median } from './pages';

const RECORDS = 500;
const ROUNDS = 9;

const interactionStore = createInteractionStore();
const owner = { userId: 'learner', applicationId: 'organisation' };
const record = (i: number): LearningRecord => ({
  type: 'view',
  name: `Screen ${i}`,
  duration: i,
  timestamp: 1_790_000_000_000 + i,
  ClientId: `record-${i}`,
});

/** Brings the records that were handled in a second. */
async function pace(handle: () => Promise<unknown>): Promise<number> {
  const start = performance.now();
  await handle();
  // Counts RECORDS whatever the callback did, so a callback has to handle exactly that many: 500
  // in 250 ms give 1000 * 500 / 250 = 2000.
  return (1000 * RECORDS) / (performance.now() - start);
}

/** How fast learning records get into the queue and out of it, beside bare writes to the same kind of database. */
export async function queue(): Promise<Figures> {
  const bare = await openDB('bare', 1, {
    upgrade: (db) => void db.createObjectStore('elements', { keyPath: 'id' }).createIndex('order', 'order'),
  });
  const numbers = Array.from({ length: RECORDS }, (_, i) => i);
  const rounds = { bare: [] as number[], stored: [] as number[], taken: [] as number[] };
  for (let round = 0; round < ROUNDS; round++) {
    const write = async () => {
      for (const i of numbers) await bare.put('elements', { id: `record-${i}`, order: String(i), toPost: record(i) });
    };
    const store = async () => {
      for (const i of numbers) await interactionStore.enqueue({ id: `record-${i}`, toPost: record(i), ...owner });
    };
    const empty = async () => {
      // Each batch is removed before the next is asked for, and an empty one ends the loop.
      for (let batch = await interactionStore.takeBatch(20, owner); batch.length; ) {
        await interactionStore.remove(batch.map(({ id }) => id));
        batch = await interactionStore.takeBatch(20, owner);
      }
    };
    rounds.bare.push(await pace(write));
    rounds.stored.push(await pace(store));
    rounds.taken.push(await pace(empty));
    // Without this, later rounds would overwrite existing ids instead of adding new ones.
    await bare.clear('elements');
  }
  const [written, stored, taken] = [median(rounds.bare), median(rounds.stored), median(rounds.taken)];
  return {
    'records stored in a second': { value: stored, unit: '' },
    'bare writes beside one of them': { value: written / stored, unit: 'times', atMost: 1.5 },
    'records sent on in a second': { value: taken, unit: '' },
  };
}
