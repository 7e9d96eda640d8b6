import { appConfig } from '@/core/config/appConfig';
import { configSelectors } from '@/core/config/selectors';
import type { RootState } from '@/core/store/state';
import { recordOf } from '@/core/utilities';
import { fixFileUrls } from '@/courseware/offlineFiles';
import { currentOrFirst } from '../collections/selectors';
import type { Playlist } from './state';

const getPlaylistItem =
  (id: string) =>
  (state: RootState): Playlist | undefined => {
    if (configSelectors.isOnline(state)) return recordOf(state.courseware.playlists.playlistItems, id);
    const copy = recordOf(state.offline.courseware.playlists, id);
    return copy && fixFileUrls(copy);
  };

const currentPlaylist = (state: RootState) => getPlaylistItem(state.navigation.playlistId)(state);

export const playlistSelectors = {
  getPlaylistItem,
  getCourseForPlaylist: (playlistId: string) => (state: RootState) =>
    currentOrFirst(getPlaylistItem(playlistId)(state)?.courses, state),
  getFetchErrorCode: ({ courseware }: RootState) => courseware.playlists.fetchPlaylistItemErrorCode,
  getTitle: (state: RootState, isViewHeadSubtle = false) => (!isViewHeadSubtle && currentPlaylist(state)?.title) || '',
  getTextColor: (state: RootState) => currentPlaylist(state)?.coverImageTextColor,
  getBackground: (state: RootState) => appConfig.imageUrl(currentPlaylist(state)?.coverImage),
};
