/*
 * Mirrors the three actions of one load in the store of unsent words: the request marks them as
 * being saved, a success removes them, and a failure keeps them with its message.
 */
import { describeFailure, type KsErrorResponse } from '@/core/requests/errors';
import { type Asking, hasSucceeded, type Outcome } from '@/core/requests/loads';
import type { Action } from '@/core/store/actions';
import { put, select, takeEvery } from '@/core/store/effects';
import { userSelectors } from '../user/selectors';
import { type Place, unsentActions } from './unsent';

/** Keeps what a load sends until the back end has taken it. `read` tells what that is, and where it was written. */
export function keepUntilTaken<AskedFor, Words>(
  { type }: { type: string } & ((...args: never[]) => Asking<string, AskedFor>),
  read: (askedFor: AskedFor) => [place: Place<Words>, words: Words],
) {
  const isOfLoad = (action: Action) => [type, `${type}_SUCCESS`, `${type}_FAILURE`].includes(action.type);
  // Every action gets a run of its own, so words from several places can be on their way at once.
  return takeEvery(isOfLoad, function* follow(action) {
    const learnerId = yield* select(userSelectors.getId);
    if (action.type === type) {
      yield* put(unsentActions.sendUnsent(learnerId, ...read(action.payload as AskedFor)));
      return;
    }
    const { askedFor, payload } = action as Outcome<string, AskedFor>;
    // The reply is matched to its words by place alone, so `read` must give the same place for the
    // same `askedFor`. `keepUnsent` without words then deletes the entry.
    const [place] = read(askedFor);
    yield* put(
      hasSucceeded(action)
        ? unsentActions.keepUnsent(learnerId, place)
        : unsentActions.unsentRefused(
            learnerId,
            place,
            describeFailure(payload as KsErrorResponse | undefined).message,
          ),
    );
  });
}
