/*
 * Gathers the course summaries that collections and playlists hold, and looks one up by the id of
 * its course. The gathered list is computed again only when the collections or the playlist items
 * change, so lookups share it.
 */
import { createSelector } from 'reselect';
import type { RootState } from '@/core/store/state';
import { collectionSelectors } from '../collections/selectors';
import type { CourseSummary } from '../records';
import { oldIdsOf } from './records';

/** Every course that a collection or a playlist lists, each once. */
export const getAllCourseSummaries: (state: RootState) => CourseSummary[] = createSelector(
  collectionSelectors.getCollections,
  ({ courseware }: RootState) => courseware.playlists.playlistItems,
  (collections, playlists) => {
    const lists = [...Object.values(collections), ...Object.values(playlists)];
    const found = new Map<string, CourseSummary>();
    // Collections come first, so their summary wins over that of a playlist for the same course.
    for (const summary of lists.flatMap(({ courses }) => courses)) {
      if (!found.has(summary.courseId)) found.set(summary.courseId, summary);
    }
    return [...found.values()];
  },
);

/** What is known of a course before it has loaded. */
export function findCourseSummary(courseId: string, state: RootState): CourseSummary | undefined {
  const summaries = getAllCourseSummaries(state);
  // A list may still hold the course under an earlier id; that is tried only after the given one.
  const oldIds = oldIdsOf(courseId, state);
  return (
    summaries.find((summary) => summary.courseId === courseId) ??
    (oldIds.length ? summaries.find((summary) => oldIds.includes(summary.courseId)) : undefined)
  );
}
