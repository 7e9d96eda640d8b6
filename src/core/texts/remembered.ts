/** Ignores a blocked storage: the app reports that later, and needs its language for it. */
function withStorage<T>(use: (storage: Storage) => T): T | undefined {
  try {
    return use(localStorage);
  } catch {
    return undefined;
  }
}

export const recall = (key: string) => withStorage((storage) => storage.getItem(key)) ?? undefined;
export const remember = (key: string, value: string) => withStorage((storage) => storage.setItem(key, value));
/** What was remembered as a list; an empty one where that can't be read. */
export function recallList<Item>(key: string): Item[] {
  try {
    const list = JSON.parse(recall(key) ?? '[]');
    return Array.isArray(list) ? list : [];
  } catch {
    return [];
  }
}
export const forget = (key: string) => withStorage((storage) => storage.removeItem(key));

/** A parameter of the page's address; addresses that route by their hash carry it there. */
export const readQueryParam = (param: string): string | undefined =>
  new URLSearchParams(location.search || location.hash.split('?')[1]).get(param) || undefined;

/** A parameter that holds beyond the visit whose address names it. A refused one gives nothing and changes nothing. */
export function rememberQueryParam(param: string, storageKey: string, isValid: (value: string) => boolean) {
  const given = readQueryParam(param);
  if (given) {
    if (!isValid(given)) return undefined;
    remember(storageKey, given);
    return given;
  }
  const kept = recall(storageKey);
  if (kept === undefined || isValid(kept)) return kept;
  forget(storageKey);
  return undefined;
}
