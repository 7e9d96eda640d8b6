import { carryOut, hasSucceeded } from '@/core/requests/loads';
import { call, select, takeLatest } from '@/core/store/effects';
import { enterSession, leaveSession } from '../login/sessionSteps';
import { userSelectors } from '../user/selectors';
import { forgotPasswordActions, resetLostPasswordActions } from './actions';

/** Whether the password is new, perhaps since a try whose answer was lost: the link works only once. */
function* changePassword(action: ReturnType<typeof resetLostPasswordActions.resetPassword>) {
  const { email, newPassword } = action.payload;
  const isUnanswered = yield* select(({ resetPassword }) => resetPassword.isUnanswered);
  if (isUnanswered && hasSucceeded(yield* carryOut(resetLostPasswordActions.login(email, newPassword)))) return true;
  return hasSucceeded(yield* carryOut(action));
}

/** Whether the new password signs the learner in. */
function* signIn(email: string, password: string) {
  const login = yield* carryOut(resetLostPasswordActions.login(email, password));
  if (!hasSucceeded(login)) return false;
  // Somebody else may be signed in on the device where the link was opened.
  if (yield* select(userSelectors.getId)) yield* call(leaveSession);
  return yield* call(enterSession, login.payload.tokens, { redirect: true });
}

function* resetLostPasswordSaga(action: ReturnType<typeof resetLostPasswordActions.resetPassword>) {
  const { email, newPassword } = action.payload;
  if (!(yield* call(changePassword, action))) return;
  __router.removeFromAddress('email', 'secret');
  // A reload leads to the sign-in form: without `email` and `secret` this screen would wait for ever.
  __router.setReloadRoute('login', {});
  // The password has been changed, so the learner can sign in with it by hand.
  if (!(yield* call(signIn, email, newPassword))) __router.navigate('login', {}, true);
}

function* sendResetMailSaga(action: ReturnType<typeof forgotPasswordActions.resetPassword>) {
  const isSent = hasSucceeded(yield* carryOut(action));
  if (isSent && __router.isShown('forgotPassword', {})) __router.changeAddress({ sent: 'true' });
}

export function* passwordRecoveryWatchers() {
  yield* takeLatest(forgotPasswordActions.resetPassword, sendResetMailSaga);
  yield* takeLatest(resetLostPasswordActions.resetPassword, resetLostPasswordSaga);
}
