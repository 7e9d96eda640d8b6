/*
 * Holds the requested downloads in module state, first in, first out; `flush` hands over what
 * waits, and `remove` drops whatever is queued for one lesson.
 */
import type { offlineActions } from './actions';

type Download = ReturnType<typeof offlineActions.downloadLessonOffline>;

let buffer: Download[] = [];

/** The downloads that wait for their turn. */
export const downloadQueue = {
  isEmpty: () => !buffer.length,
  put: (download: Download) => void buffer.push(download),
  take: () => buffer.shift(),
  flush: () => buffer.splice(0),
  remove(lessonId: string): void {
    buffer = buffer.filter(({ payload }) => payload.lessonId !== lessonId);
  },
};
