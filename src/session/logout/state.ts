export type LogoutState = {
  /** Asks whether to sign out and lose what could not be saved. */
  dialogOpen: boolean;
  loading: boolean;
};

export const initialLogoutState: LogoutState = { dialogOpen: false, loading: false };

declare module '@/core/store/state' {
  interface RootState {
    logout: LogoutState;
  }
}
