import type { ColorName } from '@/design/theme/palettes';
import { validators } from '@/design/validators';
import { RuleList } from '../forms/RuleList';

const rules = [validators.minLength(8), validators.specialCharacter, validators.uppercase, validators.lowercase];

type Props = { id?: string; password: string; textColor?: ColorName; iconColor?: ColorName };

/** A rule names itself when it is broken, as an empty password does. */
export const PasswordStrength = ({ id, password, ...colors }: Props) => (
  <RuleList id={id} rules={rules.map((validate) => ({ text: validate(''), isMet: !validate(password) }))} {...colors} />
);
