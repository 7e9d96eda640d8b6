import type { Page } from '@playwright/test';
import { joinEntries } from '../src/core/store/entries';

type Slices = Record<string, unknown>;

/** What the app has saved in this browser for the learner of the device. */
export async function readSavedState(page: Page): Promise<Slices> {
  const entries = await page.evaluate(
    () =>
      new Promise<[IDBValidKey, unknown][]>((resolve) => {
        const opening = indexedDB.open('ks');
        // The app has not begun to save: it must find no database that it did not make.
        opening.onupgradeneeded = () => opening.transaction?.abort();
        opening.onerror = () => resolve([]);
        opening.onsuccess = () => {
          const entries: [IDBValidKey, unknown][] = [];
          const cursor = opening.result.transaction('state').objectStore('state').openCursor();
          cursor.onsuccess = () => {
            if (cursor.result) {
              entries.push([cursor.result.key, cursor.result.value]);
              cursor.result.continue();
            } else {
              opening.result.close();
              resolve(entries);
            }
          };
        };
      }),
  );
  // As `writeSavedState` left it
  if (!entries.some(([key]) => Array.isArray(key))) return Object.fromEntries(entries);
  const owner = entries.find(([key]) => key === 'owner')?.[1] ?? '';
  const own = entries.filter(([key]) => Array.isArray(key) && key[0] === owner);
  return joinEntries(
    own.map(([key, value]) => [(key as string[]).slice(1), value]),
    {},
  );
}

/**
 * Puts slices in place of the saved ones, as older versions of the app did. The app must not be running: open a plain
 * page of its origin before.
 */
export const writeSavedState = (page: Page, slices: Slices) =>
  page.evaluate(
    (entries) =>
      new Promise<void>((resolve, reject) => {
        const opening = indexedDB.open('ks', 1);
        opening.onerror = () => reject(opening.error);
        opening.onupgradeneeded = () => opening.result.createObjectStore('state');
        opening.onsuccess = () => {
          const transaction = opening.result.transaction('state', 'readwrite');
          const store = transaction.objectStore('state');
          store.clear();
          for (const [name, value] of Object.entries(entries)) store.put(value, name);
          transaction.oncomplete = () => {
            opening.result.close();
            resolve();
          };
        };
      }),
    slices,
  );

/** Keeps all tabs from writing until the function that it returns is called. */
export async function holdSavedState(page: Page): Promise<() => Promise<void>> {
  await page.evaluate(
    () =>
      new Promise<void>((resolve) => {
        const opening = indexedDB.open('ks');
        opening.onsuccess = () => {
          const store = opening.result.transaction('state', 'readwrite').objectStore('state');
          const hold = () => {
            if (!('isReleased' in globalThis)) store.get('').onsuccess = hold;
          };
          hold();
          resolve();
        };
      }),
  );
  return () => page.evaluate(() => void Object.assign(globalThis, { isReleased: true }));
}

/** Everything that the browser keeps for whoever sits down next. */
export async function keptInBrowser(page: Page) {
  const storage = await page.evaluate(() => JSON.stringify({ ...localStorage, ...sessionStorage }));
  const addresses = [page.url()];
  while (await page.evaluate(() => navigation?.canGoBack)) {
    await page.goBack();
    addresses.push(page.url());
  }
  return [storage, JSON.stringify(await readSavedState(page)), ...addresses].join('\n');
}
