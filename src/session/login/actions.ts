import type { KsErrorResponse } from '@/core/requests/errors';
import { inSteps, load } from '@/core/requests/loads';
import { pathTo } from '@/core/requests/paths';
import { actionCreator } from '@/core/store/actions';
import type { LoginFormStep } from './state';

enum SessionActionType {
  SESSION_LOGIN = 'SESSION_LOGIN',
  SESSION_LOGIN_SUCCESS = 'SESSION_LOGIN_SUCCESS',
  SESSION_LOGIN_FAILURE = 'SESSION_LOGIN_FAILURE',
  REDIRECT_TO_SSO = 'REDIRECT_TO_SSO',
  SSO_AUTHENTICATION_IN_PROGRESS = 'SSO_AUTHENTICATION_IN_PROGRESS',
  SSO_AUTHENTICATION_FINISHED = 'SSO_AUTHENTICATION_FINISHED',
  SSO_CHECK = 'SSO_CHECK',
  SSO_CHECK_SUCCESS = 'SSO_CHECK_SUCCESS',
  SSO_CHECK_FAILURE = 'SSO_CHECK_FAILURE',
  LOGIN_WITH_SSO = 'LOGIN_WITH_SSO',
  LOGIN_WITH_SSO_SUCCESS = 'LOGIN_WITH_SSO_SUCCESS',
  LOGIN_WITH_SSO_FAILURE = 'LOGIN_WITH_SSO_FAILURE',
  SESSION_ME_SUCCESS = 'SESSION_ME_SUCCESS',
  SESSION_ME_FAILURE = 'SESSION_ME_FAILURE',
  LOGIN = 'LOGIN',
  LOGIN_USER_INVITED = 'LOGIN_USER_INVITED',
  LOGIN_SUCCESS = 'LOGIN_SUCCESS',
  LOGIN_REQUEST_SUCCESS = 'LOGIN_REQUEST_SUCCESS',
  LOGIN_FAILURE = 'LOGIN_FAILURE',
  LOGIN_CHECK = 'LOGIN_CHECK',
  LOGIN_CHECK_SUCCESS = 'LOGIN_CHECK_SUCCESS',
  LOGIN_CHECK_FAILURE = 'LOGIN_CHECK_FAILURE',
  MAGIC_LINK = 'MAGIC_LINK',
  MAGIC_LINK_SUCCESS = 'MAGIC_LINK_SUCCESS',
  MAGIC_LINK_FAILURE = 'MAGIC_LINK_FAILURE',
  FORGOT_PASSWORD = 'FORGOT_PASSWORD',
  FORGOT_PASSWORD_SUCCESS = 'FORGOT_PASSWORD_SUCCESS',
  FORGOT_PASSWORD_FAILURE = 'FORGOT_PASSWORD_FAILURE',
  SET_LOGIN_FORM_STEP = 'SET_LOGIN_FORM_STEP',
}

/** A credential as every sign-in reply carries it. */
export type LoginToken = { type: string; value: string; expiresInSeconds?: number };

export type LoginResponse = {
  tokens: LoginToken[];
  /** "invited": the learner has to register first. */
  invitationStatus?: string;
  /** The organisation's application. */
  app?: string;
};

export type UserVerifyResponse = {
  exists: boolean;
  /** Learners of this company sign in with its identity provider. */
  companyId?: string;
  /** On a device the identity provider opens in the system's browser. */
  openSsoExternally?: boolean;
};

type SsoCheckResponse = Pick<UserVerifyResponse, 'openSsoExternally'>;

export type SessionOptions = {
  /** On to where signing in has interrupted the learner. */
  redirect: boolean;
  /** The learner's id on the platform that has sent them. */
  platformId?: string;
};

type MeResponse = { userId: string };

declare module '@/core/requests/endpoints' {
  interface Replies {
    'api/login/learner': LoginResponse;
    'api/users/verify': UserVerifyResponse;
    'api/authentication/sso-check': SsoCheckResponse;
    'api/authentication/login-sso': LoginResponse;
    'api/users/me': MeResponse;
  }
}

/** A reply without tokens starts no session, and the session start says so. */
export const withTokens = <Reply extends { tokens: LoginToken[] }>(reply: Reply): Reply => ({
  ...reply,
  tokens: (reply.tokens ?? []).filter(Boolean),
});

const none = () => ({});
const username = (name: string) => ({ username: name });

