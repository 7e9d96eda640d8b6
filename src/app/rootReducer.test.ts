/*
 * Signs out from a state in which nearly every slice carries a mark, and checks which marks are
 * left. Slices named in kept must come through whole, and the others must equal their initial
 * value.
 */
import { expect, test } from 'vitest';
import type { RootState } from '@/core/store/state';
import { logoutActions } from '@/session/logout/actions';
import { initialRootState, rootReducer } from './rootReducer';

const kept = [
  ...['_persist', 'config', 'session', 'unsent'],
  ...['register', 'inviteCodeSignUp', 'forgotPassword', 'resetPassword', 'magicLink'],
];

test('signing out leaves nothing of the learner behind, and waiting flows what they read', () => {
  const initial = initialRootState();
  const slices = Object.entries(initial);
  const used = Object.fromEntries(slices.map(([name, slice]) => [name, { ...slice, used: true }]));
  const navigation = { ...initial.navigation, route: 'register', inviteCode: 'spring' };
  const state = {
    ...used,
    navigation: { ...navigation, courseId: 'of Ada' },
    profile: { downloadOverData: true, accounts: ['of Ada'] },
    toast: { ...initial.toast, show: true, text: 'Try again' },
  };
  // Three slices are kept in part: navigation loses its courseId but keeps route and inviteCode,
  // profile loses its accounts, and toast keeps its text but is hidden.
  expect(rootReducer(state as unknown as RootState, logoutActions.userDidLogout())).toEqual({
    ...Object.fromEntries(slices.map(([name, slice]) => [name, kept.includes(name) ? used[name] : slice])),
    navigation,
    profile: { downloadOverData: true, accounts: [] },
    toast: { ...initial.toast, text: 'Try again' },
  });
});
