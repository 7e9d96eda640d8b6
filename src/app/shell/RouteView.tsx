import { memo, useCallback, useEffect, useLayoutEffect, useRef } from 'react';
import { useSelector } from 'react-redux';
import { platform } from '@/core/device/platform';
import type { RouteMatch } from '@/core/router/routes';
import { classNames } from '@/design/primitives/styleProps';
import { restAtFirst } from '@/design/utilities/restAtFirst';
import { routeLayoutSelectors } from '../routes/layoutSelectors';
import { routeRecords } from '../routes/records';
import { RouteShellProvider } from './AppMobileContext';
import { MobileLayoutProvider } from './MobileLayoutProvider';
import * as styles from './RouteView.css';
import { RouteViewLayout } from './RouteViewLayout';
import { rememberFocus, returnFocus } from './returningFocus';
import { SplitViewLayout } from './splitView/SplitViewLayout';
import { ViewStore } from './ViewStore';

type Props = {
  path: string;
  match: RouteMatch;
  diff?: number;
  isLeaving: boolean;
  onGone: (match: RouteMatch) => void;
};

function getDirection({ match, diff }: Props): keyof typeof styles.entering {
  const { transitionEffect } = routeRecords[match.routeName];
  if (diff === undefined || transitionEffect === false) return 'atOnce';
  if (transitionEffect) return transitionEffect;
  if (diff === 0) return 'beside';
  return diff > 0 ? 'deeper' : 'back';
}

/** Some versions of the web view draw a screen only after the next repaint. */
function repaint() {
  if (platform.get() !== 'iOS') return;
  document.body.style.opacity = '0.99';
  setTimeout(() => document.body.style.removeProperty('opacity'), 300);
}

/** One route with its screen, on its way in or out. */
export const RouteView = memo(function RouteView(props: Props) {
  const { path, match, isLeaving, onGone } = props;
  const { routeName } = match;
  // The record of a route may come after the route has opened.
  const definition = useSelector(() => routeRecords[routeName]);
  const element = useRef<HTMLElement>(null);
  const isAllowed = useSelector(routeLayoutSelectors.shouldRenderRoute(routeName));
  const stackIndex = useSelector(routeLayoutSelectors.getStackIndex(routeName));

  // The way back doesn't rest: pressed twice, it leads back twice.
  useLayoutEffect(() => {
    if (!isLeaving && !__router.getHistory().isReturn) return restAtFirst(element.current);
  }, [isLeaving]);

  // Something else may draw the view again before the waiting screen has seen that the code is there.
  useLayoutEffect(() => {
    if (!isLeaving && !definition.isComing) __router.reopen(match);
  }, [definition, match, isLeaving]);

  useEffect(() => {
    if (!isLeaving) return;
    let isCalledBack = false;
    const movements = element.current?.getAnimations() ?? [];
    Promise.allSettled(movements.map(({ finished }) => finished)).then(() => {
      if (isCalledBack) return;
      onGone(match);
      repaint();
    });
    return () => {
      isCalledBack = true;
    };
  }, [isLeaving, match, onGone]);

  // Set on the element itself: a state would render the whole screen again.
  const nameView = useCallback((title: string) => {
    if (element.current) element.current.ariaLabel = title;
  }, []);

  // The link that was pressed has the focus and may disappear with its view, so the focus moves into the new view.
  useEffect(() => {
    const view = element.current;
    if (!view) return;
    if (isLeaving) return rememberFocus(view, path);
    if (!document.activeElement?.matches('body, [inert], [inert] *, nav a')) return;
    view.focus({ preventScroll: true });
    return returnFocus(view, path);
  }, [path, isLeaving]);

  // The page around the app may show or hide its own menus. Only the real record knows which.
  useEffect(() => {
    const detail = !definition.splitViewLayout && !definition.locked;
    if (!isLeaving && !definition.isComing) window.dispatchEvent(new CustomEvent('tq:nav-changed', { detail }));
  }, [definition, isLeaving]);

  if (!isAllowed) return null;
  const movements = isLeaving ? styles.leaving : styles.entering;
  const direction = getDirection(props);
  // On the way back, the old view lies on top and uncovers the new one as it slides away.
  const isOnTop = isLeaving && direction === 'back';
  const Layout = definition.splitViewLayout ? SplitViewLayout : RouteViewLayout;
  return (
    <main
      ref={element}
      id={`route-view-${routeName}`}
      className={classNames(styles.view, !definition.locked && styles.besideMenus, movements[direction])}
      style={{ zIndex: stackIndex + (isOnTop ? 1 : 0) }}
      inert={isLeaving}
      tabIndex={-1}
    >
      <ViewStore path={path}>
        <MobileLayoutProvider routeName={routeName}>
          <RouteShellProvider routeName={routeName}>
            <Layout match={match} isLeaving={isLeaving} onTitle={nameView} />
          </RouteShellProvider>
        </MobileLayoutProvider>
      </ViewStore>
    </main>
  );
});
