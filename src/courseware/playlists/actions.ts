/*
 * Defines the loads for playlists, for a single playlist and for the locks that playlists put on
 * courses, along with the actions for where the learner goes on. Most loads describe their request
 * here; the one with progress gives none.
 */
import { endpoints } from '@/core/requests/endpoints';
import { inSteps, load } from '@/core/requests/loads';
import { actionCreator } from '@/core/store/actions';
import { userSelectors } from '@/session/user/selectors';
import type { Playlist, PlaylistLocks, PlaylistNextItem, PlaylistSummary } from './state';

/**
 * Locks are keyed first by course and then by playlist, so one course can be locked in one
 * playlist and open in another.
 */
declare module '@/core/requests/endpoints' {
  interface Replies {
    playlists: { items: PlaylistSummary[]; totalCount: number };
    playlistItem: Playlist;
    playlistProgresses: PlaylistLocks;
  }
}

/**
 * The success of `fetchPlaylists` brings only the list. Until `fetchPlaylistsCompleted` follows,
 * the reducer goes on treating the locks as awaited, so a workflow that loads the list has to end
 * with it.
 */
export const playlistActions = {
  ...load(
    'fetchPlaylists',
    'FETCH_PLAYLISTS',
    () => ({}),
    inSteps((_askedFor, { user }) => ({
      uri: endpoints.playlists(),
      data: { includeDrafts: userSelectors.isReviewer(user), includeCourses: true, includeSequentialPlaylists: true },
    })),
  ),
  fetchPlaylistsCompleted: actionCreator('FETCH_PLAYLISTS_COMPLETED'),
  ...load(
    'fetchPlaylistItem',
    'FETCH_PLAYLIST_ITEM',
    (id: string) => ({ id }),
    inSteps(({ id }) => ({ uri: endpoints.playlistItem(id) })),
  ),
  /** With the learner's progress in its courses. */
  ...load(
    'fetchPlaylistItemWithProgress',
    'FETCH_PLAYLIST_ITEM_WITH_PROGRESS',
    (id: string) => ({ id }),
    inSteps<Playlist>(),
  ),
  /** Which of their courses the playlists lock. */
  ...load(
    'fetchPlaylistProgresses',
    'FETCH_PLAYLIST_PROGRESSES',
    (ids: string[]) => ({ ids }),
    ({ ids }) => ({ method: 'POST', uri: endpoints.playlistProgresses(), data: { ids } }),
  ),
  /** Works out where the learner goes on. */
  updatePlaylistNextItem: actionCreator('UPDATE_PLAYLIST_NEXT_ITEM', (id: string) => ({ id })),
  updatePlaylistNextItemSuccess: actionCreator(
    'UPDATE_PLAYLIST_NEXT_ITEM_SUCCESS',
    (id: string, nextItem: PlaylistNextItem) => ({ id, nextItem }),
  ),
};
