import { Suspense } from 'react';
import { RouteContext } from '@/core/router/hooks';
import type { RouteMatch } from '@/core/router/routes';
import { ErrorBoundary, ErrorBoundaryFallback } from '../errors/ErrorBoundary';
import { routeDefinitions } from '../routes/definitions';
import { ScreenLoading } from './ScreenLoading';

/** The screen of a route, wherever it stands. It brings no element of its own. */
export function RouteScreen({ match }: { match: RouteMatch }) {
  const { component: Screen } = routeDefinitions[match.routeName];
  return (
    <RouteContext value={match}>
      <ErrorBoundary fallback={ErrorBoundaryFallback}>
        <Suspense fallback={<ScreenLoading />}>
          <Screen route={match.routeName} params={match.params} />
        </Suspense>
      </ErrorBoundary>
    </RouteContext>
  );
}
