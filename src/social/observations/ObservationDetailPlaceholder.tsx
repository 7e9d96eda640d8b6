/*
 * Fills the pane beside an observation with a hint. The id comes from the params of the main pane,
 * and the error wrapper looks up a failed fetch by id as well.
 */
import { useSplitViewMain } from '@/core/layout/contexts';
import type { RouteParams } from '@/core/router/routes';
import { useTexts } from '@/core/texts/useTexts';
import { withCoursewareError } from '@/design/access/withCoursewareError';
import { ActivityPlaceholder } from '../activities/ActivityPlaceholder';
import { observationSelectors } from './selectors';

function NoSubmission() {
  const { t } = useTexts();
  // The cast isn't checked at run time: it holds as long as the main pane shows an observation.
  const { id } = useSplitViewMain().mainParams as RouteParams<'observation'>;
  return <ActivityPlaceholder id={id} type="Observation" label={t('observations.noSubmissionPlaceholder')} />;
}

/** Stands beside an observation of which no submission is open. */
export const ObservationDetailPlaceholder = withCoursewareError<'observation'>(NoSubmission, {
  errorSelector: (state, { id }) => observationSelectors.getFetchErrorCode(state, id),
  isBeside: true,
});
