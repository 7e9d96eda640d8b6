import { put, takeEvery } from '@/core/store/effects';
import { coursewareLoadingActions } from './actions';

const isFailure = ({ type }: { type: string }) => type.includes('_FAILURE');

/** Any failed request ends the loading state of the catalogue. */
export function* stopLoadingOnFailure() {
  yield* takeEvery(isFailure, function* () {
    yield* put(coursewareLoadingActions.stopLoading());
  });
}
