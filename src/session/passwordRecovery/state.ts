import type { KsErrorResponse } from '@/core/requests/errors';

/** The request for an e-mail with a link, to sign in or to set a new password. */
export type EmailLinkState = {
  email: string;
  error?: KsErrorResponse;
  loading: boolean;
  /** The company code of a single-sign-on organisation that refused the request. */
  ssoCompanyId: string;
};

export const initialEmailLinkState: EmailLinkState = { email: '', loading: false, ssoCompanyId: '' };

/** `email` and `token` come with the link of the e-mail. */
export type ResetPasswordState = {
  email: string;
  token: string;
  loading: boolean;
  /** Nobody knows what became of an earlier try. */
  isUnanswered?: boolean;
  error?: string;
};

export const initialResetPasswordState: ResetPasswordState = { email: '', token: '', loading: false };

declare module '@/core/store/state' {
  interface RootState {
    forgotPassword: EmailLinkState;
    resetPassword: ResetPasswordState;
    magicLink: EmailLinkState;
  }
}
