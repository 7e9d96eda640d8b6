import type { RootState } from '@/core/store/state';
import { recordOf } from '@/core/utilities';
import { coveringFailure } from '@/courseware/failures';

type FailureOf = (state: RootState) => { code?: string; id?: string };

/** What screens read of the activities themselves. `idOf` gives the one that the learner looks at. */
export function activitySelectors<Item extends { title: string }>(
  itemsOf: (state: RootState) => Record<string, Item>,
  idOf: (navigation: RootState['navigation']) => string,
  failureOf: FailureOf,
) {
  const getItem = (id: string) => (state: RootState) => recordOf(itemsOf(state), id);
  const getCurrent = (state: RootState) => getItem(idOf(state.navigation))(state);
  return {
    getItem,
    getTitle: (state: RootState) => getCurrent(state)?.title ?? '',
    getFetchErrorCode(state: RootState) {
      const { code, id } = failureOf(state);
      return coveringFailure(code, [id, idOf(state.navigation)], getCurrent(state));
    },
  };
}
