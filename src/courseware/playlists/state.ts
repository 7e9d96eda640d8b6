import { idleRequests, type RequestStatus } from '@/core/store/requestStatus';
import type { CourseSummary, CoursewareEntityType } from '../records';

type PlaylistCover = {
  id: string;
  title: string;
  description: string;
  isPublished: boolean;
  courseCount: number;
  coverImage?: string;
  coverImageTextColor?: string;
  isCompleted: boolean;
  /** Playlists stand in the order of these texts. */
  lexoRank: string;
  /** The courses of a sequential one open one after the other. */
  playlistType: 'Free' | 'Sequential';
};

/** Where the learner goes on in a playlist; nothing once all is done. */
export type PlaylistNextItem = { id: string; type: 'lesson' } | { id: null; type: null };

export type Playlist = PlaylistCover & {
  typeName: `${CoursewareEntityType.PLAYLIST}`;
  /** In the order of the playlist. */
  courses: CourseSummary[];
  completionText?: string;
  completionImage?: string;
  nextItem?: PlaylistNextItem;
};

export type PlaylistSummary = PlaylistCover & {
  typeName: `${CoursewareEntityType.PLAYLIST_SUMMARY}`;
  courseIds: string[];
  lastActivity: string;
};

/** For each course the playlists that hold it, and whether they lock it. */
export type PlaylistLocks = Record<string, Record<string, boolean>>;

export type PlaylistsState = RequestStatus<'fetchPlaylists' | 'fetchPlaylistItem'> & {
  playlists: PlaylistSummary[];
  totalCount: number;
  playlistProgressesByCourseId: PlaylistLocks;
  /** Every playlist has said once which of its courses it locks. */
  areLocksKnown: boolean;
  /** What they lock now is on its way. */
  areLocksAwaited: boolean;
  fetchPlaylistItemErrorCode?: string;
  failedPlaylistId?: string;
  playlistItems: Record<string, Playlist>;
};

export const initialPlaylistsState: PlaylistsState = {
  ...idleRequests('fetchPlaylists', 'fetchPlaylistItem'),
  playlists: [],
  totalCount: 0,
  playlistProgressesByCourseId: {},
  areLocksKnown: false,
  areLocksAwaited: false,
  playlistItems: {},
};

declare module '@/courseware/state' {
  interface CoursewareState {
    playlists: PlaylistsState;
  }
}
