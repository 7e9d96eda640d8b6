import { weakMapMemoize } from 'reselect';
import type { CoursewareStatus } from './records';

/** The same status is always the same object, so that lists of hundreds of items do not render again for nothing. */
export const coursewareStatus = weakMapMemoize(
  (id: CoursewareStatus['id'], text: string, lockedByPlaylists?: string[]): CoursewareStatus => ({
    id,
    text,
    ...(lockedByPlaylists && { lockedByPlaylists }),
  }),
);
