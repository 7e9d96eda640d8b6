import type { Page } from '@playwright/test';

type Slices = Record<string, unknown>;

/** The slices that the app has saved in this browser. */
export const readSavedState = (page: Page) =>
  page.evaluate(
    () =>
      new Promise<Slices>((resolve) => {
        const opening = indexedDB.open('ks');
        // The app has not begun to save: it must find no database that it did not make.
        opening.onupgradeneeded = () => opening.transaction?.abort();
        opening.onerror = () => resolve({});
        opening.onsuccess = () => {
          const slices: Slices = {};
          const cursor = opening.result.transaction('state').objectStore('state').openCursor();
          cursor.onsuccess = () => {
            if (cursor.result) {
              slices[String(cursor.result.key)] = cursor.result.value;
              cursor.result.continue();
            } else {
              opening.result.close();
              resolve(slices);
            }
          };
        };
      }),
  );

/** Puts slices in place of the saved ones. The app must not be running: open a plain page of its origin before. */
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
