import { put, takeEvery } from '@/core/store/effects';
import { coursewareLoadingActions } from './actions';

const isFailure = ({ type }: { type: string }) => type.includes('_FAILURE');

/** Whatever failed, the catalogue no longer waits for it. */
export function* stopLoadingOnFailure() {
  yield* takeEvery(isFailure, function* () {
    yield* put(coursewareLoadingActions.stopLoading());
  });
}
