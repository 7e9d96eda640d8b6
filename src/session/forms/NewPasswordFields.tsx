/*
 * Renders the two inputs for choosing a password, and has to stand inside a react-final-form form.
 * The verdict on the password makes a round trip: PasswordRequirements judges the typed value and
 * calls setIsBadPassword, the parent keeps the result, and it returns as isBadPassword to mark the
 * first field.
 */
import { useFormState } from 'react-final-form';
import { useTexts } from '@/core/texts/useTexts';
import { FormLabel, FormPasswordField } from './fields';
import { PasswordRequirements } from './PasswordRequirements';

type NewPasswordFieldsProps = {
  disabled?: boolean;
  isBadPassword: boolean;
  setIsBadPassword: (isBad: boolean) => void;
};

/** The new password with its rules, and once more. */
export function NewPasswordFields({ disabled, isBadPassword, setIsBadPassword }: NewPasswordFieldsProps) {
  const { t } = useTexts();
  // Subscribes to touched alone. The mark waits for it, because an empty password already counts
  // as bad before the learner has typed.
  const { touched } = useFormState({ subscription: { touched: true } });
  // Shared by both inputs; spread first, so a field's own props would win.
  const field = { isFullWidth: true, autoComplete: 'new-password', disabled } as const;
  return (
    <>
      <FormLabel htmlFor="new-password">{t('profile.change-password.new-password-label')}</FormLabel>
      <FormPasswordField
        {...field}
        id="new-password"
        name="newPassword"
        testId="new-password"
        placeholder={t('profile.change-password.new-pass-placeholder')}
        error={touched?.newPassword && isBadPassword}
        rulesId="password-rules"
      />
      <PasswordRequirements id="password-rules" setIsBadPassword={setIsBadPassword} />
      <FormLabel htmlFor="confirm-password">{t('profile.change-password.confirm-password-label')}</FormLabel>
      <FormPasswordField
        {...field}
        id="confirm-password"
        name="confirmPassword"
        testId="confirm-password"
        placeholder={t('profile.change-password.confirm-password-label')}
      />
    </>
  );
}
