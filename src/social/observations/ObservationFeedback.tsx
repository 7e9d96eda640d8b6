/*
 * Shows a single submission: a card with the task and the attempt, then the assessor's feedback.
 * The route gives two ids, the first to find the observation in the store, the second to find the
 * submission within it. Depending on what is found, the screen renders the content, a loading sign
 * or a not-found text. It can fill the main route or stand beside another one.
 */
import { useSelector } from 'react-redux';
import { externalLinks } from '@/core/device/externalLinks';
import { useIsMobile } from '@/core/layout/contexts';
import { useMainRoute, useRouteParams } from '@/core/router/hooks';
import type { RootState } from '@/core/store/state';
import { useTexts } from '@/core/texts/useTexts';
import { trackingPlan } from '@/core/tracking/trackingPlan';
import { withCoursewareError } from '@/design/access/withCoursewareError';
import { LoadingIndicator } from '@/design/feedback/Loading';
import { ContentContainer } from '@/design/primitives/containers';
import { Typography } from '@/design/primitives/Typography';
import { TitleBar } from '../posts/detail/smallParts';
import { AssessorFeedback } from './AssessorFeedback';
import * as styles from './observations.css';
import { SubmissionCardHeader, SubmissionCardItem, SubmissionCardWrapper } from './SubmissionCard';
import { observationSelectors } from './selectors';
import type { Observation, ObservationSubmission } from './state';

type FeedbackContentProps = { observation: Observation; submission: ObservationSubmission };

function FeedbackContent({ observation, submission }: FeedbackContentProps) {
  const { t } = useTexts();
  // Both are taken out here, so that the spread below hands SubmissionCardItem just the rest;
  // AssessorFeedback gets them instead.
  const { feedback, resultsUrl, ...attempt } = submission;
  // Takes the url as an argument because resultsUrl is checked where the handler is passed:
  // without a url no handler is given, and the download button is left out.
  const openResults = (url: string) => {
    externalLinks.openExternalUrl(url);
    trackingPlan.observationResultsDownloaded({ observation_id: observation.id });
  };
  return (
    <>
      <SubmissionCardWrapper>
        <SubmissionCardHeader
          name={observation.name}
          courseName={observation.courseTitle}
          styleConfiguration={observation.styleConfiguration}
        />
        <SubmissionCardItem {...attempt} />
      </SubmissionCardWrapper>
      <AssessorFeedback
        title={t('observations.feedback.assessorFeedback')}
        status={attempt.status}
        feedback={feedback}
        emptyCardTitle={t('observations.feedback.emptyFeedback.text')}
        emptyCardDescription={t('observations.feedback.emptyFeedback.subtext')}
        noFeedbackText={t('observations.feedback.noComment')}
        downloadButtonText={t('observations.feedback.button')}
        onFeedbackDownload={resultsUrl ? () => openResults(resultsUrl) : undefined}
      />
    </>
  );
}

/** One attempt, with what the assessor has said to it. */
function FeedbackScreen() {
  const { t } = useTexts();
  const { observationId, submissionId } = useRouteParams<'observationFeedback'>();
  // The main route is a different one when the feedback stands in the side pane; there, unless on
  // mobile, it gets a title bar of its own.
  const isBeside = useMainRoute().routeName !== 'observationFeedback';
  const isMobile = useIsMobile();
  const observation = useSelector(observationSelectors.getObservation(observationId));
  const isFetching = useSelector(({ courseware }: RootState) => courseware.observations.fetchingObservationLoading);
  // Undefined in two cases: the observation isn't in the store yet, or it is and has no such
  // submission. With submissions '1' and '2' and '3' in the address, the loading sign stays while
  // a fetch runs, as that may bring the third; only then does the not-found text appear.
  const submission = observation?.submissions.find(({ id }) => id === submissionId);
  return (
    <ContentContainer className={styles.ground}>
      {!isMobile && isBeside && <TitleBar title={t('observations.feedback.title')} className={styles.titleBar} />}
      {observation && submission ? (
        <div className={styles.column}>
          <FeedbackContent observation={observation} submission={submission} />
        </div>
      ) : isFetching || !observation ? (
        <LoadingIndicator />
      ) : (
        <Typography as="p" className={styles.column}>
          {t('observations.submissionNotFound')}
        </Typography>
      )}
    </ContentContainer>
  );
}

export const ObservationFeedback = withCoursewareError<'observationFeedback'>(FeedbackScreen, {
  errorSelector: (state, { observationId }) => observationSelectors.getFetchErrorCode(state, observationId),
});
