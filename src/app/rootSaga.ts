/*
 * Starts the app's long-running watchers side by side, in two groups. The lists in
 * lastingWorkflows go to watchLists, while the watchers that come with the features go to
 * watchForEachLearner. New watchers belong in the first group only if they must run whoever is
 * signed in.
 */
import type { WatcherList } from '@/core/feature';
import { featureFlagsWatchers } from '@/core/featureFlags/workflows';
import { loadWatchers } from '@/core/requests/loads';
import { requestWatchers } from '@/core/requests/workflows';
import { all, call } from '@/core/store/effects';
import { accountSettingsWatchers } from '@/session/accountSettings/workflows';
import { singleSignOnWatchers } from '@/session/login/singleSignOn';
import { sessionWatchers } from '@/session/login/workflows';
import { logoutWatchers } from '@/session/logout/workflows';
import { passwordRecoveryWatchers } from '@/session/passwordRecovery/workflows';
import { registrationWatchers } from '@/session/registration/workflows';
import { userWatchers } from '@/session/user/workflows';
import { returnWatchers } from './lifecycle/returning';
import { lifecycleWatchers } from './lifecycle/workflows';
import { featureWatchers } from './loadFeatures';
import { navigationWatchers } from './routes/workflows';
import { watchForEachLearner, watchLists } from './watchLists';

/** What goes on whoever is signed in. */
export const lastingWorkflows: WatcherList[] = [
  requestWatchers,
  loadWatchers,
  featureFlagsWatchers,
  userWatchers,
  sessionWatchers,
  singleSignOnWatchers,
  passwordRecoveryWatchers,
  registrationWatchers,
  logoutWatchers,
  accountSettingsWatchers,
  navigationWatchers,
  lifecycleWatchers,
  returnWatchers,
];

export function* rootSaga() {
  // Both calls start together: one after the other, the second would have to wait until the first
  // had returned.
  yield* all([call(watchLists, lastingWorkflows), call(watchForEachLearner, featureWatchers)]);
}
