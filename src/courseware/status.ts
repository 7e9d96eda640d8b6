import { weakMapMemoize } from 'reselect';
import type { TextKey } from '@/core/texts/keys';
import type { CoursewareStatus } from './records';

type StatusKey = Extract<TextKey, `${'course' | 'lesson'}.${'completions' | 'status'}.${string}`>;

const statusIn = weakMapMemoize(
  (
    _language: string,
    id: CoursewareStatus['id'],
    key: StatusKey,
    lockedByPlaylists?: string[],
    completed?: number,
    total?: number,
  ): CoursewareStatus => ({
    id,
    text: __l10n.t(key, { completed, total }),
    ...(lockedByPlaylists && { lockedByPlaylists }),
  }),
);

/** The same status is always the same object, so that lists of hundreds of items do not render again for nothing. */
export const coursewareStatus = (
  id: CoursewareStatus['id'],
  key: StatusKey,
  { lockedByPlaylists, completed, total }: { lockedByPlaylists?: string[]; completed?: number; total?: number } = {},
): CoursewareStatus => statusIn(__l10n.language, id, key, lockedByPlaylists, completed, total);
