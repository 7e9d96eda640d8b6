/*
 * Defines the actions of the account settings and the requests behind them. Each `load` is spread
 * into its object and brings a start action with its success and failure, which the reducer
 * answers. The function in `inSteps` turns what the start action carries into a method, an address
 * and data.
 */
import { inSteps, load } from '@/core/requests/loads';
import { pathTo } from '@/core/requests/paths';
import { actionCreator } from '@/core/store/actions';
import type { LoginToken } from '../login/actions';

/**
 * Merges the reply types into the shared interface, by address. They are checked by the compiler
 * only, which is why the reply to a switch is still tested for tokens when it arrives. `unknown`
 * keeps code from reading a reply without checking it first.
 */
declare module '@/core/requests/endpoints' {
  interface Replies {
    'api/accounts/link-account': unknown;
    'api/accounts/switch-account': { tokens: LoginToken[] };
    'api/users': unknown;
    'api/users/me/avatar': unknown;
    'api/users/changePassword': unknown;
  }
}

/** The learner's accounts in other organisations. */
export const linkAccountActions = {
  ...load(
    'linkAccount',
    'LINK_ACCOUNT',
    (login: string, password: string) => ({ login, password }),
    inSteps((data) => ({ method: 'POST', uri: pathTo('api/accounts/link-account'), data })),
  ),
  clearLinkAccountError: actionCreator('CLEAR_LINK_ACCOUNT_ERROR'),
  ...load(
    'switchAccount',
    'SWITCH_ACCOUNT',
    (userId: string) => ({ userId }),
    inSteps(({ userId }) => ({
      method: 'POST',
      uri: pathTo('api/accounts/switch-account'),
      data: { otherUserId: userId },
    })),
    (reply) => {
      // Without tokens no other session can begin: that is a failure.
      if (!reply.tokens?.length) throw new Error('The switch brought no tokens');
      return reply;
    },
  ),
};

export const accountSettingsActions = {
  updateDownloadOverData: actionCreator('UPDATE_DOWNLOADOVERDATA', (value: boolean) => ({ value })),
  /** Null follows the device's language. */
  setLanguage: actionCreator('SET_LANGUAGE', (locale: string | null) => ({ locale })),
  ...load(
    'deleteIndividualLearner',
    'DELETE_INDIVIDUAL_LEARNER',
    () => ({}),
    inSteps(() => ({ method: 'DELETE', uri: pathTo('api/users') })),
  ),
  /** An empty address removes the picture. */
  ...load(
    'updateAvatar',
    'UPDATE_AVATAR',
    (avatarUrl: string) => ({ avatarUrl }),
    inSteps((data) => ({ method: 'PATCH', uri: pathTo('api/users/me/avatar'), data })),
  ),
};
