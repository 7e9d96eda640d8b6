import { expect, test } from 'vitest';
import type { RootState } from '@/core/store/state';
import { logoutActions } from '@/session/logout/actions';
import { initialRootState, rootReducer } from './rootReducer';

test('signing out leaves nothing of the learner behind', () => {
  const used = Object.fromEntries(
    Object.entries(initialRootState()).map(([name, slice]) => [name, { ...slice, used: true }]),
  );
  const { _persist, profile, config, navigation, interactions, toast, inviteCodeSignUp, register, session } = used;
  expect(rootReducer(used as unknown as RootState, logoutActions.userDidLogout())).toEqual({
    ...initialRootState(),
    ...{ _persist, profile, config, navigation, interactions, toast, inviteCodeSignUp, register, session },
  });
});
