/**
 * Checks the change-password form and returns messages keyed by field, an empty object meaning
 * nothing to report.
 */
export type Values = { oldPassword: string; newPassword: string; confirmPassword: string };

export function validateChangePassword({ oldPassword, newPassword, confirmPassword }: Values): Partial<Values> {
  const errors: Partial<Values> = {};
  if (!oldPassword) errors.oldPassword = __l10n.t('validation.current-password-required');
  // Two empty fields match as well, so an empty form gets three errors.
  if (oldPassword === newPassword) errors.newPassword = __l10n.t('validation.new-password-cannot-match');
  if (!confirmPassword || confirmPassword !== newPassword) {
    errors.confirmPassword = __l10n.t('validation.passwords-dont-match');
  }
  return errors;
}
