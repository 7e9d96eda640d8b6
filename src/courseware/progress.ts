import { original } from '@reduxjs/toolkit';
import { shallowEqual } from 'react-redux';
import { recordOf } from '@/core/utilities';
import type { UnlockPayloadItem } from './records';

/** What the back end calls a date: ISO 8601 text. */
export type DateText = string | null;

/** The back end's record, with these fields of the device's. */
export const withFields = <Progress extends object>(
  server: Progress,
  client: Progress,
  fields: readonly (keyof Progress)[],
): Progress => ({ ...server, ...Object.fromEntries(fields.map((field) => [field, client[field]])) });

/**
 * The records of a reducer's draft, for reading. A draft copies its whole map as soon as one record is read from it, and
 * a map of 20,000 lessons is not copied for nothing.
 */
export const stored = <Records extends object>(draft: Records) => original(draft as never) as unknown as Records;

/** Takes the back end's records over. One that says nothing new stays the same object, so that no screen renders. */
export function storeProgress<IdField extends string, Progress extends Record<IdField, string>>(
  records: Record<string, Progress>,
  received: Progress[],
  idField: IdField,
  merge = (_client: Progress, server: Progress): Progress => server,
): void {
  for (const server of received) {
    const client = recordOf(stored(records), server[idField]);
    const merged = client ? merge(client, server) : server;
    if (!shallowEqual(client, merged)) records[server[idField]] = merged;
  }
}

/** The same for copies on the device, which hold only what their lessons need. */
export const renewProgress: typeof storeProgress = (records, received, idField, merge) =>
  storeProgress(
    records,
    received.filter((server) => recordOf(stored(records), server[idField])),
    idField,
    merge,
  );

/** Notes of whom the back end knows no progress: that is an answer, too, and opens what no answer leaves unknown. */
export function noteAbsent(absent: Record<string, true>, askedIds: string[], receivedIds: string[]): void {
  const received = new Set(receivedIds);
  for (const id of askedIds) if (!received.has(id)) absent[id] = true;
}

export const now = () => new Date().toISOString();

type Unlockable = { unlocked: boolean; unlockedDate?: DateText };

/** The records whose lock changes, with their new lock. */
export function unlockProgress<Progress extends Unlockable>(
  progress: Record<string, Progress>,
  items: UnlockPayloadItem[],
): Record<string, Progress> {
  const changed: Record<string, Progress> = {};
  for (const { id, unlocked } of items) {
    const record = recordOf(progress, id);
    if (record && record.unlocked !== unlocked) changed[id] = { ...record, unlocked, unlockedDate: now() };
  }
  return changed;
}
