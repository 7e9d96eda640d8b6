/*
 * Turns the code of a refused request into a text for the learner. The enum holds the codes, the
 * table gives some of them a text key, and the two functions at the end go from code to key and
 * from key to text. A code that the table lacks ends at one general key, so a new code works
 * before it has a text of its own.
 */
import type { TextKey } from '@/core/texts/keys';

/** The codes with which the data API refuses a request. */
export enum ServerErrorCode {
  NullResponse = 'NullResponse',
  /**
   * Also used on this side: `useRawRequest` fills it in when a failed reply brings no error that
   * can be read.
   */
  NotSpecified = 'NotSpecified',
  EmailDomainAlreadyInUse = 'EmailDomainAlreadyInUse',
  ForgotPasswordErrorCredentials = 'ForgotPasswordErrorCredentials',
  ForgotPasswordServerError = 'ForgotPasswordServerError',
  /**
   * The value is what gets compared with a reply, not the member's name. Here, in the next member
   * and in `UserLimitReached` the two differ, so neither can be derived from the other.
   */
  EmailAlreadyRegistered = 'email-already-registered',
  EmailIsNotPersonal = 'email-is-not-personal',
  EmailExistsForSameAccount = 'EmailExistsForSameAccount',
  UserLimitReached = 'User limit reached',
  BusinessIdNotFound = 'BusinessIdNotFound',
  InvalidSsoToken = 'InvalidSsoToken',
  InvalidCredentials = 'InvalidCredentials',
  AccountLocked = 'AccountLocked',
  InvalidUsername = 'InvalidUsername',
  InvalidPassword = 'InvalidPassword',
  EmailVerificationPending = 'EmailVerificationPending',
  InvalidPasswordStrength = 'InvalidPasswordStrength',
  InvalidEmailAddress = 'InvalidEmailAddress',
  UsernameNotUnique = 'UsernameNotUnique',
  AnonymousRegistrationAlreadyComplete = 'AnonymousRegistrationAlreadyComplete',
  MagicLinkIsNotAllowed = 'MagicLinkIsNotAllowed',
  InvitedUserIsNotVerified = 'InvitedUserIsNotVerified',
  ResetPasswordIsNotAllowed = 'ResetPasswordIsNotAllowed',
  UserDoesNotHaveAccessToCourseware = 'UserDoesNotHaveAccessToCourseware',
  CoursewareIsNotPublished = 'CoursewareIsNotPublished',
  AuthenticationFailed = 'AuthenticationFailed',
  IntegrationRequestError = 'IntegrationRequestError',
  ProfileFieldIsNotValid = 'ProfileFieldIsNotValid',
  InviteCodeNotFound = 'InviteCodeNotFound',
  MultipleErrorsOccurred = 'MultipleErrorsOccurred',
}

/**
 * `satisfies` checks the keys against `TextKey` but keeps their literal types, which the union
 * below is built from. The codes are optional, so the compiler doesn't report one that has no
 * entry. Two codes may share a text, as `MagicLinkIsNotAllowed` and `ResetPasswordIsNotAllowed`
 * do.
 */
const messageKeys = {
  [ServerErrorCode.NullResponse]: 'network-error.null-response',
  [ServerErrorCode.EmailDomainAlreadyInUse]: 'server-error.email-domain-already-in-use',
  [ServerErrorCode.ForgotPasswordErrorCredentials]: 'forgot-password.error.credentials',
  [ServerErrorCode.ForgotPasswordServerError]: 'forgot-password.error.server',
  [ServerErrorCode.EmailAlreadyRegistered]: 'register.error.already-registered-different-account',
  [ServerErrorCode.EmailIsNotPersonal]: 'server-error.email-is-not-personal',
  [ServerErrorCode.EmailExistsForSameAccount]: 'register.error.already-registered-same-account',
  [ServerErrorCode.BusinessIdNotFound]: 'sso-login.error.wrong-bss-id',
  [ServerErrorCode.InvalidSsoToken]: 'sso-login.error.server',
  [ServerErrorCode.InvalidCredentials]: 'link-account.error.credentials',
  [ServerErrorCode.AccountLocked]: 'login.error-account-locked',
  [ServerErrorCode.InvalidUsername]: 'login.invalid-email-or-username',
  [ServerErrorCode.InvalidPassword]: 'server-error.invalid-password',
  [ServerErrorCode.EmailVerificationPending]: 'login.verification-pending',
  [ServerErrorCode.InvalidPasswordStrength]: 'server-error.invalid-password-stregth',
  [ServerErrorCode.InvalidEmailAddress]: 'server-error.invalid-email-address',
  [ServerErrorCode.UsernameNotUnique]: 'server-error.username-not-unique',
  [ServerErrorCode.MagicLinkIsNotAllowed]: 'login.sso-error',
  [ServerErrorCode.InvitedUserIsNotVerified]: 'login.unverified-error',
  [ServerErrorCode.ResetPasswordIsNotAllowed]: 'login.sso-error',
  [ServerErrorCode.ProfileFieldIsNotValid]: 'register.error.invalid-fields',
} as const satisfies { [Code in ServerErrorCode]?: TextKey };

/**
 * Follows the table: a new entry there widens this type by itself. Only the general key has to be
 * named.
 */
type ServerErrorMessageKey = (typeof messageKeys)[keyof typeof messageKeys] | 'login.server-error';

/** The text for a code. Any code without a text of its own, known or not, is a problem with the server. */
export const getServerErrorMessageKey = (code?: string): ServerErrorMessageKey =>
  Object.hasOwn(messageKeys, code ?? '') ? messageKeys[code as keyof typeof messageKeys] : 'login.server-error';

/**
 * 'AccountLocked' gives the text of 'login.error-account-locked', and 'UserLimitReached' that of
 * 'login.server-error'. So does 'toString', because the lookup counts only the table's own entries
 * and not inherited ones.
 */
export const getServerErrorMessage = (code?: string): string => __l10n.t(getServerErrorMessageKey(code));
