import { featureFlagsWatchers } from '@/core/featureFlags/workflows';
import { requestWatchers } from '@/core/requests/workflows';
import { all, call } from '@/core/store/effects';
import { accountSettingsWatchers } from '@/session/accountSettings/workflows';
import { singleSignOnWatchers } from '@/session/login/singleSignOn';
import { sessionWatchers } from '@/session/login/workflows';
import { logoutWatchers } from '@/session/logout/workflows';
import { passwordRecoveryWatchers } from '@/session/passwordRecovery/workflows';
import { registrationWatchers } from '@/session/registration/workflows';
import { userWatchers } from '@/session/user/workflows';
import { lifecycleWatchers } from './lifecycle/workflows';
import { learnerPart } from './loadLearnerPart';
import { navigationWatchers } from './routes/workflows';
import { type WatcherList, watchForEachLearner, watchLists } from './watchLists';

/** What goes on whoever is signed in. */
const lastingWorkflows: WatcherList[] = [
  requestWatchers,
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
];

function* watchLearners() {
  const { learnerWorkflows } = yield* call(() => learnerPart);
  yield* call(watchForEachLearner, learnerWorkflows);
}

export function* rootSaga() {
  yield* all([call(watchLists, lastingWorkflows), call(watchLearners)]);
}
