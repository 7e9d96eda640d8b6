import { navigationActions as did } from '@/core/router/actions';
import { route } from '@/core/router/records';
import { toCourseOf } from '@/courseware/courses/origin';
import { Upcoming } from '@/design/feedback/Upcoming';
import { beside, titled } from '@/session/routeParts';
import { observationSelectors } from './selectors';

export const routes = [
  route('observation', {
    component: Upcoming,
    stackIndex: 3,
    locked: true,
    splitViewLayout: beside('course'),
    entered: ({ id }) => did.didNavigateToObservation(id),
    parent: toCourseOf((id, state) => observationSelectors.getObservation(id)(state)),
    searchItemType: 'Observation',
    detail({ id }, state) {
      const submissionId = observationSelectors.getSubmissionIdforObservation(id)(state);
      return submissionId
        ? { routeName: 'observationFeedback', params: { observationId: id, submissionId } }
        : undefined;
    },
  }),
  route('observationFeedback', {
    component: Upcoming,
    stackIndex: 4,
    locked: true,
    splitViewLayout: {
      main: { toolbarBehaviour: 'fixed', getTitle: () => __l10n.t('observations.feedback.title') },
      parents: ['observation'],
    },
    entered: ({ observationId }) => did.didNavigateToObservationFeedback(observationId),
  }),
  route('observationResults', { component: Upcoming, stackIndex: 1, viewLayout: titled('observations.resultsTitle') }),
] as const;
