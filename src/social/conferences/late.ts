import { navigationActions as did } from '@/core/router/actions';
import { leadsTo, route } from '@/core/router/records';
import { toCourseOf } from '@/courseware/courses/origin';
import { Upcoming } from '@/design/feedback/Upcoming';
import { beside } from '@/session/routeParts';
import { conferencesReducer } from './reducer';

export const reducers = { courseware: { conferences: conferencesReducer } };

export const routes = [
  route('conference', {
    component: Upcoming,
    stackIndex: 3,
    locked: true,
    splitViewLayout: beside('course'),
    entered: ({ id }) => did.didNavigateToConference(id),
    parent: toCourseOf((id, { courseware }) => courseware.conferences.byId[id]),
    searchItemType: 'Conference',
  }),
  leadsTo('oldConferenceRoute', ({ conferenceId }) => ({ routeName: 'conference', params: { id: conferenceId } })),
] as const;
