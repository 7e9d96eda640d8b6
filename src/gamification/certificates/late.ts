/*
 * Supplies the parts of the certificates list that are imported on demand: its reducer, its
 * watcher and its route, whose screen is a further import of its own.
 */
import { LearnerFeatureFlag } from '@/core/featureFlags/flags';
import { getFeatureFlag } from '@/core/featureFlags/selectors';
import { lazyWithRetry } from '@/core/lazyWithRetry';
import { route } from '@/core/router/records';
import { put, select } from '@/core/store/effects';
import { titled, to, toProfile } from '@/session/routeParts';
import { awardedCertificateActions } from './actions';
import { awardedCertificatesReducer } from './reducer';
import { awardedCertificateWatchers } from './workflows';

export const reducers = { courseware: { awardedCertificates: awardedCertificatesReducer } };

export const watchers = [awardedCertificateWatchers];

export const routes = [
  route('awardedCertificates', {
    component: lazyWithRetry(() => import('./AwardedCertificates'), 'AwardedCertificates'),
    stackIndex: 1,
    viewLayout: titled('certificates.awarded-certs-title'),
    // The flag is checked first: where it is missing or off, the learner is sent home and the
    // error is not looked at.
    *load() {
      const flag = yield* select((state) => getFeatureFlag(LearnerFeatureFlag.awardedCertificates, state));
      if (!flag?.enabled) return to('home')();
      // The list that the learner reads stays as long as it is.
      const hasFailed = yield* select(({ courseware }) =>
        Boolean(courseware.awardedCertificates.fetchAllAwardedCertificateError),
      );
      // After an error the list starts over at page 1. Without one nothing is asked for here,
      // since page 1 would cut a list of 50 back to 25.
      if (hasFailed) yield* put(awardedCertificateActions.fetchAllAwardedCertificates({ page: 1 }));
    },
    loaded: () => put(awardedCertificateActions.fetchAllAwardedCertificates({ page: 1 })),
    parent: toProfile,
  }),
] as const;
