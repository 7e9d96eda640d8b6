import { actionCreator } from '@/core/store/actions';

export enum AccountSettingsActionType {
  UPDATE_DOWNLOADOVERDATA = 'UPDATE_DOWNLOADOVERDATA',
  SET_LANGUAGE = 'SET_LANGUAGE',
  UPDATE_AVATAR = 'UPDATE_AVATAR',
}

export const accountSettingsActions = {
  updateDownloadOverData: actionCreator(AccountSettingsActionType.UPDATE_DOWNLOADOVERDATA, (value: boolean) => ({
    value,
  })),
  /** Null follows the device's language. */
  setLanguage: actionCreator(AccountSettingsActionType.SET_LANGUAGE, (locale: string | null) => ({ locale })),
  /** An empty address removes the picture. */
  updateAvatar: actionCreator(AccountSettingsActionType.UPDATE_AVATAR, (avatarUrl: string) => ({ avatarUrl })),
};
