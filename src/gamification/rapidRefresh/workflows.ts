/*
 * Loads the list of quizzes and settles what happens when a locked one is opened: its screen, a
 * toast or a dialog that explains the lock. After the list has come, the progress of its courses
 * is asked for, since the lock depends on it. Opening looks at that progress once more before the
 * lock is believed. If it holds, an action hands over to the last workflow, which builds the text
 * of the dialog.
 */
import { toastActions } from '@/core/config/toast';
import { carryOut, hasSucceeded, waitForOutcome } from '@/core/requests/loads';
import { whileShown } from '@/core/router/leaving';
import { call, put, select, takeLatest } from '@/core/store/effects';
import type { RootState } from '@/core/store/state';
import { prettyList } from '@/core/texts/prettyList';
import { trackingPlan } from '@/core/tracking/tracking';
import { courseActions } from '@/courseware/courses/actions';
import { isCourseProgressKnown } from '@/courseware/courses/records';
import { lookBriefly } from '@/courseware/courses/workflows';
import { lockedDialogActions } from '@/courseware/lockedDialog/actions';
import { untilSent } from '../untilSent';
import { rapidRefreshActions } from './actions';
import { rapidRefreshSelectors } from './selectors';

/** In milliseconds. The back end lists the next session of a quiz once it knows that the last one was played. */
const SENDING_TIME = 5000;

/** A quiz is locked as long as its course is. */
function* fetchRapidRefreshListWorkflow(action: ReturnType<typeof rapidRefreshActions.fetchRapidRefreshList>) {
  // Has to come before the request: while the event of a finished session is unsent, the reply
  // could still list the session that was just played. Without such an event this returns at once.
  yield* call(untilSent, 'rapid-refresh-session-completed', SENDING_TIME);
  const outcome = yield* call(carryOut, action);
  if (!hasSucceeded(outcome)) return;
  const { items } = (outcome as ReturnType<typeof rapidRefreshActions.fetchRapidRefreshListSuccess>).payload;
  // The Set keeps a course with several quizzes from being asked for more than once. An empty list
  // asks for nothing.
  if (items.length) yield* put(courseActions.fetchCoursesProgress([...new Set(items.map(({ courseId }) => courseId))]));
}

function* didOpenRapidRefreshWorkflow({ payload }: ReturnType<typeof rapidRefreshActions.didOpenRapidRefresh>) {
  const { courseId, session } = payload;
  const isLocked = rapidRefreshSelectors.isRapidRefreshLocked(courseId);
  if (!(yield* select(isLocked))) return;
  const isKnown = (state: RootState) => isCourseProgressKnown(courseId, state);
  // The same request is waited for in two ways: through lookBriefly if the progress is known
  // already, and in full if it isn't, because then there is nothing to fall back on.
  const looked = waitForOutcome(courseActions.fetchCoursesProgress([courseId]));
  // It counts as locked, too, while the progress of its course has not come.
  const hasLooked = yield* whileShown<unknown>((yield* select(isKnown)) ? lookBriefly(looked) : looked);
  if (!hasLooked) return;
  // Read again, since the request may have filled in the progress. If it is still unknown, the
  // lock can't be judged, so neither the dialog nor the quiz opens.
  if (!(yield* select(isKnown))) {
    // Its own screen says so in place.
    const isShown = __router.getMain().routeName === 'rapidRefresh';
    if (!isShown) yield* put(toastActions.showToast(true, __l10n.t('network-error.null-response')));
    return;
  }
  // The first reading of the lock is older than the request. A course that was unlocked in the
  // meantime leads straight to the quiz.
  if (!(yield* select(isLocked))) {
    __router.navigate('rapidRefresh', { id: courseId, session: String(session) });
    return;
  }
  trackingPlan.tapLockedRapidRefresh();
  yield* put(lockedDialogActions.openLockedRapidRefresh(courseId, session));
}

function* lockedRapidRefreshWorkflow({ payload }: ReturnType<typeof lockedDialogActions.openLockedRapidRefresh>) {
  // The item may be absent from the list. It then counts as one without prerequisites.
  const item = yield* select(rapidRefreshSelectors.getRapidRefreshItem(payload.courseId, payload.session));
  const titles = (item?.prerequisites ?? []).map(({ title }) => title);
  // Without known prerequisites there is nothing to explain, so no dialog opens.
  if (!titles.length) return;
  const prerequisites = { markup: prettyList(titles, 3, { wrap: 'strong', amp: '&', noun: 'course' }) };
  const text = __l10n.html('locked.rapid-refresh.prerequisites', { prerequisites });
  yield* put(lockedDialogActions.openLockedDialog(true, __l10n.t('locked.rapid-refresh.title'), text));
}

/**
 * With takeLatest a newer action of the same kind cancels the workflow that still runs, so opening
 * a second quiz drops the wait for the first and only the last one navigates.
 */
export function* rapidRefreshWatchers() {
  yield* takeLatest(rapidRefreshActions.fetchRapidRefreshList, fetchRapidRefreshListWorkflow);
  yield* takeLatest(rapidRefreshActions.didOpenRapidRefresh, didOpenRapidRefreshWorkflow);
  yield* takeLatest(lockedDialogActions.openLockedRapidRefresh, lockedRapidRefreshWorkflow);
}
