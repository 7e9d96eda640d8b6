import { toastActions } from '@/core/config/toast';
import { Monitoring } from '@/core/monitoring/monitoring';
import { waitForOutcome } from '@/core/requests/loads';
import { call, delay, put, type Step, select, take, takeLatest } from '@/core/store/effects';
import { interactionQueue } from '@/core/tracking/tracking';
import { STANDING_TIME } from '@/core/tracking/uncounted';
import { findStage } from '@/playback/player/stages';
import { playQuiz } from '../quizzes/playQuiz';
import { brainBoostActions } from './actions';
import { BrainBoostPlayer } from './BrainBoostPlayer';
import { BRAIN_BOOST_LESSON_CONFIGURATION } from './configuration';
import { brainBoostSelectors, readUtc } from './selectors';

const match = { routeName: 'brainBoost', params: {} } as const;

const SENDING_LIMITS = { minimum: 1000, timeout: 5000 };

/** A quick learner starts before the slides are there. Those that did not come are asked for once more. */
function* preparePlayer(): Step<BrainBoostPlayer | undefined> {
  const { quiz: known, isFetchingSlides } = (yield* select()).brainBoost;
  const { fetchBrainBoostSlides, fetchBrainBoostSlidesSuccess, fetchBrainBoostSlidesFailure } = brainBoostActions;
  if (isFetchingSlides) yield* take([fetchBrainBoostSlidesSuccess, fetchBrainBoostSlidesFailure]);
  else if (!known) yield* waitForOutcome(fetchBrainBoostSlides());
  const { quiz } = (yield* select()).brainBoost;
  if (!quiz?.slides?.length) return undefined;
  const { sessionId, slides, pellumVersion } = quiz;
  const configuration = { ...BRAIN_BOOST_LESSON_CONFIGURATION, slides };
  return new BrainBoostPlayer(sessionId, slides, configuration, pellumVersion, findStage(match));
}

function* launchBrainBoostWorkflow() {
  if (yield* playQuiz(match, preparePlayer, brainBoostActions.closeBrainBoostSummary())) {
    // The learner has left. The back end may count late; later on, the same questions may be due again.
    yield* delay(STANDING_TIME);
    yield* put(brainBoostActions.clearCompletedSlide());
    return;
  }
  const { quiz } = (yield* select()).brainBoost;
  // What was due has been answered meanwhile, perhaps in another tab: the screen says when there is more.
  if (quiz && !quiz.slides?.length) yield* put(brainBoostActions.fetchBrainBoostSession());
  else yield* put(toastActions.showToast(true, __l10n.t('network-error.null-response')));
}

/** The back end chooses the next session by the answers: it should know them first. */
function* scoreQuizPlayWorkflow({ payload }: ReturnType<typeof brainBoostActions.scoreQuizPlay>) {
  yield* put(brainBoostActions.loadingBrainBoostScore());
  try {
    yield* call(interactionQueue.waitForQueueEmpty, SENDING_LIMITS);
  } catch (err) {
    Monitoring.captureEvent('Failed to empty queue in brainboost', 'error', { err });
  }
  yield* put(brainBoostActions.scoreBrainBoost(payload));
  yield* put(brainBoostActions.fetchBrainBoostSession());
}

const DAY = 24 * 60 * 60_000;

/** After so long, in milliseconds, a session is asked for again that is late: the clocks differ. */
const LATE_TIME = 10 * 60_000;

/** Which questions come next, the back end says only when their time has come. */
function* waitForSession({ payload }: ReturnType<typeof brainBoostActions.fetchBrainBoostSessionSuccess>) {
  const { hasCompletedBoostedSlides } = yield* select(brainBoostSelectors.getIsBrainBoostAvailable);
  if (payload.slideCount || !hasCompletedBoostedSlides) return;
  const wait = readUtc(payload.availableFrom).getTime() - Date.now();
  yield* delay(wait > 0 ? Math.min(wait, DAY) : LATE_TIME);
  yield* put(brainBoostActions.fetchBrainBoostSession());
}

export function* brainBoostWatchers() {
  yield* takeLatest(brainBoostActions.fetchBrainBoostSessionSuccess, waitForSession);
  yield* takeLatest(brainBoostActions.launchBrainBoost, launchBrainBoostWorkflow);
  yield* takeLatest(brainBoostActions.scoreQuizPlay, scoreQuizPlayWorkflow);
}
