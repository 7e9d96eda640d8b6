import { useEffect } from 'react';
import { useFormState } from 'react-final-form';
import type { TextKey } from '@/core/texts/keys';
import { useTexts } from '@/core/texts/useTexts';
import { CircleOutlineIcon, CircleTickIcon } from '@/design/icons/icons';
import { classNames } from '@/design/primitives/styleProps';
import { Typography } from '@/design/primitives/Typography';
import * as styles from './forms.css';
import { formValidators } from './formValidators';

const rules = [
  [formValidators.hasMinimumLength, 'password-requirements.character-min'],
  [formValidators.hasNumberOrSpecialCharacter, 'password-requirements.number-special-char'],
  [formValidators.hasUpperCase, 'password-requirements.uppercase-letter'],
  [formValidators.hasLowerCase, 'password-requirements.lowercase-letter'],
] satisfies [(password: string) => boolean, TextKey][];

type Props = { setIsBadPassword: (isBad: boolean) => void; className?: string };

/** What a new password needs, ticked off while it is typed into the form's field `newPassword`. */
export function PasswordRequirements({ setIsBadPassword, className }: Props) {
  const { t } = useTexts();
  const { values } = useFormState<{ newPassword?: string }>({ subscription: { values: true } });
  const password = values.newPassword ?? '';
  const isBad = rules.some(([isMet]) => !isMet(password));

  // biome-ignore lint/correctness/useExhaustiveDependencies: told at every change of the password
  useEffect(() => setIsBadPassword(isBad), [password]);

  return (
    <ul className={classNames(styles.requirements, className)}>
      {rules.map(([isMet, text]) => (
        <li key={text} className={styles.requirement}>
          {isMet(password) ? (
            <CircleTickIcon size="xs" color="blue" />
          ) : (
            <CircleOutlineIcon size="xs" color="textMuted" />
          )}
          <Typography variant="subtext" color="textMuted">
            {t(text)}
          </Typography>
        </li>
      ))}
    </ul>
  );
}
