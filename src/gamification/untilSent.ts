import { interactionQueue } from '@/core/tracking/interactionQueue';
import type { RecordOf } from '@/core/tracking/records';

/**
 * What is asked for while such an event is on its way may count it, or not. Nobody waits for ever, nor for what the back end
 * has refused.
 */
export async function untilSent(name: RecordOf<'event'>['name'], timeout: number): Promise<void> {
  if (!interactionQueue.getUnsent('event').some((event) => event.name === name)) return;
  await interactionQueue.waitForQueueEmpty({ timeout, minimum: 0, isBrief: true }).catch(() => undefined);
}
