/*
 * Fills the space beside the list when there is a reason why no submission is open there: the
 * learner has handed in nothing yet, or the list is empty. In other cases it renders nothing.
 */
import { useSelector } from 'react-redux';
import { useSplitViewMain } from '@/core/layout/contexts';
import type { RouteParams } from '@/core/router/routes';
import { useTexts } from '@/core/texts/useTexts';
import { withCoursewareError } from '@/design/access/withCoursewareError';
import { ActivityPlaceholder } from '../activities/ActivityPlaceholder';
import { assessmentSelectors } from './selectors';
import { SubmissionStatus } from './state';

function NoSubmission() {
  const { t } = useTexts();
  // The id comes from the main pane's parameters. The cast is not checked at run time, so this
  // belongs beside an assignment route only.
  const { id } = useSplitViewMain().mainParams as RouteParams<'assignment'>;
  const isHidden = useSelector(assessmentSelectors.getProgress(id))?.status === SubmissionStatus.NOSUBMISSION;
  const { isEmpty } = useSelector(assessmentSelectors.getPosts(id));
  // NOSUBMISSION takes precedence in the label below, even when the list is empty too.
  if (!isHidden && !isEmpty) return null;
  return (
    <ActivityPlaceholder
      id={id}
      type="Assessment"
      label={t(
        isHidden
          ? 'assessments.submissionList.notSubmittedPlaceholder'
          : 'assessments.submissionList.submittedPlaceholder',
      )}
    />
  );
}

/** Stands beside an assignment of which nothing is open. */
export const SubmissionDetailPlaceholder = withCoursewareError<'assignment'>(NoSubmission, {
  errorSelector: (state, { id }) => assessmentSelectors.getFetchErrorCode(state, id),
  isBeside: true,
});
