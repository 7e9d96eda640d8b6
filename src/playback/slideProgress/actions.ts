/*
 * Declares the actions for loading and updating the progress of slides. fetchSlidesProgress asks
 * for several lessons at once; its workflow names the success and failure actions as outcomes and
 * gives both the same lesson ids. updateSlideState stands apart from the request and carries the
 * state of a single slide.
 */
import { failureCreator, outcomeCreator } from '@/core/requests/outcomes';
import { actionCreator } from '@/core/store/actions';
import type { SlideProgressItem } from './state';

/**
 * Actions are told apart by these strings, so no other action in the store may use them.
 */
export enum SlideProgressActionType {
  FETCH_SLIDE_PROGRESS = 'FETCH_SLIDE_PROGRESS',
  FETCH_SLIDE_PROGRESS_SUCCESS = 'FETCH_SLIDE_PROGRESS_SUCCESS',
  FETCH_SLIDE_PROGRESS_FAILURE = 'FETCH_SLIDE_PROGRESS_FAILURE',
  UPDATE_SLIDE_STATE = 'UPDATE_SLIDE_STATE',
}

export type SlideProgressReply = { totalCount: number; items: SlideProgressItem[] };

export const slideProgressActions = {
  fetchSlidesProgress: actionCreator(SlideProgressActionType.FETCH_SLIDE_PROGRESS, (lessonIds: string[]) => ({
    lessonIds,
  })),
  fetchSlidesProgressSuccess: outcomeCreator(
    SlideProgressActionType.FETCH_SLIDE_PROGRESS_SUCCESS,
    (_lessonIds: string[], reply: SlideProgressReply) => reply,
  ),
  fetchSlidesProgressFailure: failureCreator(SlideProgressActionType.FETCH_SLIDE_PROGRESS_FAILURE),
  updateSlideState: actionCreator(
    SlideProgressActionType.UPDATE_SLIDE_STATE,
    (lessonId: string, slideId: string, slideState: unknown) => ({ lessonId, slideId, slideState }),
  ),
};
