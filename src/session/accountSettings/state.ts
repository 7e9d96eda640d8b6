export type AccountSettingsState = {
  switchAccountLoading: boolean;
  linkAccountLoading: boolean;
  /** The code of the last refusal. */
  linkAccountError: string | null;
  deleteAccountLoading: boolean;
  /** A picture that was uploaded, but whose address could not be saved yet. */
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
