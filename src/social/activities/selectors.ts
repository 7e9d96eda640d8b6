import type { RootState } from '@/core/store/state';
import { recordOf } from '@/core/utilities';
import { coveringFailure } from '@/courseware/failures';
import { getLockFailure } from '@/courseware/lessons/activities';

type FailureOf = (state: RootState) => { code?: string; id?: string };

type Activity = { id: string; title: string; courseId: string; prerequisites?: string[] };

/** What screens read of the activities themselves. `idOf` gives the one that the learner looks at. */
export function activitySelectors<Item extends Activity>(
  itemsOf: (state: RootState) => Record<string, Item>,
  idOf: (navigation: RootState['navigation']) => string,
  failureOf: FailureOf,
  /** What may hold it closed. */
  lockOf: (item: Item) => Partial<Activity> = (item) => item,
) {
  const getItem = (id: string) => (state: RootState) => recordOf(itemsOf(state), id);
  const getCurrent = (state: RootState) => getItem(idOf(state.navigation))(state);
  return {
    getItem,
    getTitle: (state: RootState) => getCurrent(state)?.title ?? '',
    getFetchErrorCode(state: RootState) {
      const { code, id } = failureOf(state);
      const item = getCurrent(state);
      const failure = coveringFailure(id === idOf(state.navigation) ? code : undefined, item);
      return failure ?? (item && getLockFailure(lockOf(item), state));
    },
  };
}
