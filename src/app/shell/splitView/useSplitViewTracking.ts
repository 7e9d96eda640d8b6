import { useEffect } from 'react';
import { createUrl, type RouteMatch } from '@/core/router/routes';
import { appTracker } from '@/core/tracking/tracking';

/** Times how long the learner looks at a route in one of two panes. The router times those that stand alone. */
export function useSplitViewTracking(match?: RouteMatch): void {
  const name = match?.routeName;
  const url = match && createUrl(match);
  // biome-ignore lint/correctness/useExhaustiveDependencies: another item is another view
  useEffect(() => {
    if (!name || !__router.isSplitViewLayout(name)) return;
    const view = appTracker.trackView({ type: 'view', name });
    return () => view?.end();
  }, [name, url]);
}
