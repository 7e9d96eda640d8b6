/*
 * Supplies the parts of conferences that are loaded on demand: the reducer, the watchers and the
 * routes. Opening a conference runs loadConference, while a renewal just dispatches a fetch. The
 * old address leads to the present route, with its conferenceId passed on as id.
 */
import { lazyWithRetry } from '@/core/lazyWithRetry';
import { navigationActions as did } from '@/core/router/actions';
import { leadsTo, route } from '@/core/router/records';
import { put } from '@/core/store/effects';
import { toCourseOf } from '@/courseware/courses/origin';
import { recordsOf } from '@/courseware/lessons/activities';
import { markAsOpened } from '../activities/workflows';
import { conferenceActions } from './actions';
import { conferencesReducer } from './reducer';
import { conferenceSelectors } from './selectors';
import { conferenceWatchers, loadConference } from './workflows';

// Runs when this module is imported, so recordsOf has no entry from here until then.
recordsOf.Conference = (id, state) => conferenceSelectors.makeGetConference(id)(state);

export const reducers = { courseware: { conferences: conferencesReducer } };

export const watchers = [conferenceWatchers];

export const routes = [
  route('conference', {
    component: lazyWithRetry(() => import('./Conference'), 'Conference'),
    stackIndex: 3,
    locked: true,
    splitViewLayout: {
      main: { toolbarBehaviour: 'transparent', hasFullPicture: true, getTitle: conferenceSelectors.getTitle },
      parents: ['course'],
    },
    entered: ({ id }) => did.didNavigateToConference(id),
    load: loadConference,
    loaded: markAsOpened('Conference'),
    // With showLoading false the reducer leaves isLoading off, so a session already on screen
    // isn't shown as loading while it is refreshed.
    renew: ({ id }) => put(conferenceActions.fetchConference(id, { showLoading: false })),
    parent: toCourseOf((id, state) => conferenceSelectors.makeGetConference(id)(state)),
    searchItemType: 'Conference',
  }),
  leadsTo('oldConferenceRoute', ({ conferenceId }) => ({ routeName: 'conference', params: { id: conferenceId } })),
] as const;
