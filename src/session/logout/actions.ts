import { actionCreator } from '@/core/store/actions';

export enum LogoutActionType {
  USER_LOGOUT = 'USER_LOGOUT',
  USER_DID_LOGOUT = 'USER_DID_LOGOUT',
}

export const logoutActions = {
  /** The one way to sign out. `waitSyncInteractions` first sends what the learner did. */
  userLogout: actionCreator(LogoutActionType.USER_LOGOUT, (redirect: boolean, waitSyncInteractions: boolean) => ({
    redirect,
    waitSyncInteractions,
  })),
  /** Signing out is complete: whatever belongs to the learner returns to its initial value. */
  userDidLogout: actionCreator(LogoutActionType.USER_DID_LOGOUT, () => ({})),
};
