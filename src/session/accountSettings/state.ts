export type AccountSettingsState = {
  switchAccountLoading: boolean;
  linkAccountLoading: boolean;
  linkAccountError: string | null;
};

export const initialAccountSettingsState: AccountSettingsState = {
  switchAccountLoading: false,
  linkAccountLoading: false,
  linkAccountError: null,
};

declare module '@/core/store/state' {
  interface RootState {
    accountSettings: AccountSettingsState;
  }
}
