/*
 * Checks that the storage probe cleans up after itself, and that a refusal by local storage or by
 * the database ends in the same error with a fitting line in the console.
 */
import 'fake-indexeddb/auto';
import { expect, test, vi } from 'vitest';
import { checkStorageAvailability, PROBE } from './storageCheck';

test('usable storage passes and keeps no trace of the check', async () => {
  const traces = async () => [...Object.keys(localStorage), ...(await indexedDB.databases()).map(({ name }) => name)];
  await checkStorageAvailability();
  // The check doesn't wait for its database to be deleted, so the trace may outlast it for a
  // moment.
  await vi.waitFor(async () => expect(await traces()).not.toContain(PROBE));
});

test.each([
  ['SecurityError', 'local-storage Check: Access Denied to the storage'],
  ['QuotaExceededError', 'local-storage Check: The storage has no more space'],
])('local storage that answers %s fails the check before the database is tried', async (name, message) => {
  const log = vi.spyOn(console, 'error').mockReturnValue();
  const open = vi.spyOn(indexedDB, 'open');
  vi.spyOn(Storage.prototype, 'setItem').mockImplementation(() => {
    throw new DOMException('', name);
  });
  await expect(checkStorageAvailability()).rejects.toThrow('StorageAvailabilityError');
  expect(log).toHaveBeenCalledWith(message);
  // The failure of local storage throws at once, so the probe database is never opened.
  expect(open).not.toHaveBeenCalledWith(PROBE);
});

test('a browser that refuses databases fails the check', async () => {
  const log = vi.spyOn(console, 'error').mockReturnValue();
  const error = new Error('no databases here');
  // A throw inside the promise's executor becomes a rejection. The name "Error" has no cause of
  // its own, so the error itself is logged.
  vi.spyOn(indexedDB, 'open').mockImplementation(() => {
    throw error;
  });
  await expect(checkStorageAvailability()).rejects.toThrow('StorageAvailabilityError');
  expect(log).toHaveBeenCalledWith('indexedDB Check:', error);
});
