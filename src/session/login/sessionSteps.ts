import { hasSucceeded, waitForOutcome } from '@/core/requests/loads';
import { put, take } from '@/core/store/effects';
import { logoutActions } from '../logout/actions';
import { type LoginToken, type SessionOptions, sessionActions } from './actions';

/** Asks the server about a username. Whose company signs its learners in itself is on the way there by then. */
export function* verifyUsername(username: string) {
  const outcome = yield* waitForOutcome(sessionActions.userVerify(username));
  if (hasSucceeded(outcome) && outcome.payload.companyId) {
    const { companyId, openSsoExternally = false } = outcome.payload;
    yield* put(sessionActions.redirectToSSO(companyId, openSsoExternally));
  }
  return outcome;
}

/** What every way in does with the tokens that it got. Whether they have signed the learner in. */
export function* enterSession(tokens: LoginToken[], options: SessionOptions) {
  yield* put(sessionActions.sessionLogin(tokens, options));
  const { type } = yield* take([sessionActions.sessionLoginSuccess, sessionActions.sessionLoginFailure]);
  return type === sessionActions.sessionLoginSuccess.type;
}

/** Ends the session of whoever was here before, so that nothing of theirs meets the next learner. */
export function* leaveSession() {
  yield* put(logoutActions.userLogout(false, false, 'replaced'));
  yield* take(logoutActions.userDidLogout);
}
