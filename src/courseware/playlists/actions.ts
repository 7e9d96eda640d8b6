import type { KsErrorResponse } from '@/core/requests/errors';
import { failureCreator, outcomeCreator } from '@/core/requests/outcomes';
import { actionCreator } from '@/core/store/actions';
import type { Playlist, PlaylistLocks, PlaylistNextItem, PlaylistSummary } from './state';

export enum PlaylistActionType {
  FETCH_PLAYLISTS = 'FETCH_PLAYLISTS',
  FETCH_PLAYLISTS_SUCCESS = 'FETCH_PLAYLISTS_SUCCESS',
  FETCH_PLAYLISTS_FAILURE = 'FETCH_PLAYLISTS_FAILURE',
  FETCH_PLAYLIST_ITEM = 'FETCH_PLAYLIST_ITEM',
  FETCH_PLAYLIST_ITEM_SUCCESS = 'FETCH_PLAYLIST_ITEM_SUCCESS',
  FETCH_PLAYLIST_ITEM_FAILURE = 'FETCH_PLAYLIST_ITEM_FAILURE',
  FETCH_PLAYLIST_PROGRESSES = 'FETCH_PLAYLIST_PROGRESSES',
  FETCH_PLAYLIST_PROGRESSES_SUCCESS = 'FETCH_PLAYLIST_PROGRESSES_SUCCESS',
  FETCH_PLAYLIST_PROGRESSES_FAILURE = 'FETCH_PLAYLIST_PROGRESSES_FAILURE',
  UPDATE_PLAYLIST_NEXT_ITEM_SUCCESS = 'UPDATE_PLAYLIST_NEXT_ITEM_SUCCESS',
}

export const playlistActions = {
  fetchPlaylists: actionCreator(PlaylistActionType.FETCH_PLAYLISTS),
  fetchPlaylistsSuccess: actionCreator(
    PlaylistActionType.FETCH_PLAYLISTS_SUCCESS,
    (reply: { items: PlaylistSummary[] }) => reply,
  ),
  fetchPlaylistsFailure: actionCreator(PlaylistActionType.FETCH_PLAYLISTS_FAILURE, (error?: KsErrorResponse) => error),

  fetchPlaylistItem: actionCreator(PlaylistActionType.FETCH_PLAYLIST_ITEM, (id: string) => ({ id })),
  fetchPlaylistItemSuccess: outcomeCreator(
    PlaylistActionType.FETCH_PLAYLIST_ITEM_SUCCESS,
    (_id: string, playlist: Playlist) => playlist,
  ),
  fetchPlaylistItemFailure: failureCreator(PlaylistActionType.FETCH_PLAYLIST_ITEM_FAILURE),

  /** Which of their courses the playlists lock. */
  fetchPlaylistProgresses: actionCreator(PlaylistActionType.FETCH_PLAYLIST_PROGRESSES, (ids: string[]) => ({ ids })),
  fetchPlaylistProgressesSuccess: outcomeCreator(
    PlaylistActionType.FETCH_PLAYLIST_PROGRESSES_SUCCESS,
    (_ids: string[], locks: PlaylistLocks) => locks,
  ),
  fetchPlaylistProgressesFailure: failureCreator(PlaylistActionType.FETCH_PLAYLIST_PROGRESSES_FAILURE),

  updatePlaylistNextItemSuccess: actionCreator(
    PlaylistActionType.UPDATE_PLAYLIST_NEXT_ITEM_SUCCESS,
    (id: string, nextItem: PlaylistNextItem) => ({ id, nextItem }),
  ),
};
