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

export const coursewareStatusColours: Record<CoursewarePublishStatus, ColorName> = {
  [NOT_SPECIFIED]: 'greyActive',
  [DRAFT]: 'navy',
  [IN_REVIEW]: 'greyActive',
  [REVIEWED]: 'greyActive',
  [SCHEDULED]: 'orange',
  [PUBLISHED]: 'blue',
  [ARCHIVED]: 'greyActive',
};

export const coursewareStatusLabels = {
  [NOT_SPECIFIED]: 'courseware-status.label.not-specified',
  [DRAFT]: 'courseware-status.label.draft',
  [IN_REVIEW]: 'courseware-status.label.in-review',
  [REVIEWED]: 'courseware-status.label.reviewed',
  [SCHEDULED]: 'courseware-status.label.scheduled',
  [PUBLISHED]: 'courseware-status.label.published',
  [ARCHIVED]: 'courseware-status.label.archived',
} as const;

const badge = (variant: string, status: CoursewarePublishStatus) => ({ variant, text: coursewareStatusLabels[status] });

/** For a badge instead of a tag: how it is meant, and the key of its text in "ks-components". */
export const coursewareStatusBadges = {
  [NOT_SPECIFIED]: badge('default', NOT_SPECIFIED),
  [DRAFT]: badge('default', DRAFT),
  [IN_REVIEW]: badge('information', IN_REVIEW),
  [REVIEWED]: badge('information', REVIEWED),
  [SCHEDULED]: badge('warning', SCHEDULED),
  [PUBLISHED]: badge('positive', PUBLISHED),
  [ARCHIVED]: badge('negative', ARCHIVED),
};

/** In words, once the catalogue "ks-components" is there. */
export const getCoursewareStatusLabel = (status: CoursewarePublishStatus): string =>
  __l10n.t(coursewareStatusLabels[status], { ns: 'ks-components' });

type CoursewareStatusLabelProps = Partial<TagProps> & { coursewareStatus: CoursewarePublishStatus };

export function CoursewareStatusLabel({ coursewareStatus, ...props }: CoursewareStatusLabelProps) {
  // Waits for the catalogue, and follows the language.
  useTexts('ks-components');
  const background = coursewareStatusColours[coursewareStatus];
  return <Tag background={background} label={getCoursewareStatusLabel(coursewareStatus)} {...props} />;
}
