import { configSelectors } from '@/core/config/selectors';
import type { RootState } from '@/core/store/state';
import { fixFileUrls } from '../offlineFiles';

/**
 * What the store holds of a lesson, a course or a playlist, or its copy on this device. With a connection a copy stands in
 * until the back end has sent a newer record; without one it comes first, since its media are on the device too.
 */
export function recordOrCopy<Item extends object>(
  record: Item | undefined,
  copy: Item | null | undefined,
  state: RootState,
): Item | undefined {
  if (!copy || (record && configSelectors.isOnlineOrWeb(state))) return record;
  return fixFileUrls(copy);
}

/** Without a connection lists show what is on the device. In a tunnel those that have come stay as they are. */
export const showsCopies = (list: object, state: RootState): boolean =>
  !configSelectors.isOnlineOrWeb(state) && (configSelectors.isCutOff(state) || !Object.keys(list).length);

/** The learner's progress, with what only the device remembers. Both follow what the learner does and the back end says. */
export function withCopies<Item>(records: Record<string, Item>, copies: Record<string, Item>): Record<string, Item> {
  const missing = Object.entries(copies).filter(([id]) => !Object.hasOwn(records, id));
  return missing.length ? { ...records, ...Object.fromEntries(missing) } : records;
}
