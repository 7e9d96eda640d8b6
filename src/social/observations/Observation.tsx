/*
 * Shows one practical task to the learner: a header with a QR code for the assessor, and the
 * submissions recorded so far. The screen takes the id from the route, looks up that observation
 * in the store and tells ActivityScreen whether it is there; the error wrapper looks for a failed
 * fetch under the same id. A click on a submission leads to its feedback.
 */
import { useSelector } from 'react-redux';
import { appConfig } from '@/core/config/appConfig';
import { useRouteParams } from '@/core/router/hooks';
import { useTexts } from '@/core/texts/useTexts';
import { lessonActivitySelectors } from '@/courseware/lessons/activities';
import { withCoursewareError } from '@/design/access/withCoursewareError';
import { EmptyStateCard } from '@/design/feedback/EmptyStateCard';
import { DocumentCheckIcon } from '@/design/icons/icons';
import { userSelectors } from '@/session/user/selectors';
import { ActivityScreen } from '../activities/ActivityScreen';
import { ObservationHeader } from './ObservationHeader';
import * as styles from './observations.css';
import { SubmissionCardItem, SubmissionCardWrapper } from './SubmissionCard';
import { observationSelectors } from './selectors';
import type { Observation as ObservationRecord } from './state';

function ObservationSubmissionList({ id, submissions }: Pick<ObservationRecord, 'id' | 'submissions'>) {
  const { t } = useTexts();
  if (!submissions.length) {
    return (
      <EmptyStateCard
        showBackground={false}
        icon={DocumentCheckIcon}
        title={t('observations.emptySubmissionList.text')}
        description={t('observations.emptySubmissionList.subtext')}
      />
    );
  }
  // Both ids go into the route, as the feedback screen finds the observation first and then the
  // submission within it.
  return submissions.map((submission) => (
    <SubmissionCardWrapper key={submission.id}>
      <SubmissionCardItem
        {...submission}
        onClick={() => __router.navigate('observationFeedback', { observationId: id, submissionId: submission.id })}
      />
    </SubmissionCardWrapper>
  ));
}

function ObservationContent({ observation }: { observation: ObservationRecord }) {
  const { t } = useTexts();
  const { id, name, description, observationBaseUrl, styleConfiguration, submissions } = observation;
  // Goes into the QR code, so that the page the assessor opens is told which learner is meant.
  const learnerId = useSelector(userSelectors.getId);
  const summary = useSelector(lessonActivitySelectors.findLessonSummaryWithProgress(id, 'Observation'));
  // The style of the lesson summary wins. If the lesson is to use the course branding, or no
  // summary is found, ownLook is undefined and the header falls back to the observation's own
  // styleConfiguration.
  const ownLook = summary?.shouldUseCourseBranding ? undefined : summary?.styleConfiguration;
  return (
    <>
      <ObservationHeader
        name={name}
        description={description}
        subtitle={t('observations.qrSubtitle')}
        qrCodeURL={`${observationBaseUrl ?? appConfig.LMS}/practical-assessments/${id}?learnerId=${learnerId}`}
        config={ownLook ?? styleConfiguration}
      />
      <div className={styles.column}>
        <ObservationSubmissionList id={id} submissions={submissions} />
      </div>
    </>
  );
}

/** An assessor scans the learner's code, watches them carry out a task and records the result. */
function ObservationScreen() {
  const { id } = useRouteParams<'observation'>();
  // Never another one: the assessor would record the wrong task.
  const observation = useSelector(observationSelectors.getObservation(id));
  // The content is a function, so it is built only when ActivityScreen calls it; the check inside
  // narrows the type, which isReady can't do.
  return (
    <ActivityScreen id={id} type="Observation" isReady={Boolean(observation)} isGrounded>
      {() => observation && <ObservationContent observation={observation} />}
    </ActivityScreen>
  );
}

export const Observation = withCoursewareError<'observation'>(ObservationScreen, {
  errorSelector: (state, { id }) => observationSelectors.getFetchErrorCode(state, id),
});
