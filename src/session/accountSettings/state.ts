export type AccountSettingsState = {
  switchAccountLoading: boolean;
  linkAccountLoading: boolean;
  /** The code of the last refusal. */
  linkAccountError: string | null;
  deleteAccountLoading: boolean;
  /** The picture that the back end does not have yet, since it could not be told. */
  unsavedAvatarUrl: string | null;
};

export const initialAccountSettingsState: AccountSettingsState = {
  switchAccountLoading: false,
  linkAccountLoading: false,
  linkAccountError: null,
  deleteAccountLoading: false,
  unsavedAvatarUrl: null,
};

declare module '@/core/store/state' {
  interface RootState {
    accountSettings: AccountSettingsState;
  }
}
