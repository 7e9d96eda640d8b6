import type { ComponentType } from 'react';
import type { TextKey } from '@/core/texts/keys';
import { useTexts } from '@/core/texts/useTexts';
import { Pill } from '@/design/feedback/Pill';
import type { IconProps } from '@/design/icons/BaseIcon';
import { InfoIcon } from '@/design/icons/firstIcons';
import { CircleTickIcon } from '@/design/icons/icons';
import { Typography } from '@/design/primitives/Typography';
import type { ColorName } from '@/design/theme/palettes';
import { SubmissionStatus } from '../../assessments/state';
import { PostStatus } from './status';

type Look = { color: ColorName; Icon: ComponentType<IconProps>; text: TextKey };

const incomplete: Look = { color: 'navy', Icon: InfoIcon, text: 'common.postPill.incomplete' };

const looks: Partial<Record<string, Look>> = {
  [SubmissionStatus.NOSUBMISSION]: { ...incomplete, text: 'common.postPill.noSubmission' },
  [SubmissionStatus.SUBMITTED]: { ...incomplete, color: 'blue', text: 'common.postPill.pendingGrade' },
  [SubmissionStatus.TRYAGAIN]: { ...incomplete, color: 'red', text: 'common.postPill.tryAgain' },
  [SubmissionStatus.PASSED]: { color: 'green', Icon: CircleTickIcon, text: 'common.postPill.passed' },
  [PostStatus.COMPLETE]: { color: 'green', Icon: CircleTickIcon, text: 'common.postPill.completed' },
};

type PostStatusPillProps = { status: PostStatus | SubmissionStatus; onClick?: () => void };

/** How far the learner is with a discussion or an assignment. */
export function PostStatusPill({ status, onClick }: PostStatusPillProps) {
  const { t } = useTexts();
  const { color, Icon, text } = looks[status] ?? incomplete;
  return (
    <Pill backgroundColor={color} textColor="fixedWhite" space="medium" onClick={onClick}>
      <Icon color="fixedWhite" />
      <Typography variant="subtitle2" as="span" color="inherit" ml={1}>
        {t(text)}
      </Typography>
    </Pill>
  );
}
