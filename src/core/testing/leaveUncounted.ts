import { vi } from 'vitest';
import { interactionQueue } from '@/core/tracking/interactionQueue';
import type { InteractionQueueElement } from '@/core/tracking/interactionStore';
import type { LearningRecord } from '@/core/tracking/records';
import { createLedger } from '@/core/tracking/uncounted';

/**
 * What the learner has done and the back end doesn't know yet. Only what a test is about needs to be there. With `take` the
 * back end has it, and may not have counted it.
 */
export function leaveUnsent(records: object[]): { take: () => void } {
  const ledger = createLedger();
  const ids = records.map((_record, i) => `record-${i}`);
  for (const [i, id] of ids.entries()) {
    const toPost = { ...records[i], ClientId: id } as LearningRecord;
    ledger.add({ id, toPost, serverErrors: 0, startedWorking: 0, priority: 0, order: '' });
  }
  const pick = (elements: InteractionQueueElement[], types: string[]) =>
    elements.map(({ toPost }) => toPost).filter(({ type }) => types.includes(type)) as never[];
  vi.spyOn(interactionQueue, 'getUnsent').mockImplementation((...types) => pick(ledger.waiting(), types));
  vi.spyOn(interactionQueue, 'getUncounted').mockImplementation((account, askedAt, ...types) =>
    pick(ledger.uncounted(account, askedAt), types),
  );
  vi.spyOn(interactionQueue, 'setCounted').mockImplementation((account, counted, askedAt) => {
    const shown = counted.map(({ ClientId = '' }) => ClientId);
    ledger.count(account, shown, askedAt);
  });
  return { take: () => ledger.take(ids) };
}
