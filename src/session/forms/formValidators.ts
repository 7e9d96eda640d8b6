import { validators } from '@/design/validators';

/** The rules of the forms around an account. A validator gives the message for a refused value, or nothing. */
export const formValidators = {
  validateEmail(value?: string): string[] {
    if (!value) return [__l10n.t('validation.email-empty')];
    return validators.email(value) ? [__l10n.t('validation.email-not-valid')] : [];
  },
  hasMinimumLength: (password: string) => password.length >= 8,
  hasNumberOrSpecialCharacter: (password: string) => /[\d!"#$%&'()*+,./:;<=>?@[\\\]^_`{|}~]/.test(password),
  hasUpperCase: (password: string) => /[A-Z]/.test(password),
  hasLowerCase: (password: string) => /[a-z]/.test(password),
  minLength:
    (length: number) =>
    (value = '') =>
      value.length >= length ? undefined : `Should be at least ${length} characters.`,
  pattern:
    (regex: RegExp, message = 'Not a valid value.') =>
    (value = '') =>
      regex.test(value) ? undefined : message,
  required: validators.required,
};
