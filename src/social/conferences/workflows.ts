import { carryOut } from '@/core/requests/loads';
import { takeLatest } from '@/core/store/effects';
import { conferenceActions } from './actions';

export function* conferenceWatchers() {
  yield* takeLatest(conferenceActions.fetchUpcomingConferences, carryOut);
}
