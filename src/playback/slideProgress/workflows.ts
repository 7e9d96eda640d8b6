import { put, takeLatest } from 'typed-redux-saga';
import { getAuthed } from '@/core/requests/actions';
import { endpoints } from '@/core/requests/endpoints';
import { SlideProgressActionType, type SlideProgressReply, slideProgressActions } from './actions';

type FetchSlidesProgress = ReturnType<typeof slideProgressActions.fetchSlidesProgress>;

export function* fetchSlideProgressWorkflow({ payload: { lessonIds } }: FetchSlidesProgress) {
  yield* put(
    getAuthed({
      uri: endpoints.slideProgress(),
      data: { lessonIds },
      successAction: (reply: SlideProgressReply) => slideProgressActions.fetchSlidesProgressSuccess(lessonIds, reply),
      failureAction: (error) => slideProgressActions.fetchSlidesProgressFailure(lessonIds, error),
    }),
  );
}

export function* slideProgressWatchers() {
  yield* takeLatest(SlideProgressActionType.FETCH_SLIDE_PROGRESS, fetchSlideProgressWorkflow);
}
