/*
 * Turns one lesson summary into the props of the card that a course's list shows. The summary
 * supplies the fixed facts, while three store subscriptions add what can change as the learner
 * goes on: the completion status, whether the lesson is still mandatory, and whether stars apply.
 * The component is memoised, so it renders again only for changed props or a changed selector
 * result. A caller should therefore pass a stable `onClick`.
 */
import { type ComponentType, memo } from 'react';
import { useSelector } from 'react-redux';
import type { RootState } from '@/core/store/state';
import { courseSelectors } from '@/courseware/courses/selectors';
import { coursewareHelpers } from '@/courseware/helpers';
import { lessonSelectors } from '@/courseware/lessons/selectors';
import type { ActivityType, LessonSummary } from '@/courseware/lessons/state';
import type { IconProps } from '@/design/icons/BaseIcon';
import { ChatIcon, DocumentCheckIcon, PencilIcon, VideoCameraIcon } from '@/design/icons/icons';
import { CourseLessonCard, type CourseLessonCardData } from './CourseLessonCard';

/**
 * A type without an entry, such as 'Lesson', gives an undefined icon, which the card has to
 * accept.
 */
const icons: Partial<Record<ActivityType, ComponentType<IconProps>>> = {
  Discussion: ChatIcon,
  Assessment: PencilIcon,
  Conference: VideoCameraIcon,
  Observation: DocumentCheckIcon,
};

type LessonCardProps = {
  lessonSummary: LessonSummary;
  courseId: string;
  isSelected: boolean;
  onClick: NonNullable<CourseLessonCardData['onClick']>;
};

/** An activity as its course lists it. */
export const LessonCard = memo(function LessonCard({ lessonSummary, courseId, isSelected, onClick }: LessonCardProps) {
  const { lessonId, lessonType, title, description, duration, totalStars, remainingStars } = lessonSummary;
  // The status is worked out afresh on each store change, so it is compared by `id` and not by
  // reference. A new status object with the same id causes no render, and a change in its other
  // fields alone is not shown.
  const status = useSelector(
    (state: RootState) => {
      const progress = lessonSelectors.getLessonProgress(lessonId, state);
      return lessonSelectors.getProgressToCompletionStatus(lessonSummary, progress, courseId, state);
    },
    (a, b) => a.id === b.id,
  );
  // A mandatory lesson loses its mark as soon as it is completed.
  const isMandatory = useSelector(
    (state: RootState) =>
      courseSelectors.isLessonMandatory(courseId, lessonId, state) &&
      !lessonSelectors.isLessonCompleted(lessonId, state),
  );
  const hasStars = useSelector(lessonSelectors.hasStarsEnabled(lessonSummary));
  // Stars earned are derived: with 5 in total and 2 remaining the card gets 3. A missing or zero
  // duration becomes an empty string, as a hidden content type does.
  return (
    <CourseLessonCard
      id={lessonId}
      title={title}
      description={description}
      TitleIcon={icons[lessonType]}
      mandatory={{ isMandatory }}
      duration={
        lessonSummary.shouldHideContentType || !duration ? '' : coursewareHelpers.formatSeconds(Number(duration))
      }
      starsEarned={totalStars - remainingStars}
      starsAvailable={hasStars && !lessonSummary.hideScore ? totalStars : 0}
      status={status}
      downloadAvailable={lessonType === 'Lesson' && lessonSummary.downloadable}
      lessonSize={lessonType === 'Lesson' ? lessonSummary.archiveSize : undefined}
      lessonType={lessonType}
      isSelected={isSelected}
      onClick={onClick}
    />
  );
});
