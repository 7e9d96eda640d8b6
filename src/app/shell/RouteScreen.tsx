import { type ComponentProps, Suspense, useEffect, useState } from 'react';
import { RouteContext } from '@/core/router/hooks';
import type { RouteMatch } from '@/core/router/routes';
import { ErrorBoundary, ErrorBoundaryFallback } from '../errors/ErrorBoundary';
import { routeRecords } from '../routes/records';
import { ScreenLoading } from './ScreenLoading';

type FailureProps = ComponentProps<typeof ErrorBoundaryFallback> & { match: RouteMatch };

/** What failed was one item: the next one in the same place gets a chance of its own. */
function ScreenFailure({ match, ...failure }: FailureProps) {
  const [failedMatch] = useState(match);
  const { reset } = failure;
  useEffect(() => {
    if (match !== failedMatch) reset();
  }, [match, failedMatch, reset]);
  return <ErrorBoundaryFallback {...failure} />;
}

/** The screen of a route, wherever it stands. It brings no element of its own. */
export function RouteScreen({ match }: { match: RouteMatch }) {
  const { component: Screen } = routeRecords[match.routeName];
  return (
    <RouteContext value={match}>
      <ErrorBoundary
        fallback={(failure) => <ScreenFailure match={match} {...failure} />}
        onError={Screen.forgetFailure}
      >
        <Suspense fallback={<ScreenLoading />}>
          <Screen route={match.routeName} params={match.params} />
        </Suspense>
      </ErrorBoundary>
    </RouteContext>
  );
}
