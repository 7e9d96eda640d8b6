export type RegistrationField = {
  name: string;
  /** "account", "compliance" for consents, or any other. */
  group: string;
  /** "password", "checkbox", or the type of a plain input. */
  type: string;
  title: string;
  /** May hold HTML. */
  label: string;
  placeholder: string;
  requiredToRegister: boolean;
};

/** How an organisation wants its learners to register. */
export type RegistrationSettings = {
  applicationId: string;
  customBackgroundUrl: string;
  customLogoUrl: string;
  useCustomLogo: boolean;
  fields: RegistrationField[];
};

export type RegisterState = {
  loading: boolean;
  error: string | null;
  /** The names of the fields that the error is about, where the back end tells. */
  refusedFields?: string[];
  registrationSettings: RegistrationSettings;
  /** The invite code that has brought them. */
  settingsCode?: string;
};

export const initialRegisterState: RegisterState = {
  loading: false,
  error: null,
  registrationSettings: {
    applicationId: '',
    customBackgroundUrl: '',
    customLogoUrl: '',
    useCustomLogo: false,
    fields: [],
  },
};

export type InviteCodeSignUpState = {
  loading: boolean;
  error?: string;
};

export const initialInviteCodeSignUpState: InviteCodeSignUpState = { loading: false };

declare module '@/core/store/state' {
  interface RootState {
    inviteCodeSignUp: InviteCodeSignUpState;
    register: RegisterState;
  }
}
