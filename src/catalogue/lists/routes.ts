/*
 * Routes for the two kinds of course list, collections and playlists, plus an old playlist route
 * that leads to the present one. Each list loads its items with progress, and its `detail` picks a
 * course from the state to open beside or after it. The list's id goes along in that course's
 * query, so the course knows which list it was reached from.
 */
import { Monitoring } from '@/core/monitoring/monitoring';
import { hasSucceeded, waitForOutcome } from '@/core/requests/loads';
import { navigationActions as did } from '@/core/router/actions';
import { leadsTo, route } from '@/core/router/records';
import { put, take } from '@/core/store/effects';
import { trackingPlan } from '@/core/tracking/tracking';
import { collectionActions } from '@/courseware/collections/actions';
import { collectionSelectors } from '@/courseware/collections/selectors';
import { playlistActions } from '@/courseware/playlists/actions';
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
    *load({ id }) {
      yield* put(collectionActions.fetchCollectionsWithProgress({ ids: [id] }));
      // Loading lasts until the completed action comes by, so the wait follows directly on the
      // request.
      yield* take(collectionActions.fetchCollectionsWithProgressCompleted);
    },
    parent: to('home'),
    detail({ id }, state) {
      // While the state has no course for this collection, the falsy value itself is returned and
      // no detail route is named.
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
    *load({ id }) {
      const outcome = yield* waitForOutcome(playlistActions.fetchPlaylistItemWithProgress(id));
      // A failure is reported and ends the load here: no opening is tracked and no next item is
      // worked out. Past this point the outcome has a payload, which the tracking below reads.
      if (!hasSucceeded(outcome)) {
        Monitoring.captureEvent('Failed to fetch playlist', 'error', { playlistId: id });
        return;
      }
      trackingPlan.playlistOpenedByLearner({ playlist_id: id, playlist_type: outcome.payload.playlistType });
      yield* put(playlistActions.updatePlaylistNextItem(id));
    },
    parent: to('home'),
    detail({ id }, state) {
      // As with collections, but the query key is `playlistId`.
      const course = playlistSelectors.getCourseForPlaylist(id)(state);
      return course && { routeName: 'course', params: { id: course.courseId, query: { playlistId: id } } };
    },
  }),
  leadsTo('oldPlaylist', ({ id }) => ({ routeName: 'playlist', params: { id } })),
] as const;
