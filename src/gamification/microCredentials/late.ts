/*
 * Plugs the micro-credentials feature into the app: a reducer within the courseware state, the
 * watchers that react to its actions, and a screen that is imported when it is needed.
 */
import { lazyWithRetry } from '@/core/lazyWithRetry';
import { route } from '@/core/router/records';
import { put, select } from '@/core/store/effects';
import { titled, to } from '@/session/routeParts';
import { userSelectors } from '@/session/user/selectors';
import { microCredentialActions } from './actions';
import { microCredentialsReducer } from './reducer';
import { microCredentialWatchers } from './workflows';

export const reducers = { courseware: { microCredentials: microCredentialsReducer } };

export const watchers = [microCredentialWatchers];

export const routes = [
  route('microCredentials', {
    component: lazyWithRetry(() => import('./MicroCredentials'), 'MicroCredentials'),
    stackIndex: 2,
    viewLayout: titled('micro-credentials.title'),
    // Whoever is not an individual learner is sent home before a request goes out. For the others
    // the first page is asked for.
    *load() {
      if (!(yield* select(({ user }) => userSelectors.isIndividualLearner(user)))) return to('home')();
      yield* put(microCredentialActions.fetchEarnedMicroCredentials(1));
    },
    parent: to('performance'),
  }),
] as const;
