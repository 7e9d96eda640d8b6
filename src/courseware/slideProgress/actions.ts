/*
 * Defines how slide progress is fetched for a list of lessons and how the state of one slide's
 * engine is put into the store. A reply goes through withUncountedSlideProgress, with the lessons
 * asked for and the time of asking, before it becomes the payload that the reducer stores.
 */
import { endpoints } from '@/core/requests/endpoints';
import { load } from '@/core/requests/loads';
import { actionCreator } from '@/core/store/actions';
import { withUncountedSlideProgress } from '../uncountedWork';
import type { SlideProgressItem } from './state';

declare module '@/core/requests/endpoints' {
  interface Replies {
    slideProgress: { totalCount: number; items: SlideProgressItem[] };
  }
}

export const slideProgressActions = {
  ...load(
    'fetchSlidesProgress',
    'FETCH_SLIDE_PROGRESS',
    (lessonIds: string[]) => ({ lessonIds }),
    (data) => ({ uri: endpoints.slideProgress(), data }),
    (reply, { lessonIds }, askedAt) => withUncountedSlideProgress(reply, lessonIds, askedAt),
  ),
  updateSlideState: actionCreator('UPDATE_SLIDE_STATE', (lessonId: string, slideId: string, slideState: unknown) => ({
    lessonId,
    slideId,
    slideState,
  })),
};
