/*
 * Shows the route's screen alone or, on a wide window, beside a detail route taken from the store.
 * Each pane has its own RouteScreen, so loading or an error in one leaves the other standing.
 */
import { useSelector } from 'react-redux';
import { useIsMobile } from '@/core/layout/contexts';
import { SPLIT_VIEW_SIZES } from '@/core/router/layouts';
import type { RouteMatch } from '@/core/router/routes';
import { splitViewLayoutSelectors } from '@/core/router/selectors';
import { routeDefinitions } from '../routes/definitions';
import { routeTree } from '../routes/layoutSelectors';
import { RouteScreen } from './RouteScreen';
import * as styles from './SplitViewLayout.css';

/** The route of the address, and beside it on a wide window what was chosen there. */
export function SplitViewLayout({ match }: { match: RouteMatch }) {
  const isMobile = useIsMobile();
  const detail = useSelector(splitViewLayoutSelectors.getCurrentSplitViewDetail);
  const size = routeDefinitions[match.routeName].splitViewLayout?.main.size ?? 'md';
  // Asks whether the route has children, not whether a detail is chosen. With none chosen, the
  // main pane already has its fixed width, so it doesn't jump when a detail opens.
  const hasDetail = !isMobile && routeTree.hasChild(match.routeName);
  return (
    <div className={styles.panes} data-testid="split-view-layout">
      <div
        className={styles.pane}
        style={hasDetail ? { flex: `0 0 ${SPLIT_VIEW_SIZES[size].width}px` } : undefined}
        data-testid={`main ${match.routeName}`}
      >
        <RouteScreen match={match} />
      </div>
      {hasDetail && detail && (
        <div className={styles.pane} data-testid={`detail ${detail.routeName}`}>
          <RouteScreen match={detail} />
        </div>
      )}
    </div>
  );
}
