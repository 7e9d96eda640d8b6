import { navigationActions as did } from '@/core/router/actions';
import { leadsTo, route } from '@/core/router/records';
import { collectionSelectors } from '@/courseware/collections/selectors';
import { playlistSelectors } from '@/courseware/playlists/selectors';
import { Upcoming } from '@/design/feedback/Upcoming';
import { to } from '@/session/routeParts';
import { covered } from '../routeParts';

export const listRoutes = [
  route('courseCollection', {
    component: Upcoming,
    stackIndex: 1,
    locked: true,
    splitViewLayout: { main: covered(collectionSelectors), parents: [] },
    entered: ({ id }) => did.didNavigateToCourseCollection(id),
    parent: to('home'),
    detail({ id }, state) {
      const course = collectionSelectors.getCourseForCollection(id)(state);
      return course && { routeName: 'course', params: { id: course.courseId, query: { collectionId: id } } };
    },
  }),
  route('playlist', {
    component: Upcoming,
    stackIndex: 1,
    locked: true,
    splitViewLayout: { main: covered(playlistSelectors), parents: [] },
    entered: ({ id }) => did.didNavigateToPlaylist(id),
    parent: to('home'),
    detail({ id }, state) {
      const course = playlistSelectors.getCourseForPlaylist(id)(state);
      return course && { routeName: 'course', params: { id: course.courseId, query: { playlistId: id } } };
    },
  }),
  leadsTo('oldPlaylist', ({ id }) => ({ routeName: 'playlist', params: { id } })),
] as const;
