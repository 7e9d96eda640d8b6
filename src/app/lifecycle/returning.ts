import { FRESH_TIME } from '@/catalogue/home/freshness';
import { configSelectors } from '@/core/config/selectors';
import { AppEventBus } from '@/core/eventBus';
import { waitUntilLeft } from '@/core/router/leaving';
import { ensureQuery } from '@/core/router/location';
import type { RouteMatch } from '@/core/router/routes';
import { all, call, listen, race, select } from '@/core/store/effects';
import { routeRecords } from '../routes/records';

const onReturn = (tell: (event: object) => void) => AppEventBus.on('resume-tracking', () => tell({}));

const renew = ({ routeName, params }: RouteMatch) =>
  race({
    done: call(() => routeRecords[routeName].renew?.(ensureQuery(params))),
    left: call(waitUntilLeft, { routeName, params } as RouteMatch),
  });

/** The app was left open while the learner was elsewhere, perhaps at work on the same things. */
export function* returnWatchers() {
  let renewedAt = Number.NEGATIVE_INFINITY;
  yield* listen(onReturn, function* renewScreens() {
    if (performance.now() - renewedAt < FRESH_TIME || !(yield* select(configSelectors.isOnline))) return;
    renewedAt = performance.now();
    yield* all(__router.getShown().map(renew));
  });
}
