import { vi } from 'vitest';
import { interactionQueue } from '@/core/tracking/interactionQueue';
import type { InteractionQueueElement } from '@/core/tracking/interactionStore';
import type { LearningRecord } from '@/core/tracking/records';
import { createLedger } from '@/core/tracking/uncounted';

/**
 * What the learner has done and the back end doesn't know yet. Only what a test is about needs to be there. With `accept` the
 * back end has it, and may not have counted it.
 */
export function leaveUncounted(records: object[]): { accept: () => void } {
  const ledger = createLedger();
  const ids = records.map((_record, i) => `record-${i}`);
  for (const [i, id] of ids.entries()) {
    const toPost = { ...records[i], ClientId: id } as LearningRecord;
    ledger.add({ id, toPost, serverErrors: 0, startedWorking: 0, priority: 0, order: '' });
  }
  const pick = (elements: InteractionQueueElement[], types: string[]) =>
    elements.map(({ toPost }) => toPost).filter(({ type }) => types.includes(type)) as never[];
  vi.spyOn(interactionQueue, 'getUnsent').mockImplementation((...types) => pick(ledger.waiting(), types));
  vi.spyOn(interactionQueue, 'getUncounted').mockImplementation((reply, askedAt, ...types) =>
    pick(ledger.uncounted(reply, askedAt), types),
  );
  vi.spyOn(interactionQueue, 'setCounted').mockImplementation((reply, counted, askedAt) => {
    const shown = counted.map(({ ClientId = '' }) => ClientId);
    ledger.count(reply, shown, askedAt);
  });
  return { accept: () => ledger.accept(ids) };
}
