/*
 * Lays the screens out together with the menus and reserves the room that these take. `AppLayout`
 * decides from the session, the restriction and the main route whether there are menus;
 * `NavigationWrapper` then lets them come and go with a transition. Room and menus are decided
 * separately, so the one can remain while the other fades.
 */
import { type ReactNode, Suspense, useContext } from 'react';
import { useSelector } from 'react-redux';
import { configSelectors } from '@/core/config/selectors';
import { keyboard } from '@/core/device/keyboard';
import { lazyWithRetry } from '@/core/lazyWithRetry';
import { useMainRoute } from '@/core/router/hooks';
import { ErrorBoundary } from '@/design/feedback/ErrorBoundary';
import { usePresence } from '@/design/motion/usePresence';
import { classNames } from '@/design/primitives/styleProps';
import { NotificationFeedProvider } from '@/messaging/notifications/NotificationFeedProvider';
import { userSelectors } from '@/session/user/selectors';
import { routeLayoutSelectors } from '../routes/layoutSelectors';
import * as styles from './AppLayout.css';
import { AppMobileContext, RouteShellProvider } from './AppMobileContext';
import { MobileLayoutProvider } from './MobileLayoutProvider';

export const Navigation = lazyWithRetry(() => import('./navigation/Navigation'), 'Navigation');

/** The menus, on the screens that have them. */
function NavigationWrapper({ hasMenus }: { hasMenus: boolean }) {
  const { routeName } = useMainRoute();
  // `isPresent` outlasts `hasMenus` while the menus leave. During that time `inert` keeps clicks
  // and focus away and also triggers the fade, as the style selects on that attribute.
  const { ref, isPresent, isLeaving } = usePresence<HTMLDivElement>(hasMenus);
  if (!isPresent) return null;
  return (
    <div ref={ref} className={styles.menus} inert={isLeaving}>
      <ErrorBoundary fallback={null} visit={routeName}>
        <Suspense>
          {/* On their way out they keep the form that they had beside the home screen. */}
          <MobileLayoutProvider routeName="home">
            <RouteShellProvider routeName={routeName}>
              <Navigation />
            </RouteShellProvider>
          </MobileLayoutProvider>
        </Suspense>
      </ErrorBoundary>
    </div>
  );
}

/** The screens with the menus around them. */
export function AppLayout({ children }: { children: ReactNode }) {
  const { hideNavigation } = useContext(AppMobileContext);
  const hasNewNavbar = useSelector(userSelectors.hasNewNavbarEnabled);
  const isSignedIn = Boolean(useSelector(userSelectors.getToken));
  const { routeName } = useMainRoute();
  const isLocked = useSelector(routeLayoutSelectors.getIsLocked(routeName));
  const platformNames = useSelector(configSelectors.getPlatformClassNames(isLocked));
  // A locked route or a missing token lets the menus fade out, because the wrapper stays mounted.
  // `hideNavigation` removes the wrapper itself, so they go at once.
  const hasMenus = isSignedIn && !hideNavigation && !isLocked;
  const isTyping = keyboard.useKeyboardHeight() > 0;
  // While the keyboard is open, a narrow window gets back the bottom bar's 57 px and safe area.
  // From 744 px on, both classes set the same values.
  const room = hasNewNavbar && !isTyping ? styles.withBottomBar : styles.withMenus;
  return (
    <div className={classNames(styles.layout, !hideNavigation && room, platformNames)} data-testid="shell">
      <NotificationFeedProvider isOn={hasMenus}>
        {!hideNavigation && <NavigationWrapper hasMenus={hasMenus} />}
        {children}
      </NotificationFeedProvider>
    </div>
  );
}
