import { waitUntilLeft } from '@/core/router/leaving';
import type { RouteMatch } from '@/core/router/routes';
import { type Action, actionCreator } from '@/core/store/actions';
import { call, put, race, type Step, take } from '@/core/store/effects';
import { lessonDialogActions } from '@/playback/loadingDialog/actions';
import { pellumActions } from '@/playback/player/actions';
import type { QuizPlayer } from './QuizPlayer';

/** The learner doesn't want to wait for the player any longer. */
export const cancelQuiz = actionCreator('CANCEL_QUIZ');

/**
 * Plays a quiz for as long as its screen shows. Whoever goes elsewhere ends it, also while it is still on its way.
 * Brings false when it could not be played. Its results show until the learner leaves the screen, and not to who comes
 * back.
 */
export function* playQuiz(
  match: RouteMatch,
  prepare: () => Step<QuizPlayer | undefined>,
  closeResults: Action,
): Step<boolean> {
  let player: QuizPlayer | undefined;
  function* play(): Step<boolean> {
    yield* put(pellumActions.setQuizOpen(true));
    yield* put(lessonDialogActions.openLessonLoadingDialog(__l10n.t('loader.loading')));
    const ready = yield* prepare();
    if (!ready) return false;
    player = ready;
    try {
      if (yield* call(() => ready.open())) yield* call(() => ready.over);
      return true;
    } catch {
      return false;
    }
  }
  let hasPlayed = false;
  try {
    const { played = true } = yield* race({
      played: call(play),
      left: call(waitUntilLeft, match),
      cancelled: take(cancelQuiz),
    });
    hasPlayed = played;
  } finally {
    player?.close();
    yield* put(pellumActions.setQuizOpen(false));
    yield* put(lessonDialogActions.closeLessonLoadingDialog());
  }
  if (hasPlayed) {
    yield* call(waitUntilLeft, match);
    yield* put(closeResults);
  }
  return hasPlayed;
}
