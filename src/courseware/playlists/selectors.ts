/*
 * Reads playlists from the store for screens and workflows, choosing between the live records and
 * the copies kept on the device. The list selectors start from getPlaylistItems and those about
 * one playlist mostly from getPlaylistItem, so that the choice is made there; the total count
 * makes it once more for itself. Completion and progress are combined with the course records to
 * give sorted lists, a status and the course to go on with.
 */
import { createSelector } from 'reselect';
import { appConfig } from '@/core/config/appConfig';
import type { RootState } from '@/core/store/state';
import { recordOf } from '@/core/utilities';
import { lastOpenedOrFirst } from '../collections/selectors';
import { areLocksKnown, getCourseProgress, getCoursesProgress } from '../courses/records';
import { coveringFailure } from '../failures';
import { recordOrCopy, showsCopies } from '../offline/copies';
import { fixFileUrlsInDictionary } from '../offlineFiles';
import { playlistHelpers } from './helpers';
import type { Playlist, PlaylistSummary } from './state';

/**
 * Copies are whole playlists, so they are mapped to summaries to have the same shape as the live
 * list. The mapping runs again only when the dictionary with the fixed URLs is another object.
 */
const offlineSummaries = createSelector(
  ({ offline }: RootState) => fixFileUrlsInDictionary(offline.courseware.playlists),
  (playlists) => playlistHelpers.mapPlaylistsToPlaylistSummaries(Object.values(playlists)),
);

const getPlaylistItems = (state: RootState): PlaylistSummary[] =>
  showsCopies(state.courseware.playlists.playlists, state)
    ? offlineSummaries(state)
    : state.courseware.playlists.playlists;

const getPlaylistItem =
  (id: string) =>
  (state: RootState): Playlist | undefined =>
    recordOrCopy(
      recordOf(state.courseware.playlists.playlistItems, id),
      recordOf(state.offline.courseware.playlists, id),
      state,
    );

/**
 * Memoized on the list alone: as long as getPlaylistItems returns the same array, this returns the
 * same array too, and so does the sorted list built on it.
 */
const getIncompletePlaylists = createSelector(getPlaylistItems, (playlists) =>
  playlists.filter(({ isCompleted }) => !isCompleted),
);

/**
 * The completion date is ISO text here, not a Date, and is required: a playlist without one never
 * becomes an entry.
 */
type CompletedPlaylist = PlaylistSummary & { completionDate: string; coursewareType: 'PlaylistSummary' };

export const playlistSelectors = {
  getPlaylistItems,
  getPlaylistItem,
  getIncompletePlaylists,
  /** What is still to do comes first. */
  getSortedPlaylists: createSelector(getPlaylistItems, getIncompletePlaylists, (playlists, incomplete) => [
    ...incomplete,
    ...playlists.filter(({ isCompleted }) => isCompleted),
  ]),
  getCompletedPlaylists: createSelector(getPlaylistItems, getCoursesProgress, (playlists, progress) =>
    playlists.flatMap((playlist): CompletedPlaylist[] => {
      // This is false for an unfinished playlist and empty when no completion date is found. Both
      // give an empty array, which flatMap drops, so a completed playlist without a date is left
      // out of the list.
      const date = playlist.isCompleted && playlistHelpers.getPlaylistCompletionDate(playlist, progress);
      return date ? [{ ...playlist, completionDate: date.toISOString(), coursewareType: 'PlaylistSummary' }] : [];
    }),
  ),
  // The live total is a number stored beside the list, not the length of the list; for copies
  // their number is the total.
  getPlaylistsTotalCount: (state: RootState) =>
    showsCopies(state.courseware.playlists.playlists, state)
      ? Object.keys(state.offline.courseware.playlists).length
      : state.courseware.playlists.totalCount,
  getPlaylistCount: (state: RootState) => getPlaylistItems(state).length,
  // A course that the store doesn't hold gives an empty list at once. Otherwise only playlists
  // held in full are searched, as summaries are kept elsewhere and list mere course ids.
  getCoursePlaylists: ({ courseware }: RootState, courseId: string): Playlist[] =>
    recordOf(courseware.courses.courses, courseId)
      ? Object.values(courseware.playlists.playlistItems).filter(({ courses }) =>
          courses.some((course) => course.courseId === courseId),
        )
      : [],
  getPlaylistStatus:
    (id: string) =>
    (state: RootState): 'new' | 'started' | 'completed' => {
      const playlist = recordOf(state.courseware.playlists.playlistItems, id);
      const progress = (playlist?.courses ?? []).map(({ courseId }) => getCourseProgress(courseId, state));
      // Compared with courseCount, not with the number of listed courses: with a courseCount of 3
      // and two listed courses, both completed, the playlist is not yet completed.
      if (playlist && progress.filter((course) => course?.completed).length === playlist.courseCount)
        return 'completed';
      // Opening a course is not enough: at 0 percent, or with no percentage, the playlist stays
      // 'new', and one opened course at 10 percent makes it 'started'. A playlist not in the store
      // is 'new' as well.
      return progress.some((course) => course?.opened && (course.percentageCompleted ?? 0) > 0) ? 'started' : 'new';
    },
  // A course without a progress record counts as incomplete, so the first untouched course in
  // playlist order can be the answer.
  getFirstIncompleteCourse: (playlistId: string) => (state: RootState) =>
    getPlaylistItem(playlistId)(state)?.courses.find(({ courseId }) => !getCourseProgress(courseId, state)?.completed),

  getPlaylistsLoadingState: ({ courseware }: RootState) => courseware.playlists.fetchPlaylistsLoading,
  getPlaylistsError: ({ courseware }: RootState) => courseware.playlists.fetchPlaylistsError,
  getIsPlaylistItemLoading: ({ courseware }: RootState) => courseware.playlists.fetchPlaylistItemLoading,
  getPlaylistItemError: ({ courseware }: RootState) => courseware.playlists.fetchPlaylistItemError,
  getFetchErrorCode(state: RootState, id: string) {
    // The store keeps a single error code together with the id it belongs to. A failure of
    // playlist 'a' is therefore not passed on when 'b' is asked about.
    const { fetchPlaylistItemErrorCode: code, failedPlaylistId } = state.courseware.playlists;
    const isWhole = areLocksKnown(getPlaylistItem(id)(state), state);
    return coveringFailure(failedPlaylistId === id ? code : undefined, isWhole);
  },

  getCourseForPlaylist: (playlistId: string) => (state: RootState) =>
    lastOpenedOrFirst(getPlaylistItem(playlistId)(state)?.courses, state),
  getTitle: (state: RootState, id: string) => getPlaylistItem(id)(state)?.title,
  getTextColor: (state: RootState, id: string) => getPlaylistItem(id)(state)?.coverImageTextColor,
  getBackground: (state: RootState, id: string) => appConfig.imageUrl(getPlaylistItem(id)(state)?.coverImage),
};
