/*
 * Renders the assessor's part of an attempt under a heading. While the attempt is in progress, an
 * empty-state card stands in for the feedback; afterwards the feedback or a fallback line is
 * shown, with a download button if a handler is given. The texts come in as props, so the
 * component needs neither the store nor translations.
 */
import { Button } from '@/design/controls/Button';
import { EmptyStateCard } from '@/design/feedback/EmptyStateCard';
import { ChatIcon } from '@/design/icons/icons';
import { Typography } from '@/design/primitives/Typography';
import * as styles from './observations.css';
import { SubmissionCardWrapper } from './SubmissionCard';
import { ObservationStatus } from './state';

type AssessorFeedbackProps = {
  title: string;
  status: ObservationStatus;
  feedback?: string;
  emptyCardTitle: string;
  emptyCardDescription: string;
  noFeedbackText: string;
  downloadButtonText: string;
  /** Given when there are full results. */
  onFeedbackDownload?: () => void;
};

/** What the assessor has said to an attempt. */
export function AssessorFeedback({ title, status, feedback, onFeedbackDownload, ...texts }: AssessorFeedbackProps) {
  // Counts any status but InProgress as over, so one added later would show the feedback card. The
  // button depends on it as well: a handler given during InProgress has no effect.
  const isOver = status !== ObservationStatus.InProgress;
  return (
    <section className={styles.feedback}>
      <Typography as="h2" variant="small" color="textMuted" m={0}>
        {title}
      </Typography>
      {isOver ? (
        <SubmissionCardWrapper>
          <Typography as="p" m={0} color={feedback ? 'text' : 'textMuted'} className={styles.feedbackText}>
            {feedback || texts.noFeedbackText}
          </Typography>
        </SubmissionCardWrapper>
      ) : (
        <EmptyStateCard icon={ChatIcon} title={texts.emptyCardTitle} description={texts.emptyCardDescription} />
      )}
      {isOver && onFeedbackDownload && (
        <Button
          type="button"
          variant="primary"
          size="lg"
          className={styles.download}
          onClick={onFeedbackDownload}
          testId="observation-result-download-button"
        >
          {texts.downloadButtonText}
        </Button>
      )}
    </section>
  );
}
