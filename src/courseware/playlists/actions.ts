import { endpoints } from '@/core/requests/endpoints';
import { load } from '@/core/requests/loads';
import { actionCreator } from '@/core/store/actions';
import type { Playlist, PlaylistLocks, PlaylistNextItem, PlaylistSummary } from './state';

declare module '@/core/requests/endpoints' {
  interface Replies {
    playlists: { items: PlaylistSummary[]; totalCount: number };
    playlistItem: Playlist;
    playlistProgresses: PlaylistLocks;
  }
}

export const playlistActions = {
  ...load(
    'fetchPlaylists',
    'FETCH_PLAYLISTS',
    () => ({}),
    () => ({
      uri: endpoints.playlists(),
      data: { includeDrafts: false, includeCourses: true, includeSequentialPlaylists: true },
    }),
  ),
  ...load(
    'fetchPlaylistItem',
    'FETCH_PLAYLIST_ITEM',
    (id: string) => ({ id }),
    ({ id }) => ({ uri: endpoints.playlistItem(id) }),
  ),
  /** Which of their courses the playlists lock. */
  ...load(
    'fetchPlaylistProgresses',
    'FETCH_PLAYLIST_PROGRESSES',
    (ids: string[]) => ({ ids }),
    ({ ids }) => ({ method: 'POST', uri: endpoints.playlistProgresses(), data: { ids } }),
  ),
  updatePlaylistNextItemSuccess: actionCreator(
    'UPDATE_PLAYLIST_NEXT_ITEM_SUCCESS',
    (id: string, nextItem: PlaylistNextItem) => ({ id, nextItem }),
  ),
};
