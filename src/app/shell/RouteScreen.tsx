import { Suspense } from 'react';
import { RouteContext } from '@/core/router/hooks';
import type { RouteMatch } from '@/core/router/routes';
import { ErrorBoundary } from '@/design/feedback/ErrorBoundary';
import { ErrorBoundaryFallback } from '../errors/ErrorBoundaryFallback';
import { routeRecords } from '../routes/records';
import { ScreenLoading } from './ScreenLoading';

/** The screen of a route, wherever it stands. It brings no element of its own. */
export function RouteScreen({ match }: { match: RouteMatch }) {
  const { component: Screen } = routeRecords[match.routeName];
  return (
    <RouteContext value={match}>
      <ErrorBoundary fallback={ErrorBoundaryFallback} visit={match}>
        <Suspense fallback={<ScreenLoading />}>
          <Screen route={match.routeName} params={match.params} />
        </Suspense>
      </ErrorBoundary>
    </RouteContext>
  );
}
