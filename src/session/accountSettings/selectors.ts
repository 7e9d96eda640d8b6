/*
 * Reads the settings and profile slices for the components. The selectors return stored values as
 * they are and build nothing new, so `useSelector` renders again only when such a value changes.
 */
import type { RootState } from '@/core/store/state';

/**
 * Asks for one slice only, so a caller can pass a state without the others.
 */
type State = Pick<RootState, 'accountSettings'>;

export const accountSettingsSelectors = {
  getIsLinkAccountLoading: ({ accountSettings }: State) => accountSettings.linkAccountLoading,
  getLinkAccountError: ({ accountSettings }: State) => accountSettings.linkAccountError,
  getIsSwitchAccountLoading: ({ accountSettings }: State) => accountSettings.switchAccountLoading,
  getIsDeleteAccountLoading: ({ accountSettings }: State) => accountSettings.deleteAccountLoading,
  getUnsavedAvatarUrl: ({ accountSettings }: State) => accountSettings.unsavedAvatarUrl,
};

export const profileSelectors = {
  getAccounts: ({ profile }: Pick<RootState, 'profile'>) => profile.accounts,
  getDownloadOverData: ({ profile }: Pick<RootState, 'profile'>) => profile.downloadOverData,
};
