/*
 * Draws a list of rules with a sign before each: a tick once it is met, an open circle until then.
 * It judges nothing itself and shows the isMet it is given.
 */
import { useTexts } from '@/core/texts/useTexts';
import { CircleOutlineIcon, CircleTickIcon } from '@/design/icons/icons';
import { classNames } from '@/design/primitives/styleProps';
import { Typography } from '@/design/primitives/Typography';
import type { ColorName } from '@/design/theme/palettes';
import * as styles from './forms.css';

type Props = {
  /** For the field that it is about. */
  id?: string;
  /**
   * The text is also the React key, so two rules in one list must not share the same words.
   */
  rules: { text?: string; isMet: boolean }[];
  /**
   * Colours the words and the open circle; iconColor applies to the tick alone. The tick also has
   * a spoken label, so that a met rule is not told by its picture only.
   */
  textColor?: ColorName;
  iconColor?: ColorName;
  className?: string;
};

/** What a password needs, ticked off while it is typed. */
export function RuleList({ id, rules, textColor = 'textMuted', iconColor = 'blue', className }: Props) {
  const { t } = useTexts();
  return (
    <ul id={id} className={classNames(styles.rules, className)}>
      {rules.map(({ text, isMet }) => (
        <li key={text} className={styles.rule}>
          {isMet ? (
            <CircleTickIcon
              size="xs"
              color={iconColor}
              className={styles.sign}
              aria-label={t('lesson.completions.completed')}
            />
          ) : (
            <CircleOutlineIcon size="xs" color={textColor} className={styles.sign} />
          )}
          <Typography variant="subtext" color={textColor}>
            {text}
          </Typography>
        </li>
      ))}
    </ul>
  );
}
