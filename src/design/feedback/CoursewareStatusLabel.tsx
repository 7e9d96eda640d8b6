import { useTexts } from '@/core/texts/useTexts';
import type { ColorName } from '../theme/palettes';
import { Tag, type TagProps } from './Tag';

/** How far a piece of courseware is on its way to the learners. */
export enum CoursewarePublishStatus {
  NOT_SPECIFIED = 'NotSpecified',
  DRAFT = 'Draft',
  IN_REVIEW = 'InReview',
  REVIEWED = 'Reviewed',
  SCHEDULED = 'Scheduled',
  PUBLISHED = 'Published',
  ARCHIVED = 'Archived',
}

const { NOT_SPECIFIED, DRAFT, IN_REVIEW, REVIEWED, SCHEDULED, PUBLISHED, ARCHIVED } = CoursewarePublishStatus;

const colours: Record<CoursewarePublishStatus, ColorName> = {
  [NOT_SPECIFIED]: 'greyActive',
  [DRAFT]: 'navy',
  [IN_REVIEW]: 'greyActive',
  [REVIEWED]: 'greyActive',
  [SCHEDULED]: 'orange',
  [PUBLISHED]: 'blue',
  [ARCHIVED]: 'greyActive',
};

const labels = {
  [NOT_SPECIFIED]: 'courseware-status.label.not-specified',
  [DRAFT]: 'courseware-status.label.draft',
  [IN_REVIEW]: 'courseware-status.label.in-review',
  [REVIEWED]: 'courseware-status.label.reviewed',
  [SCHEDULED]: 'courseware-status.label.scheduled',
  [PUBLISHED]: 'courseware-status.label.published',
  [ARCHIVED]: 'courseware-status.label.archived',
} as const;

type CoursewareStatusLabelProps = Partial<TagProps> & { coursewareStatus: CoursewarePublishStatus };

export function CoursewareStatusLabel({ coursewareStatus, ...props }: CoursewareStatusLabelProps) {
  const { t } = useTexts('ks-components');
  return <Tag background={colours[coursewareStatus]} label={t(labels[coursewareStatus])} {...props} />;
}
