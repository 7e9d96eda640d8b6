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
  // The link in the mail may have met somebody else's session.
  if (yield* select(userSelectors.getId)) yield* call(leaveSession);
  return yield* call(enterSession, login.payload.tokens, { redirect: true });
}

export function* resetLostPasswordSaga(action: ReturnType<typeof resetLostPasswordActions.resetPassword>) {
  const { email, newPassword } = action.payload;
  if (!(yield* call(changePassword, action))) return;
  __router.removeFromAddress('email', 'secret');
  // Without them the form would wait for ever.
  __router.setReloadRoute('login', {});
  // The password is new all the same: the learner goes on where it is asked for.
  if (!(yield* call(signIn, email, newPassword))) __router.navigate('login', {}, true);
}

export function* sendResetMailSaga(action: ReturnType<typeof forgotPasswordActions.resetPassword>) {
  const isSent = hasSucceeded(yield* carryOut(action));
  if (isSent && __router.isShown('forgotPassword', {})) __router.changeAddress({ sent: 'true' });
}

export function* passwordRecoveryWatchers() {
  yield* takeLatest(forgotPasswordActions.resetPassword, sendResetMailSaga);
  yield* takeLatest(resetLostPasswordActions.resetPassword, resetLostPasswordSaga);
}
