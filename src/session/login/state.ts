export type LoginFormStep = 'initial' | 'show-password';

export type SessionState = {
  ssoCheckLoading: boolean;
  ssoCheckError?: string;
  ssoLoginLoading: boolean;
  /** The single-sign-on screen was reached from a magic link. */
  ssoIsMagicLink: boolean;
  /** Covers the app while a single sign-on runs. */
  ssoAuthenticationInProgress: boolean;
  loginError?: string;
  loginLoading: boolean;
  loginFormStep: LoginFormStep;
  /** The error with which the login address was opened. */
  loginRouteError?: string;
  loginLastCheckedUsername?: string;
};

export const initialSessionState: SessionState = {
  ssoCheckLoading: false,
  ssoLoginLoading: false,
  ssoIsMagicLink: false,
  ssoAuthenticationInProgress: false,
  loginLoading: false,
  loginFormStep: 'initial',
};

declare module '@/core/store/state' {
  interface RootState {
    session: SessionState;
  }
}
