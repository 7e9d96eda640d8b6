import { actionCreator } from '@/core/store/actions';

export enum LogoutActionType {
  USER_LOGOUT = 'USER_LOGOUT',
  USER_DID_LOGOUT = 'USER_DID_LOGOUT',
  USER_LOGOUT_SSO_SUCCESS = 'USER_LOGOUT_SSO_SUCCESS',
  USER_LOGOUT_SSO_FAILURE = 'USER_LOGOUT_SSO_FAILURE',
  OPEN_LOGOUT_DIALOG = 'OPEN_LOGOUT_DIALOG',
  CLOSE_LOGOUT_DIALOG = 'CLOSE_LOGOUT_DIALOG',
}

declare module '@/core/requests/endpoints' {
  interface Replies {
    'api/manage/single-use-token': { value?: string };
  }
}

export const logoutActions = {
  /**
   * The one way to sign out. `waitSyncInteractions` first sends what the learner did. Without a `cause` somebody has asked
   * for it. "elsewhere": another tab of this browser has signed out, and what the tabs share is its business. "refused":
   * the back end has ended the session, and the learner wants to go on where they are. "replaced": a new session takes its
   * place, often of the same learner.
   */
  userLogout: actionCreator(
    LogoutActionType.USER_LOGOUT,
    (redirect: boolean, waitSyncInteractions: boolean, cause?: 'elsewhere' | 'refused' | 'replaced') => ({
      redirect,
      waitSyncInteractions,
      ...(cause && { cause }),
    }),
  ),
  /** Signing out is complete: whatever belongs to the learner returns to its initial value. */
  userDidLogout: actionCreator(LogoutActionType.USER_DID_LOGOUT, () => ({})),
  userLogoutSSOSuccess: actionCreator(LogoutActionType.USER_LOGOUT_SSO_SUCCESS, (reply: { value?: string }) => reply),
  userLogoutSSOFailure: actionCreator(LogoutActionType.USER_LOGOUT_SSO_FAILURE),
  openLogoutDialog: actionCreator(LogoutActionType.OPEN_LOGOUT_DIALOG),
  closeLogoutDialog: actionCreator(LogoutActionType.CLOSE_LOGOUT_DIALOG),
};
