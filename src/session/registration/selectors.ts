import { createSelector } from 'reselect';
import { appConfig } from '@/core/config/appConfig';
import type { RootState } from '@/core/store/state';
import { SIGN_IN_PICTURE } from '../forms/layouts';
import type { RegistrationField } from './state';

type State = Pick<RootState, 'register'>;

const DEFAULT_LOGO = `${appConfig.CLOUDINARY_CDN_URL}image/upload/v1634620715/registration/default-logo.png`;

const settingsOf = ({ register }: State) => register.registrationSettings;

/** By group, consents last. Of several fields with one name the first counts. */
const getRegistrationFields = createSelector(
  (state: State) => settingsOf(state).fields,
  (fields): Map<string, RegistrationField[]> => {
    const groups = new Map<string, RegistrationField[]>();
    const names = new Set<string>();
    const isConsent = ({ group }: RegistrationField) => group === 'compliance';
    for (const field of [...fields.filter((field) => !isConsent(field)), ...fields.filter(isConsent)]) {
      if (!names.has(field.name)) groups.set(field.group, [...(groups.get(field.group) ?? []), field]);
      names.add(field.name);
    }
    return groups;
  },
);

export const registerSelectors = {
  getRegistrationFields,
  getCustomLogo(state: State): string {
    const { useCustomLogo, customLogoUrl } = settingsOf(state);
    return (useCustomLogo && customLogoUrl) || DEFAULT_LOGO;
  },
  getBackgroundImg: (state: State) => settingsOf(state).customBackgroundUrl || SIGN_IN_PICTURE,
  getIsLoading: ({ register }: State) => register.loading,
  getError: ({ register }: State) => register.error,
  /** As the learner knows them: "Store number" */
  getRefusedFields: createSelector(
    ({ register }: State) => register,
    ({ refusedFields = [], registrationSettings }) =>
      registrationSettings.fields.filter(({ name }) => refusedFields.includes(name)).map(({ title }) => title),
  ),
  /** The form is there, and it is the one for the code of the address. */
  hasSettings:
    (inviteCode: string) =>
    ({ register }: State) =>
      register.settingsCode === inviteCode,
  /** Of the registration, not of whoever is signed in. */
  getApplicationId: (state: State) => settingsOf(state).applicationId,
};
