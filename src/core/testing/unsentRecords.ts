import { vi } from 'vitest';
import { interactionQueue } from '@/core/tracking/interactionQueue';

/** What the learner has done and the back end doesn't know yet. Only what a test is about needs to be there. */
export function leaveUnsent(records: object[]): void {
  const unsent = records as ReturnType<typeof interactionQueue.getUnsentSince>;
  vi.spyOn(interactionQueue, 'getUnsentSince').mockImplementation(
    (_time, ...types) => unsent.filter(({ type }) => types.includes(type as never)) as never,
  );
}
