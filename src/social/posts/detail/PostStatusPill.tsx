/*
 * Turns a status into a coloured pill with an icon and words. Colour and icon come from the table
 * here, the words from `statusText`. Each lookup has its own fallback, so a status that is missing
 * from one table still gets a complete pill.
 */
import type { ComponentType } from 'react';
import { useTexts } from '@/core/texts/useTexts';
import { Pill } from '@/design/feedback/Pill';
import type { IconProps } from '@/design/icons/BaseIcon';
import { InfoIcon } from '@/design/icons/firstIcons';
import { CircleTickIcon } from '@/design/icons/icons';
import { Typography } from '@/design/primitives/Typography';
import type { ColorName } from '@/design/theme/palettes';
import { SubmissionStatus } from '../../assessments/state';
import { PostStatus, statusText } from './status';

type Look = { color: ColorName; Icon: ComponentType<IconProps> };

const done: Look = { color: 'green', Icon: CircleTickIcon };

/**
 * Keyed by plain strings, since the values of two enums share the table. Partial, so that a lookup
 * may find nothing and the caller has to supply a look.
 */
const looks: Partial<Record<string, Look>> = {
  [SubmissionStatus.SUBMITTED]: { color: 'blue', Icon: InfoIcon },
  [SubmissionStatus.TRYAGAIN]: { color: 'red', Icon: InfoIcon },
  [SubmissionStatus.PASSED]: done,
  [PostStatus.COMPLETE]: done,
};

type PostStatusPillProps = { status: PostStatus | SubmissionStatus; onClick?: () => void };

/** How far the learner is with a discussion or an assignment. */
export function PostStatusPill({ status, onClick }: PostStatusPillProps) {
  const { t } = useTexts();
  // NOSUBMISSION has words of its own but no look: it shows its own text on navy. INCOMPLETE is in
  // neither table and takes both fallbacks.
  const { color, Icon } = looks[status] ?? { color: 'navy', Icon: InfoIcon };
  return (
    <Pill backgroundColor={color} textColor="fixedWhite" space="medium" onClick={onClick}>
      <Icon color="fixedWhite" />
      <Typography variant="subtitle2" as="span" color="inherit" ml={1}>
        {t(statusText(status))}
      </Typography>
    </Pill>
  );
}
