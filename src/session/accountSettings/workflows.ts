import { toastActions } from '@/core/config/toast';
import { AppEventBus } from '@/core/eventBus';
import { carryOut, hasSucceeded } from '@/core/requests/loads';
import { call, put, select, take, takeInTurn, takeLeading } from '@/core/store/effects';
import { interactionQueue, trackingPlan } from '@/core/tracking/tracking';
import { clearLoginRedirect } from '../login/redirect';
import { enterSession, leaveSession } from '../login/sessionSteps';
import { logoutActions } from '../logout/actions';
import { unsentActions } from '../unsent/unsent';
import { userActions } from '../user/actions';
import { userSelectors } from '../user/selectors';
import { accountSettingsActions, linkAccountActions } from './actions';

const tellOfFailure = () => put(toastActions.showToast(true, __l10n.t('dialog.error.message')));

function* linkAccountSaga(action: ReturnType<typeof linkAccountActions.linkAccount>) {
  if (!hasSucceeded(yield* carryOut(action))) return;
  // The learner's record names the new account.
  yield* put(userActions.syncUser());
  // A learner who has left the form meanwhile stays where they are.
  if (__router.isShown('linkAccounts', {})) __router.navigate('accountSettings', {});
}

declare module '@/core/eventBus' {
  interface AppEvents {
    'account-switch': undefined;
  }
}

function* switchAccountSaga(action: ReturnType<typeof linkAccountActions.switchAccount>) {
  const outcome = yield* carryOut(action);
  if (!outcome) return;
  if (!hasSucceeded(outcome)) {
    yield* tellOfFailure();
    return;
  }
  AppEventBus.emit('account-switch');
  yield* call(leaveSession);
  if (yield* call(enterSession, outcome.payload.tokens, { redirect: false })) return;
  yield* tellOfFailure();
  __router.navigate('login', {});
}

function* deleteIndividualLearnerSaga(action: ReturnType<typeof accountSettingsActions.deleteIndividualLearner>) {
  const { id: userId, applicationId } = yield* select(userSelectors.getUser);
  const outcome = yield* carryOut(action);
  if (!outcome) return;
  if (!hasSucceeded(outcome)) {
    yield* tellOfFailure();
    return;
  }
  trackingPlan.deleteIndividualLearner();
  yield* put(logoutActions.userLogout(true, false));
  yield* take(logoutActions.userDidLogout);
  yield* put(unsentActions.forgetUnsent(userId));
  yield* call(interactionQueue.removeRecordsOf, { userId, applicationId });
  // Another tab may have been refused meanwhile, and keeps where the learner was.
  clearLoginRedirect();
}

/**
 * One after another: the picture that was chosen last stays, however slow the line. What still waits when the session ends
 * would become the next learner's.
 */
export function* avatarWatchers() {
  yield* takeInTurn(accountSettingsActions.updateAvatar, carryOut);
}

/** What the learner's own account is about. A switch ends one session and begins the next, so this outlasts both. */
export function* accountSettingsWatchers() {
  yield* takeLeading(linkAccountActions.linkAccount, linkAccountSaga);
  yield* takeLeading(linkAccountActions.switchAccount, switchAccountSaga);
  yield* takeLeading(accountSettingsActions.deleteIndividualLearner, deleteIndividualLearnerSaga);
}
