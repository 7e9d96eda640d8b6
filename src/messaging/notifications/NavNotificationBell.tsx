/*
 * Shows the notifications in the menu if the learner has them and the device is online. Their code
 * is imported when they are first rendered, and if that or the rendering fails, the bell is left
 * out while the rest of the menu stays.
 */
import { Suspense } from 'react';
import { useSelector } from 'react-redux';
import { configSelectors } from '@/core/config/selectors';
import { lazyWithRetry } from '@/core/lazyWithRetry';
import { ErrorBoundary } from '@/design/feedback/ErrorBoundary';
import { rem } from '@/design/theme/theme';
import { userSelectors } from '@/session/user/selectors';

const NotificationsDropdown = lazyWithRetry(() => import('./NotificationsDropdown'), 'NotificationsDropdown');

/** The bell of the menu, for who has notifications. */
export function NavNotificationBell() {
  const isEnabled = useSelector(userSelectors.hasNotificationsEnabled);
  const isOnline = useSelector(configSelectors.isOnline);
  if (!isEnabled || !isOnline) return null;
  // The boundary encloses Suspense, so it also catches a failed import. The empty span reserves
  // room in the meantime, which keeps its neighbours from shifting.
  return (
    <ErrorBoundary fallback={null}>
      <Suspense fallback={<span style={{ flex: 'none', width: rem(40) }} />}>
        <NotificationsDropdown />
      </Suspense>
    </ErrorBoundary>
  );
}
