export const PROBE = '__storage_test__';

/** In milliseconds. Some browsers never answer at all. */
const PATIENCE = 10_000;

const CAUSES: Record<string, string> = {
  SecurityError: 'Access Denied to the storage',
  QuotaExceededError: 'The storage has no more space',
};

/** The page can't keep its state. */
export class StorageUnavailable extends Error {
  override message = 'StorageAvailabilityError';
}

function refuse(storeName: string, error: unknown): never {
  const cause = error instanceof Error || error instanceof DOMException ? CAUSES[error.name] : undefined;
  if (cause) console.error(`${storeName} Check: ${cause}`);
  else console.error(`${storeName} Check:`, error);
  throw new StorageUnavailable();
}

/** Storage that doesn't answer counts as refused. */
export async function answerOf<Answer>(storage: Promise<Answer>): Promise<Answer> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const silence = new Promise<never>((_, refuseIt) => {
    timer = setTimeout(() => refuseIt(new StorageUnavailable()), PATIENCE);
  });
  return Promise.race([storage, silence]).finally(() => clearTimeout(timer));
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
  await answerOf(probeIndexedDB()).catch((error) => refuse('indexedDB', error));
}
