import { Suspense, useEffect, useLayoutEffect, useRef, useState } from 'react';
import { useSelector } from 'react-redux';
import { useIsMobile } from '@/core/layout/contexts';
import { SPLIT_VIEW_SIZES } from '@/core/router/layouts';
import { createUrl, type RouteMatch } from '@/core/router/routes';
import { splitViewLayoutSelectors } from '@/core/router/selectors';
import { ErrorBoundary } from '@/design/feedback/ErrorBoundary';
import { classNames } from '@/design/primitives/styleProps';
import { usePrevious } from '@/design/utilities/hooks';
import { routeLayoutSelectors, routeTree } from '../../routes/layoutSelectors';
import { routeRecords } from '../../routes/records';
import { RouteScreen } from '../RouteScreen';
import type { ViewLayoutProps } from '../RouteViewLayout';
import { ScreenLoading } from '../ScreenLoading';
import * as styles from './SplitViewLayout.css';
import { SplitViewMainProvider } from './SplitViewMainProvider';
import { SplitViewToolbarHost } from './SplitViewToolbarHost';
import { useSplitViewTracking } from './useSplitViewTracking';

/** What was chosen in the main pane. A layout on its way out keeps what it showed. */
function useDetail(isLeaving: boolean): RouteMatch | undefined {
  const current = useSelector(splitViewLayoutSelectors.getCurrentSplitViewDetail);
  const [shown, setShown] = useState(current);
  if (!isLeaving && shown !== current) setShown(current);
  return isLeaving ? shown : current;
}

function DetailPane({ mainMatch, detail }: { mainMatch: RouteMatch; detail?: RouteMatch }) {
  const { detailPlaceholder: Placeholder } = routeRecords[mainMatch.routeName].splitViewLayout ?? {};
  const pane = useRef<HTMLElement>(null);
  const url = detail && createUrl(detail);
  const title = useSelector(routeLayoutSelectors.getSplitViewTitle(detail ?? mainMatch));
  const before = usePrevious(detail);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the pane stays for the next item, which starts at its top
  useLayoutEffect(() => {
    pane.current?.scrollTo(0, 0);
  }, [url]);
  // Choosing an item moves the focus to it, also when it is open already. The first item opens by itself and takes no
  // focus.
  // biome-ignore lint/correctness/useExhaustiveDependencies: each choice is an object of its own
  useEffect(() => {
    if (before && !document.activeElement?.closest('[role=dialog]')) pane.current?.focus({ preventScroll: true });
  }, [detail]);
  if (detail) {
    return (
      <section
        ref={pane}
        key={detail.routeName}
        className={styles.pane}
        tabIndex={-1}
        aria-label={title || undefined}
        data-testid={`detail ${detail.routeName}`}
        onFocus={() => __router.setPaneInUse('detail')}
      >
        <RouteScreen match={detail} />
      </section>
    );
  }
  return (
    <div key="placeholder" className={styles.pane}>
      {/* It has nothing to say that the learner would miss. */}
      <ErrorBoundary fallback={null} visit={mainMatch}>
        <Suspense fallback={<ScreenLoading />}>
          {Placeholder && <Placeholder route={mainMatch.routeName} params={mainMatch.params} />}
        </Suspense>
      </ErrorBoundary>
    </div>
  );
}

/** The route of the address, and beside it on a wide window what was chosen there. */
export function SplitViewLayout({ match, isLeaving, onTitle }: ViewLayoutProps) {
  const isMobile = useIsMobile();
  const detail = useDetail(isLeaving);
  useSplitViewTracking(isLeaving ? undefined : match);
  useSplitViewTracking(isLeaving ? undefined : detail);
  const size = routeRecords[match.routeName].splitViewLayout?.main.size ?? 'md';
  const hasDetailPane = !isMobile && routeTree.hasChild(match.routeName);
  return (
    <SplitViewMainProvider match={match} isLeaving={isLeaving} onTitle={onTitle}>
      <div className={styles.panes} data-testid="split-view-layout">
        {/* biome-ignore lint/a11y/noStaticElementInteractions: it only notices where the learner is */}
        <div
          className={classNames(styles.pane, hasDetailPane && styles.besideDetail)}
          style={hasDetailPane ? { width: SPLIT_VIEW_SIZES[size].width } : undefined}
          data-testid={`main ${match.routeName}`}
          onFocus={() => __router.setPaneInUse('main')}
        >
          <SplitViewToolbarHost>
            <RouteScreen match={match} />
          </SplitViewToolbarHost>
        </div>
        {hasDetailPane && <DetailPane mainMatch={match} detail={detail} />}
      </div>
    </SplitViewMainProvider>
  );
}
