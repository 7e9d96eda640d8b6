/*
 * Reads single fields of the session state for screens and workflows, without deriving anything
 * from them.
 */
import type { RootState } from '@/core/store/state';

/**
 * Asking for this one slice lets a caller pass any object that has a session, not just the whole
 * store.
 */
type State = Pick<RootState, 'session'>;

export const sessionSelectors = {
  getSSOCheckLoading: ({ session }: State) => session.ssoCheckLoading,
  getSSOCheckError: ({ session }: State) => session.ssoCheckError,
  getSSOLoginLoading: ({ session }: State) => session.ssoLoginLoading,
  getSSOIsMagicLink: ({ session }: State) => session.ssoIsMagicLink,
  getSSOAuthenticationProgress: ({ session }: State) => session.ssoAuthenticationInProgress,
  getLoginLoading: ({ session }: State) => session.loginLoading,
  getLoginError: ({ session }: State) => session.loginError,
  getLoginFormStep: ({ session }: State) => session.loginFormStep,
  getLoginRouteError: ({ session }: State) => session.loginRouteError,
  getLoginLastCheckedUsername: ({ session }: State) => session.loginLastCheckedUsername,
};
