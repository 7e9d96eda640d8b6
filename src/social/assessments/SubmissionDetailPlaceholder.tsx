import { useSelector } from 'react-redux';
import { useSplitViewMain } from '@/core/layout/contexts';
import type { RouteParams } from '@/core/router/routes';
import { useTexts } from '@/core/texts/useTexts';
import { withCoursewareError } from '@/design/access/withCoursewareError';
import { DetailPlaceholderLabel } from '@/design/primitives/containers';
import { assessmentSelectors } from './selectors';
import { SubmissionStatus } from './state';

function NoSubmission() {
  const { t } = useTexts();
  const { id } = useSplitViewMain().mainParams as RouteParams<'assignment'>;
  const isHidden = useSelector(assessmentSelectors.getProgress(id))?.status === SubmissionStatus.NOSUBMISSION;
  return (
    <DetailPlaceholderLabel
      label={t(
        isHidden
          ? 'assessments.submissionList.notSubmittedPlaceholder'
          : 'assessments.submissionList.submittedPlaceholder',
      )}
    />
  );
}

/** Stands beside an assignment of which nothing is open. */
export const SubmissionDetailPlaceholder = withCoursewareError(NoSubmission, {
  errorSelector: assessmentSelectors.getFetchErrorCode,
});
