/*
 * Builds the card that shows an observation with its attempts: a bordered wrapper, a header with
 * picture and names, and a row per attempt. The parts hold no state and don't refer to each other,
 * so the caller puts them together. A row's status goes through `useObservationStatusLabel` to
 * become the text and colour of its tag.
 */
import { cssUrl } from '@slides/addresses';
import { formatDate } from '@/core/texts/dates';
import { lessonMediaUrl } from '@/courseware/offlineFiles';
import { Tag } from '@/design/feedback/Tag';
import { CalendarIcon, ChevronRightIcon, UserIcon } from '@/design/icons/icons';
import { Box, type BoxProps } from '@/design/primitives/Box';
import { classNames } from '@/design/primitives/styleProps';
import { Typography } from '@/design/primitives/Typography';
import { asButton } from '@/design/utilities/asButton';
import { useObservationStatusLabel } from './observationStatus';
import * as styles from './observations.css';
import { type Observation, ObservationStatus, type ObservationSubmission } from './state';

/**
 * `className` is taken out before the spread, which would otherwise replace the card's own class
 * instead of adding to it.
 */
export const SubmissionCardWrapper = ({ className, ...props }: BoxProps) => (
  <Box className={classNames(styles.card, className)} {...props} />
);

type SubmissionCardHeaderProps = { name: string; courseName: string } & Pick<Observation, 'styleConfiguration'>;

/** What was observed, and in which course. */
export function SubmissionCardHeader({ name, courseName, styleConfiguration }: SubmissionCardHeaderProps) {
  const { background, colors } = styleConfiguration ?? {};
  // A picture wins over a colour. With neither, `backgroundColor` is undefined, React sets no
  // inline style, and the grey from `styles.picture` shows.
  const look = background
    ? { backgroundImage: cssUrl(lessonMediaUrl(background)) }
    : { backgroundColor: colors?.background };
  return (
    <div className={styles.cardHeader}>
      <div className={styles.picture} style={look} />
      <div className={styles.texts}>
        <Typography as="h2" variant="subtitle1" textTransform="none" m={0} className={styles.oneLine}>
          {name}
        </Typography>
        <Typography as="p" variant="subtext" color="textMuted" m={0} className={styles.oneLine}>
          {courseName}
        </Typography>
      </div>
    </div>
  );
}

/**
 * Without `onClick` the row is a plain box: no button behaviour, no pointer and no chevron.
 */
type SubmissionCardItemProps = Omit<ObservationSubmission, 'feedback' | 'resultsUrl'> & { onClick?: () => void };

/** One attempt: when it was, who has watched, and how it went. */
export function SubmissionCardItem({ id, status, onClick, ...submission }: SubmissionCardItemProps) {
  const { createdByName, completedByName, dateCreated, dateCompleted } = submission;
  const { text, color } = useObservationStatusLabel(status);
  // Any status but `InProgress` counts as over, `Unattempted` too. Such a row shows
  // `dateCompleted`, or `dateCreated` when that is missing; one in progress shows `dateCreated`
  // even if it has a completion date.
  const isOver = status !== ObservationStatus.InProgress;
  // The set drops a repeated name and keeps the creator first: Ana and Ben give "Ana, Ben", Ana
  // and Ana give "Ana". A missing second name falls back to the first, so no stray comma appears.
  const names = new Set([createdByName, completedByName || createdByName]);
  return (
    <div
      {...(onClick && { ...asButton, onClick })}
      className={classNames(styles.item, onClick && styles.pressable)}
      data-testid={`submission-card-item-${id}`}
    >
      <div className={styles.texts}>
        <Typography as="div" variant="small" className={styles.line}>
          <CalendarIcon />
          <span className={styles.oneLine}>
            {formatDate(new Date((isOver && dateCompleted) || dateCreated), 'do MMM, yyyy')}
          </span>
        </Typography>
        <Typography as="div" variant="small" color="textMuted" className={styles.line}>
          <UserIcon color="textMuted" />
          <span className={styles.oneLine}>{[...names].join(', ')}</span>
        </Typography>
      </div>
      <div className={styles.outcome}>
        <Tag label={text} background={color} />
        {onClick && <ChevronRightIcon color="textMuted" />}
      </div>
    </div>
  );
}
