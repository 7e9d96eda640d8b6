/*
 * Builds the actions of two screens: the check of an address with its invite code, and the
 * registration form that the code opens. Each `load` is spread in, so that `registerActions` also
 * holds a success and a failure for every request, which the reducers and sagas listen to. Both
 * requests for settings pass their reply through `readSettings`. `registerWithInviteCode` depends
 * on them, because it reads the application from the store and not from its caller.
 */
import { inSteps, load } from '@/core/requests/loads';
import { pathTo } from '@/core/requests/paths';
import { actionCreator } from '@/core/store/actions';
import { type LoginToken, withTokens } from '../login/actions';
import type { RegistrationSettings } from './state';

type Registration = { tokens: LoginToken[]; email: string };

/**
 * Merged into the shared interface for the compiler only. At run time nothing in these types
 * checks a reply, so the settings go through `readSettings`.
 */
declare module '@/core/requests/endpoints' {
  interface Replies {
    'api/authentication/invite-check': RegistrationSettings;
    'api/authentication/invite-settings': RegistrationSettings;
    'api/register/app-user': Registration;
  }
}

/** Nobody can register with a reply that names no application. */
function readSettings(reply: RegistrationSettings): RegistrationSettings {
  // An empty list of fields passes, a missing one throws: the selectors filter `fields` without
  // asking whether it is there. The entries themselves are not checked.
  if (!reply.applicationId || !Array.isArray(reply.fields)) throw new Error('The reply says nothing of a registration');
  return reply;
}

export const inviteCodeSignUpActions = {
  verifyInviteCodeSignUp: actionCreator('VERIFY_INVITE_CODE_SIGN_UP', (email: string, inviteCode: string) => ({
    email,
    inviteCode,
  })),
  /** There is an account with the address already. */
  verifyEmailExists: actionCreator('VERIFY_EMAIL_EXISTS'),
  reset: actionCreator('VERIFY_INVITE_CODE_SIGN_UP_RESET'),
};

/** The code of learners whom their organisation has invited by name. They have signed in with a password before. */
export const INVITED = 'invited';

/**
 * One of the two loads of settings has to succeed before `registerWithInviteCode`, whose `appId`
 * comes from what they left in `register`.
 */
export const registerActions = {
  ...load(
    'checkInviteCode',
    'CHECK_INVITE_CODE',
    (inviteCode: string) => ({ inviteCode }),
    ({ inviteCode }) => ({
      method: 'POST for anyone',
      uri: pathTo('api/authentication/invite-check'),
      onlyNewest: true,
      data: { code: inviteCode, locale: __l10n.language },
    }),
    readSettings,
  ),
  ...load(
    'fetchInviteCodeSettings',
    'FETCH_INVITE_CODE_SETTINGS',
    (applicationId: string) => ({ applicationId }),
    ({ applicationId }) => ({
      method: 'POST for anyone',
      uri: pathTo('api/authentication/invite-settings'),
      onlyNewest: true,
      data: { applicationId, locale: __l10n.language },
    }),
    readSettings,
  ),
  ...load(
    'registerWithInviteCode',
    'REGISTER_WITH_INVITE_CODE',
    (inviteCode: string, fields: Record<string, unknown>) => ({ inviteCode, fields }),
    inSteps(({ inviteCode, fields }, { register }) => ({
      method: 'POST for anyone',
      uri: pathTo('api/register/app-user'),
      data: { appId: register.registrationSettings.applicationId, codeUsed: inviteCode, fields },
    })),
    (reply: Registration) => withTokens(reply),
  ),
  /** Adds the course that a registration link names. Whoever can, answers with `selfEnrollCompleted`. */
  selfEnroll: actionCreator('SELF_ENROLL', (courseId: string) => ({ courseId })),
  selfEnrollCompleted: actionCreator('SELF_ENROLL_COMPLETED', () => ({})),
};
