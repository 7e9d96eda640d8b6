/*
 * Requests the progress of slides for a list of lessons. The workflow doesn't wait for the reply:
 * it puts a getAuthed action that describes the request and says which action follows on success
 * or failure.
 */
import { getAuthed } from '@/core/requests/actions';
import { endpoints } from '@/core/requests/endpoints';
import { put, takeLatest } from '@/core/store/effects';
import { type SlideProgressReply, slideProgressActions } from './actions';

type FetchSlidesProgress = ReturnType<typeof slideProgressActions.fetchSlidesProgress>;

export function* fetchSlideProgressWorkflow({ payload: { lessonIds } }: FetchSlidesProgress) {
  yield* put(
    getAuthed({
      uri: endpoints.slideProgress(),
      data: { lessonIds },
      // The ids are bound here, so each outcome is built with those of its own request, even if
      // another has begun since.
      successAction: (reply: SlideProgressReply) => slideProgressActions.fetchSlidesProgressSuccess(lessonIds, reply),
      failureAction: (error) => slideProgressActions.fetchSlidesProgressFailure(lessonIds, error),
    }),
  );
}

export function* slideProgressWatchers() {
  yield* takeLatest(slideProgressActions.fetchSlidesProgress, fetchSlideProgressWorkflow);
}
