import { FRESH_TIME } from '@/catalogue/home/freshness';
import { isRecent } from '@/core/clock';
import { configSelectors } from '@/core/config/selectors';
import { AppEventBus } from '@/core/eventBus';
import { whileShown } from '@/core/router/leaving';
import { ensureQuery } from '@/core/router/location';
import type { RouteMatch } from '@/core/router/routes';
import { all, call, listen, select } from '@/core/store/effects';
import { routeRecords } from '../routes/records';

const onReturn = (tell: (event: object) => void) => AppEventBus.on('resume-tracking', () => tell({}));

const renew = (match: RouteMatch) =>
  whileShown(
    call(() => routeRecords[match.routeName].renew?.(ensureQuery(match.params))),
    match,
  );

/** The app was left open while the learner was elsewhere, perhaps at work on the same things. */
export function* returnWatchers() {
  let renewedAt = 0;
  yield* listen(onReturn, function* renewScreens() {
    if (isRecent(renewedAt, FRESH_TIME) || !(yield* select(configSelectors.isOnline))) return;
    renewedAt = Date.now();
    yield* all(__router.getShown().map(renew));
  });
}
