/*
 * Builds the selectors for one kind of activity from functions that find its items, its last fetch
 * failure and what may lock it. A fetch failure is considered first, and a lock is looked up only
 * when there is none to report and the item is known.
 */
import type { RootState } from '@/core/store/state';
import { recordOf } from '@/core/utilities';
import { coveringFailure } from '@/courseware/failures';
import { getLockFailure } from '@/courseware/lessons/activities';

type FailureOf = (state: RootState) => { code?: string; id?: string };

type Activity = { id: string; title: string; courseId: string; prerequisites?: string[] };

/** What screens read of the activities themselves. */
export function activitySelectors<Item extends Activity>(
  itemsOf: (state: RootState) => Record<string, Item>,
  failureOf: FailureOf,
  /** What may hold it closed. */
  lockOf: (item: Item) => Partial<Activity> = (item) => item,
) {
  const getItem = (id: string) => (state: RootState) => recordOf(itemsOf(state), id);
  return {
    getItem,
    getTitle: (state: RootState, { id }: { id: string }) => getItem(id)(state)?.title,
    getFetchErrorCode(state: RootState, id: string) {
      const { code, id: failedId } = failureOf(state);
      const item = getItem(id)(state);
      // The state names one failed id, so a code that belongs to another activity is dropped
      // before it can count against this one.
      const failure = coveringFailure(id === failedId ? code : undefined, item);
      return failure ?? (item && getLockFailure(lockOf(item), state));
    },
  };
}
