import { FRESH_TIME } from '@/catalogue/home/freshness';
import { isRecent } from '@/core/clock';
import { configActions } from '@/core/config/actions';
import { configSelectors } from '@/core/config/selectors';
import { AppEventBus } from '@/core/eventBus';
import { whileShown } from '@/core/router/leaving';
import { ensureQuery } from '@/core/router/location';
import type { RouteMatch } from '@/core/router/routes';
import type { Action } from '@/core/store/actions';
import { all, call, delay, fork, listen, race, select, take, waitForAction } from '@/core/store/effects';
import { routeRecords } from '../routes/records';
import { MOMENT } from './connection';

const onReturn = (tell: (event: object) => void) => AppEventBus.on('resume-tracking', () => tell({}));

const renew = (match: RouteMatch) =>
  whileShown(
    call(() => routeRecords[match.routeName].renew?.(ensureQuery(match.params))),
    match,
  );

/** A refusal has a record, and so has an error of the back end. */
const hasNoReply = ({ type, payload }: Action) => type.endsWith('_FAILURE') && !payload;

/** Until some seconds after a request had no reply. */
function* waitInVain() {
  yield* take(hasNoReply);
  return yield* delay(MOMENT);
}

/** The app was left open while the learner was elsewhere, perhaps at work on the same things. */
export function* returnWatchers() {
  let renewedAt = 0;
  yield* listen(onReturn, function* renewScreens() {
    if (isRecent(renewedAt, FRESH_TIME) || !(yield* select(configSelectors.isOnline))) return;
    const returnedAt = Date.now();
    renewedAt = returnedAt;
    const shown = __router.getShown();
    const renewShown = () => all(shown.map(renew));
    yield* fork(renewShown);
    // The learner may be there a moment before the line. One that is known to be gone loads everything when it is back.
    const { isUnanswered } = yield* race({
      isUnanswered: call(waitInVain),
      isOffline: waitForAction(configActions.setOnline, { online: false }),
      isOver: delay(FRESH_TIME),
    });
    // These timers sleep, too: the learner may have come back once more since.
    if (!isUnanswered || renewedAt !== returnedAt) return;
    renewedAt = 0;
    yield* renewShown();
  });
}
