import { endpoints } from '@/core/requests/endpoints';
import { inSteps, load } from '@/core/requests/loads';
import { actionCreator } from '@/core/store/actions';
import type { LoginToken } from '../login/actions';

declare module '@/core/requests/endpoints' {
  interface Replies {
    switchAccount: { tokens: LoginToken[] };
    changePassword: unknown;
  }
}

/** The learner's accounts in other organisations. */
export const linkAccountActions = {
  ...load(
    'linkAccount',
    'LINK_ACCOUNT',
    (login: string, password: string) => ({ login, password }),
    inSteps((data) => ({ method: 'POST', uri: endpoints.linkAccount(), data })),
  ),
  clearLinkAccountError: actionCreator('CLEAR_LINK_ACCOUNT_ERROR'),
  ...load(
    'switchAccount',
    'SWITCH_ACCOUNT',
    (userId: string) => ({ userId }),
    inSteps(({ userId }) => ({ method: 'POST', uri: endpoints.switchAccount(), data: { otherUserId: userId } })),
    (reply) => {
      // Only with them there is another session to go to.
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
    inSteps(() => ({ method: 'DELETE', uri: endpoints.users() })),
  ),
  /** An empty address removes the picture. */
  ...load(
    'updateAvatar',
    'UPDATE_AVATAR',
    (avatarUrl: string) => ({ avatarUrl }),
    inSteps((data) => ({ method: 'PATCH', uri: endpoints.updateAvatar(), data })),
  ),
};
