/*
 * Draws a row for a lesson, a document or a course, and a list of such rows. What to show comes in
 * through props, while the row itself asks the store for the connection and for what is available
 * offline under its id. Those answers decide whether it is disabled and whether a download button
 * stands beside it. Status becomes the icon at the end; due date, duration and stars become small
 * facts under the title. The list adds only selection and a common click handler.
 */
import type { ComponentType } from 'react';
import { useSelector } from 'react-redux';
import { readDay } from '@/core/clock';
import { configSelectors } from '@/core/config/selectors';
import { useIsMobile } from '@/core/layout/contexts';
import { formatDate } from '@/core/texts/dates';
import { useTexts } from '@/core/texts/useTexts';
import { courseSelectors } from '@/courseware/courses/selectors';
import { lessonSelectors } from '@/courseware/lessons/selectors';
import type { ActivityType } from '@/courseware/lessons/state';
import type { CoursewareStatus } from '@/courseware/records';
import type { IconProps } from '@/design/icons/BaseIcon';
import {
  CalendarIcon,
  ChevronRightIcon,
  CircleTickIcon,
  ClockIcon,
  LockIcon,
  StarOutlineIcon,
  WarningIcon,
} from '@/design/icons/icons';
import { ListRow, RowFact, RowList } from '@/design/lists/ListRow';
import { LessonDownloadButton, useHasDownloads } from './LessonDownloadButton';

/**
 * Without `isMandatory` nothing of this is shown, not even the date.
 */
export type MandatoryLabelData = { isMandatory: boolean; date?: string; isDueSoon?: boolean; isOverdue?: boolean };

export type CourseLessonCardData = {
  id: string;
  title: string;
  TitleIcon?: ComponentType<IconProps>;
  /** On phones only. */
  description?: string;
  duration?: string;
  mandatory?: MandatoryLabelData;
  starsEarned?: number;
  /** 0 hides the stars. */
  starsAvailable?: number;
  status?: CoursewareStatus;
  thumbnail?: string;
  downloadAvailable?: boolean;
  /** Bytes. */
  lessonSize?: number;
  /** A card without it has nothing to download. */
  lessonType?: ActivityType;
  isSelected?: boolean;
  /**
   * Gets the id, status and type of the row clicked, so one handler can serve a whole list.
   */
  onClick?: (id: string, status?: CoursewareStatus, lessonType?: ActivityType) => void;
};

/**
 * A missing status falls to the default and draws no icon, just like an unknown one.
 */
export function CardStatusIcon({ status }: { status?: CoursewareStatus }) {
  const { t } = useTexts();
  const isMobile = useIsMobile();
  switch (status?.id) {
    case 'locked':
      return <LockIcon size="sm" color="textMuted" aria-label={t('lesson.status.locked')} />;
    case 'complete':
      return (
        <CircleTickIcon size="sm" color="blue" testId="completed-icon" aria-label={t('lesson.completions.completed')} />
      );
    // These four differ in no way here: on a phone each gets an arrow, in the wider layout none
    // gets an icon.
    case 'in-progress':
    case 'required':
    case 'new':
    case 'active':
      return isMobile ? <ChevronRightIcon size="sm" color="textMuted" /> : null;
    default:
      return null;
  }
}

export function MandatoryLabel({ data }: { data?: MandatoryLabelData }) {
  const { t } = useTexts();
  if (!data?.isMandatory) return null;
  // Stays empty without a date, and then only the mandatory fact is drawn. In English the fifth of
  // March reads `5 Mar`; once overdue, it stands in brackets after the overdue text and turns red.
  const day = data.date && formatDate(readDay(data.date), 'd MMM');
  return (
    <>
      <RowFact icon={WarningIcon} color="textOrange">
        {t('course.mandatory')}
      </RowFact>
      {day && (
        <RowFact icon={CalendarIcon} color={data.isOverdue ? 'red' : 'textMuted'}>
          {data.isOverdue ? `${t('course.overdue')} (${day})` : day}
        </RowFact>
      )}
    </>
  );
}

/** An activity of a course, one of its documents, or a course of a list. */
export function CourseLessonCard(props: CourseLessonCardData) {
  // A card without star data falls back to 0 of 0 and so shows no stars. With 2 of 3 earned it
  // reads `2/3`; with 3 of 3 the text for complete takes over.
  const { id, title, TitleIcon, description, duration, mandatory, starsEarned = 0, starsAvailable = 0 } = props;
  const { status, thumbnail, lessonType, isSelected, onClick } = props;
  const { t } = useTexts();
  const isMobile = useIsMobile();
  // The id may belong to a lesson or to a course and the card is not told which, so it looks for
  // offline copies of both kinds.
  const offlineStatus = useSelector(lessonSelectors.getOfflineDownloadStatus(id));
  const isCourseOffline = useSelector(courseSelectors.isCourseAvailableOffline(id));
  const isOnline = useSelector(configSelectors.isOnline);
  const hasDownloads = useHasDownloads(isOnline, offlineStatus);
  // A row is disabled only when there is no connection and neither lookup found anything offline;
  // any offline status of the lesson is enough to keep it usable. `lessonType` marks an activity:
  // it allows a second line of description and is needed for the download button. A locked row
  // still gets its click handler, with the status passed along for the receiver to judge.
  return (
    <ListRow
      testId={`card-${id}`}
      title={title}
      TitleIcon={TitleIcon}
      description={isMobile ? description : undefined}
      descriptionLines={lessonType ? 2 : 1}
      picture={thumbnail}
      isLocked={status?.id === 'locked'}
      isSelected={isSelected && !isMobile}
      isDisabled={!isOnline && !offlineStatus && !isCourseOffline}
      onClick={() => onClick?.(id, status, lessonType)}
      facts={
        <>
          <MandatoryLabel data={mandatory} />
          {duration && <RowFact icon={ClockIcon}>{duration}</RowFact>}
          {starsAvailable > 0 && (
            <RowFact
              icon={StarOutlineIcon}
              label={t('lesson.stars.earned', { earned: starsEarned, available: starsAvailable })}
            >
              {starsEarned === starsAvailable ? t('lesson.stars.complete') : `${starsEarned}/${starsAvailable}`}
            </RowFact>
          )}
        </>
      }
      end={<CardStatusIcon status={status} />}
      beside={
        lessonType &&
        hasDownloads && (
          <LessonDownloadButton
            lessonId={id}
            downloadAvailable={props.downloadAvailable ?? false}
            fileSize={props.lessonSize}
            isOnline={isOnline}
            offlineDownloadStatus={offlineStatus}
          />
        )
      }
    />
  );
}

/**
 * Selection and click are left out of the cards, since the list sets both for each row.
 */
type CourseLessonListProps = {
  className?: string;
  selectedId?: string;
  cards?: Omit<CourseLessonCardData, 'isSelected' | 'onClick'>[];
  onSelect: NonNullable<CourseLessonCardData['onClick']>;
};

export function CourseLessonList({ className, selectedId, cards = [], onSelect }: CourseLessonListProps) {
  // Missing cards and an empty array both draw nothing, rather than an empty list.
  if (!cards.length) return null;
  // Selection goes by id alone, so a course that stands here twice is marked in both places.
  return (
    <RowList className={className}>
      {cards.map((card, index) => (
        // A course may stand in a list twice.
        <CourseLessonCard
          // biome-ignore lint/suspicious/noArrayIndexKey: the place tells two of the same apart
          key={`${card.id}-${index}`}
          {...card}
          isSelected={card.id === selectedId}
          onClick={onSelect}
        />
      ))}
    </RowList>
  );
}
