import { type ReactNode, Suspense, useEffect } from 'react';
import { RouteContext } from '@/core/router/hooks';
import type { RouteMatch } from '@/core/router/routes';
import { ErrorBoundary } from '@/design/feedback/ErrorBoundary';
import { removeStartForm } from '@/session/login/startForm';
import { ErrorBoundaryFallback } from '../errors/ErrorBoundaryFallback';
import { routeRecords } from '../routes/records';
import { ScreenLoading } from './ScreenLoading';

/** By the time that this has come, the sign-in form has gone on with what was begun in the start page. */
function InPlaceOfStartPage({ children }: { children: ReactNode }) {
  useEffect(removeStartForm, []);
  return children;
}

/** The screen of a route, wherever it stands. It brings no element of its own. */
export function RouteScreen({ match }: { match: RouteMatch }) {
  const { component: Screen } = routeRecords[match.routeName];
  return (
    <RouteContext value={match}>
      <ErrorBoundary fallback={ErrorBoundaryFallback} visit={match}>
        <Suspense fallback={<ScreenLoading />}>
          <InPlaceOfStartPage>
            <Screen route={match.routeName} params={match.params} />
          </InPlaceOfStartPage>
        </Suspense>
      </ErrorBoundary>
    </RouteContext>
  );
}
