/*
 * Judges the form's newPassword against four rules, lists the result through RuleList and reports
 * the overall verdict to the parent. It reads the value from the surrounding form, so it needs no
 * password prop.
 */
import { useEffect } from 'react';
import { useFormState } from 'react-final-form';
import type { TextKey } from '@/core/texts/keys';
import { useTexts } from '@/core/texts/useTexts';
import { formValidators } from './formValidators';
import { RuleList } from './RuleList';

/**
 * Pairs a test with its text, in display order. For "abc123" the length and uppercase tests fail,
 * while the number and lowercase tests pass.
 */
const rules = [
  [formValidators.hasMinimumLength, 'password-requirements.character-min'],
  [formValidators.hasNumberOrSpecialCharacter, 'password-requirements.number-special-char'],
  [formValidators.hasUpperCase, 'password-requirements.uppercase-letter'],
  [formValidators.hasLowerCase, 'password-requirements.lowercase-letter'],
] satisfies [(password: string) => boolean, TextKey][];

type Props = { id: string; setIsBadPassword: (isBad: boolean) => void; className?: string };

/** What a new password needs, ticked off while it is typed into the form's field `newPassword`. */
export function PasswordRequirements({ id, setIsBadPassword, className }: Props) {
  const { t } = useTexts();
  const { values } = useFormState<{ newPassword?: string }>({ subscription: { values: true } });
  const password = values.newPassword ?? '';
  // One unmet rule is enough. An empty password fails all four, so the parent hears true on mount;
  // the effect reports after rendering because it sets the parent's state.
  const isBad = rules.some(([isMet]) => !isMet(password));

  // biome-ignore lint/correctness/useExhaustiveDependencies: told at every change of the password
  useEffect(() => setIsBadPassword(isBad), [password]);

  return (
    <RuleList
      id={id}
      rules={rules.map(([isMet, text]) => ({ text: t(text), isMet: isMet(password) }))}
      className={className}
    />
  );
}
