/*
 * Checks that a sign-out told after this module loaded, but before the tab listens, is followed
 * once.
 */
import { expect, test, vi } from 'vitest';
import type { AppStore } from '@/core/store/createAppStore';
import { logoutActions } from './actions';
import { listenForLogoutElsewhere, tellOtherTabs } from './logoutElsewhere';

test('a tab that was still starting when another signed out follows it', () => {
  const dispatch = vi.fn();
  const store = { getState: () => ({ user: { id: 'ada' } }), dispatch } as unknown as AppStore;
  listenForLogoutElsewhere(store);
  expect(dispatch).not.toHaveBeenCalled();
  // Stores a time that differs from the one recalled at import; the first call found the two
  // equal.
  tellOtherTabs();
  listenForLogoutElsewhere(store);
  expect(dispatch).toHaveBeenCalledExactlyOnceWith(logoutActions.userLogout(true, false, 'elsewhere'));
});
