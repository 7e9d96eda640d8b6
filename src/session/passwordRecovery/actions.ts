/*
 * Declares the actions and requests behind the two mails and the new password. Each load call ties
 * a start action to its request and to the success and failure actions that the reducers answer.
 * All four requests are POSTs for anyone, since the learner has no session yet.
 */
import { inSteps, load } from '@/core/requests/loads';
import { pathTo } from '@/core/requests/paths';
import { actionCreator } from '@/core/store/actions';
import { type LoginResponse, withTokens } from '../login/actions';

/**
 * The reducers use only the fact that these requests succeeded, not what the replies hold.
 */
declare module '@/core/requests/endpoints' {
  interface Replies {
    'api/email/magic-link': unknown;
    'api/v2/email/forgot-password': unknown;
    'api/users/reset-password': unknown;
  }
}

/**
 * Shared by setting an address and sending to it, so one reducer can read the payloads of both
 * mails.
 */
const forEmail = (email: string) => ({ email });

/** Mail with a link that signs the learner in. */
export const magicLinkActions = {
  updateEmail: actionCreator('UPDATE_EMAIL', forEmail),
  ...load('sendMagicLink', 'SEND_MAGIC_LINK', forEmail, (data) => ({
    method: 'POST for anyone',
    uri: pathTo('api/email/magic-link'),
    onlyNewest: true,
    data,
    // A refusal may name the company that signs the learner in.
    overrideErrorMessage: false,
  })),
};

/** Mail with a link to a new password. */
export const forgotPasswordActions = {
  setEmail: actionCreator('SET_EMAIL', forEmail),
  ...load(
    'resetPassword',
    'RESET_PASSWORD',
    forEmail,
    inSteps(({ email }) => ({
      method: 'POST for anyone',
      uri: pathTo('api/v2/email/forgot-password'),
      data: { email, source: 'WEB' },
      overrideErrorMessage: false,
    })),
  ),
};

/**
 * Its resetPassword sends the new password with the token, the one of forgotPasswordActions only
 * asks for the mail. Their action types differ, so neither reducer answers the other's.
 */
export const resetLostPasswordActions = {
  /** What the link of the mail holds. */
  setParams: actionCreator('SET_PARAMS', (email: string, token: string) => ({ email, token })),
  ...load(
    'resetPassword',
    'RESET_LOST_PASSWORD',
    (email: string, token: string, newPassword: string) => ({ email, token, newPassword }),
    inSteps(({ email, token, newPassword }) => ({
      method: 'POST for anyone',
      uri: pathTo('api/users/reset-password'),
      data: { email, token, password: newPassword },
    })),
  ),
  ...load(
    'login',
    'RESET_LOST_PASSWORD_LOGIN',
    (username: string, password: string) => ({ username, password }),
    inSteps((data) => ({ method: 'POST for anyone', uri: pathTo('api/login/learner'), data })),
    (reply: LoginResponse) => withTokens(reply),
  ),
};
