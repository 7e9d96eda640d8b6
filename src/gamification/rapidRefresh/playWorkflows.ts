/*
 * Runs a session from its launch to its points. The launch hands playQuiz a way to build the
 * player from the stored item, and a toast appears if nothing was played. The completion counts
 * the points, stores them for the results and then enters them in the ranking of the course, if
 * that is known.
 */
import { toastActions } from '@/core/config/toast';
import { put, type Step, select, takeLatest } from '@/core/store/effects';
import { findStage } from '@/playback/player/stages';
import { userSelectors } from '@/session/user/selectors';
import { leaderboardActions } from '../leaderboards/actions';
import { leaderboardSelectors } from '../leaderboards/selectors';
import { playQuiz } from '../quizzes/playQuiz';
import { rapidRefreshActions } from './actions';
import { countPoints } from './points';
import { RapidRefreshPlayer } from './RapidRefreshPlayer';
import { rapidRefreshSelectors } from './selectors';

function* launchRapidRefreshWorkflow({
  payload: { courseId, session },
}: ReturnType<typeof rapidRefreshActions.launchRapidRefresh>) {
  const match = { routeName: 'rapidRefresh', params: { id: courseId, session: String(session) } } as const;
  // playQuiz runs this itself, so the item is read from the store at that moment and not at the
  // launch. An item without its session content gives no player.
  function* preparePlayer(): Step<RapidRefreshPlayer | undefined> {
    const item = yield* select(rapidRefreshSelectors.getRapidRefreshItem(courseId, session));
    if (!item?.session) return undefined;
    return new RapidRefreshPlayer(courseId, session, item.session, item.pellumVersion, findStage(match));
  }
  const hasPlayed = yield* playQuiz(match, preparePlayer, rapidRefreshActions.setRapidRefreshDialogOpen(false));
  if (!hasPlayed) yield* put(toastActions.showToast(true, __l10n.t('network-error.null-response')));
}

/** The ranking counts the best session, as the back end does, and shows it at once. */
function* completeRapidRefreshWorkflow({ payload }: ReturnType<typeof rapidRefreshActions.completeRapidRefresh>) {
  const { courseId, interactions } = payload;
  const points = countPoints(interactions);
  // Comes before the check for a ranking, since the results need the score even where there is no
  // leaderboard.
  yield* put(rapidRefreshActions.updateRapidRefreshScore(points));
  const state = yield* select();
  if (!leaderboardSelectors.getRapidRefreshRanking(courseId)(state)) return;
  const participantId = userSelectors.getId(state);
  // The learner may not be in the ranking yet. Then the defaults below stand; otherwise the known
  // entry overrides them, and the last two fields override both. With 300 known, a session of 450
  // raises the total to 450, and one of 250 leaves it at 300.
  const known = leaderboardSelectors.findParticipantFromRapidRefreshRanking(courseId, participantId)(state);
  yield* put(
    leaderboardActions.setRapidRefreshLeaderboardParticipant(courseId, {
      participantId,
      participantName: userSelectors.getName(state),
      participantAvatarUrl: userSelectors.getAvatarUrl(state) ?? '',
      type: 'individual',
      isMe: true,
      // The ranking places the learner anew.
      rank: 0,
      totalParticipants: 0,
      ...known,
      isNotAttempted: false,
      totalScore: Math.max(points, known?.totalScore ?? 0),
    }),
  );
}

export function* rapidRefreshPlayWatchers() {
  yield* takeLatest(rapidRefreshActions.launchRapidRefresh, launchRapidRefreshWorkflow);
  yield* takeLatest(rapidRefreshActions.completeRapidRefresh, completeRapidRefreshWorkflow);
}
