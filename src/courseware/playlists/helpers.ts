/*
 * Derives from playlists what other code needs of them: the ids of their courses and
 * prerequisites, a completion date, and the short form used in lists. Nothing here changes its
 * input.
 */
import { recordOf } from '@/core/utilities';
import type { CoursesProgress } from '../courses/progress';
import { courseSelectors } from '../courses/selectors';
import type { Playlist, PlaylistSummary } from './state';

const getPlaylistCourseIds = ({ courses }: Pick<Playlist, 'courses'>) => courses.map(({ courseId }) => courseId);

export const playlistHelpers = {
  getPlaylistCourseIds,
  // Ids are strung together course by course, and repeated ones are not filtered out.
  getPlaylistPrerequisitesIds: ({ courses }: Pick<Playlist, 'courses'>) =>
    courses.flatMap(courseSelectors.getPrerequisitesIds),

  /** When the last of its courses was completed. */
  getPlaylistCompletionDate({ courseIds }: Pick<PlaylistSummary, 'courseIds'>, progress: CoursesProgress): Date | null {
    let latest: Date | null = null;
    for (const courseId of courseIds) {
      const { completed, completedDate } = recordOf(progress, courseId) ?? {};
      const date = completedDate ? new Date(completedDate) : null;
      if (date && (!latest || (completed && date > latest))) latest = date;
    }
    // Null when none of the courses has a completion date, which includes a playlist without
    // courses.
    return latest;
  },

  mapPlaylistsToPlaylistSummaries: (playlists: Playlist[]): PlaylistSummary[] =>
    playlists.map((playlist) => {
      // Takes out what a summary does not carry. Everything else is copied, so a field added to
      // `Playlist` ends up in the summaries too unless it is named here.
      const { courses: _, completionText: __, completionImage: ___, nextItem: ____, ...cover } = playlist;
      return {
        ...cover,
        typeName: 'PlaylistSummary',
        courseIds: getPlaylistCourseIds(playlist),
        lastActivity: '',
      };
    }),
};
