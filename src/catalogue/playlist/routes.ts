/*
 * Defines the playlist route and sends the old playlist address on to it. Loading fetches the
 * playlist together with its progress and waits for the outcome; tracking then reads the playlist
 * from the store. The detail side of the split view is derived from the same stored playlist.
 */
import { lazyWithRetry } from '@/core/lazyWithRetry';
import { Monitoring } from '@/core/monitoring/monitoring';
import { hasSucceeded, waitForOutcome } from '@/core/requests/loads';
import { navigationActions as did } from '@/core/router/actions';
import { leadsTo, route } from '@/core/router/records';
import { put, select } from '@/core/store/effects';
import { trackingPlan } from '@/core/tracking/tracking';
import { playlistActions } from '@/courseware/playlists/actions';
import { playlistSelectors } from '@/courseware/playlists/selectors';
import { to } from '@/session/routeParts';
import { covered } from '../routeParts';

export const playlistRoutes = [
  route('playlist', {
    component: lazyWithRetry(() => import('./Playlist'), 'Playlist'),
    stackIndex: 1,
    locked: true,
    splitViewLayout: {
      main: covered(playlistSelectors),
      parents: [],
    },
    entered: ({ id }) => did.didNavigateToPlaylist(id),
    // A failure is reported to monitoring with the playlist's id, and `false` is returned in place
    // of the usual `undefined`.
    *load({ id }) {
      const outcome = yield* waitForOutcome(playlistActions.fetchPlaylistItemWithProgress(id));
      if (!hasSucceeded(outcome)) {
        Monitoring.captureEvent('Failed to fetch playlist', 'error', { playlistId: id });
        return false;
      }
    },
    *loaded({ id }) {
      const playlist = yield* select(playlistSelectors.getPlaylistItem(id));
      // The type comes from the stored record, so nothing is tracked when there is none.
      if (playlist) trackingPlan.playlistOpenedByLearner({ playlist_id: id, playlist_type: playlist.playlistType });
    },
    *renew({ id }) {
      // Only dispatches the request: unlike `load`, it neither waits for the outcome nor reports a
      // failure.
      yield* put(playlistActions.fetchPlaylistItemWithProgress(id));
    },
    parent: to('home'),
    detail({ id }, state) {
      // Without a course the result is falsy and names no detail route. The playlist's id goes
      // along in the query, so the course address keeps the path it was opened from.
      const course = playlistSelectors.getCourseForPlaylist(id)(state);
      return course && { routeName: 'course', params: { id: course.courseId, query: { playlistId: id } } };
    },
  }),
  leadsTo('oldPlaylist', ({ id }) => ({ routeName: 'playlist', params: { id } })),
] as const;
