import { expect, test } from 'vitest';
import type { RootState } from '@/core/store/state';
import { logoutActions } from '@/session/logout/actions';
import { initialRootState, rootReducer } from './rootReducer';

const kept = [
  ...['_persist', 'config', 'featureFlags', 'profile', 'session', 'navigation', 'toast', 'interactions'],
  ...['register', 'inviteCodeSignUp', 'forgotPassword', 'resetPassword', 'magicLink'],
];

test('signing out leaves nothing of the learner behind, and waiting flows what they read', () => {
  const slices = Object.entries(initialRootState());
  const used = Object.fromEntries(slices.map(([name, slice]) => [name, { ...slice, used: true }]));
  expect(rootReducer(used as unknown as RootState, logoutActions.userDidLogout())).toEqual(
    Object.fromEntries(slices.map(([name, slice]) => [name, kept.includes(name) ? used[name] : slice])),
  );
});
