const PROBE = '__storage_test__';

const CAUSES: Record<string, string> = {
  SecurityError: 'Access Denied to the storage',
  QuotaExceededError: 'The storage has no more space',
};

function refuse(storeName: string, error: unknown): never {
  const cause = error instanceof Error || error instanceof DOMException ? CAUSES[error.name] : undefined;
  if (cause) console.error(`${storeName} Check: ${cause}`);
  else console.error(`${storeName} Check:`, error);
  throw new Error('StorageAvailabilityError');
}

function probeIndexedDB(): Promise<void> {
  return new Promise((usable, failed) => {
    const request = indexedDB.open(PROBE);
    request.onerror = () => failed(request.error);
    request.onsuccess = () => {
      request.result.close();
      indexedDB.deleteDatabase(PROBE);
      usable();
    };
  });
}

/** Resolves when the page may keep its state: private windows, blocked storage and full disks refuse it. */
export async function checkStorageAvailability(): Promise<void> {
  try {
    localStorage.setItem(PROBE, PROBE);
    localStorage.removeItem(PROBE);
  } catch (error) {
    refuse('local-storage', error);
  }
  await probeIndexedDB().catch((error) => refuse('indexedDB', error));
}