export const sessionActions = {
  /** The one way to sign in, from whatever reply the tokens came. */
  sessionLogin: actionCreator(SessionActionType.SESSION_LOGIN, (tokens: LoginToken[], options: SessionOptions) => ({
    tokens,
    options,
  })),
  sessionLoginSuccess: actionCreator(SessionActionType.SESSION_LOGIN_SUCCESS),
  sessionLoginFailure: actionCreator(SessionActionType.SESSION_LOGIN_FAILURE),

  /** What the server knows of a name. */
  ...load(
    'userVerify',
    'USER_VERIFY',
    username,
    (data) => ({ method: 'POST for anyone', uri: pathTo('api/users/verify'), data }),
    // Of a name that nobody has it may know `null`.
    (reply) => ({ ...reply }),
  ),

  redirectToSSO: actionCreator(SessionActionType.REDIRECT_TO_SSO, (code: string, openSsoExternally: boolean) => ({
    code,
    openSsoExternally,
  })),
  ssoAuthenticationInProgress: actionCreator(SessionActionType.SSO_AUTHENTICATION_IN_PROGRESS),
  ssoAuthenticationFinished: actionCreator(SessionActionType.SSO_AUTHENTICATION_FINISHED),
  ssoCheck: actionCreator(SessionActionType.SSO_CHECK, (businessId: string) => ({ businessId })),
  ssoCheckSuccess: actionCreator(SessionActionType.SSO_CHECK_SUCCESS, (reply: SsoCheckResponse) => ({ ...reply })),
  ssoCheckFailure: actionCreator(SessionActionType.SSO_CHECK_FAILURE, (error?: KsErrorResponse) => error),
  /** `platformId`: the learner's id on the platform that sends them. */
  loginWithSSO: actionCreator(SessionActionType.LOGIN_WITH_SSO, (ssoToken: string, platformId?: string) => ({
    ssoToken,
    platformId,
  })),
  /** What the token of an address is worth. For whoever is signed in, nothing has changed by then. */
  ...load(
    'exchangeToken',
    'EXCHANGE_SSO_TOKEN',
    (ssoToken: string) => ({ ssoToken }),
    inSteps(({ ssoToken }) => ({
      method: 'POST for anyone',
      uri: pathTo('api/authentication/login-sso'),
      data: { sso_token: ssoToken },
      isAnonymous: true,
    })),
    (reply: LoginResponse) => {
      const { tokens } = withTokens(reply);
      // Without tokens the exchange has failed: the current session must not end for it.
      if (!tokens.length) throw new Error('The exchange brought no tokens');
      return { ...reply, tokens };
    },
  ),
  loginWithSSOFailure: actionCreator(SessionActionType.LOGIN_WITH_SSO_FAILURE, (error?: KsErrorResponse) => error),
  loginWithSSOSuccess: actionCreator(SessionActionType.LOGIN_WITH_SSO_SUCCESS, (reply: LoginResponse) => reply),
  /** The learner's record, as the back end answers it for the new credential. */
  meSuccess: actionCreator(SessionActionType.SESSION_ME_SUCCESS, (reply: MeResponse) => reply),
  meFailure: actionCreator(SessionActionType.SESSION_ME_FAILURE, (error?: KsErrorResponse) => error),

  login: actionCreator(SessionActionType.LOGIN, (name: string, password: string) => ({ username: name, password })),
  loginUserInvited: actionCreator(SessionActionType.LOGIN_USER_INVITED, (name: string, app?: string) => ({
    username: name,
    app,
  })),
  loginSuccess: actionCreator(SessionActionType.LOGIN_SUCCESS),
  loginRequestSuccess: actionCreator(SessionActionType.LOGIN_REQUEST_SUCCESS, (reply: LoginResponse) =>
    withTokens(reply),
  ),
  loginFailure: actionCreator(
    SessionActionType.LOGIN_FAILURE,
    (error: KsErrorResponse | undefined, from: 'login' | 'email-invite') => ({ error, from }),
  ),

  loginCheck: actionCreator(SessionActionType.LOGIN_CHECK, username),
  loginCheckSuccess: actionCreator(SessionActionType.LOGIN_CHECK_SUCCESS, none),
  loginCheckFailure: actionCreator(SessionActionType.LOGIN_CHECK_FAILURE, (error?: KsErrorResponse) => ({ error })),

  magicLink: actionCreator(SessionActionType.MAGIC_LINK, username),
  magicLinkSuccess: actionCreator(SessionActionType.MAGIC_LINK_SUCCESS, none),
  magicLinkFailure: actionCreator(SessionActionType.MAGIC_LINK_FAILURE, none),

  forgotPassword: actionCreator(SessionActionType.FORGOT_PASSWORD, username),
  forgotPasswordSuccess: actionCreator(SessionActionType.FORGOT_PASSWORD_SUCCESS, none),
  forgotPasswordFailure: actionCreator(SessionActionType.FORGOT_PASSWORD_FAILURE, none),

  setLoginFormStep: actionCreator(SessionActionType.SET_LOGIN_FORM_STEP, (formStep: LoginFormStep) => ({ formStep })),
};
