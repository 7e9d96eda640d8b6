/*
 * Runs `useWriting` on a store with the real `unsentReducer`, to tell words that were taken from
 * words that merely stopped being saved.
 */
import { combineReducers, createStore, type UnknownAction } from '@reduxjs/toolkit';
import { act, renderHook } from '@testing-library/react';
import { Provider } from 'react-redux';
import { expect, test, vi } from 'vitest';
import { logoutActions } from '../logout/actions';
import { type Place, unsentActions, unsentReducer } from './unsent';
import { useWriting } from './useWriting';

const place = 'post d' as Place<string>;

test('words that a sign-out interrupts on their way are not taken, and only their learner finds them', () => {
  const onTaken = vi.fn();
  // A small substitute for the user slice, which lets the test change the learner without a
  // sign-in.
  const user = (state = { id: 'ada' }, { type, id }: UnknownAction) => (type === 'IS_HERE' ? { id } : state);
  const store = createStore(combineReducers({ unsent: unsentReducer, user }));
  const { result } = renderHook(() => useWriting(place, '', onTaken), {
    wrapper: ({ children }) => <Provider store={store}>{children}</Provider>,
  });
  const hasCome = (id: string) => act(() => store.dispatch({ type: 'IS_HERE', id }));

  act(() => result.current.write('Mine'));
  act(() => store.dispatch(unsentActions.sendUnsent('ada', place, 'Mine')));
  expect(result.current).toMatchObject({ words: 'Mine', isSaving: true });
  // Ends the saving but leaves the entry, so the hook must not call `onTaken`.
  act(() => store.dispatch(logoutActions.userDidLogout()));
  expect(result.current).toMatchObject({ words: 'Mine', isSaving: false });
  // Nothing is stored under "ben", so the hook falls back to its initial text.
  hasCome('ben');
  expect(result.current.words).toBe('');
  hasCome('ada');
  expect(result.current.words).toBe('Mine');
  expect(onTaken).not.toHaveBeenCalled();

  act(() => store.dispatch(unsentActions.sendUnsent('ada', place, 'Mine')));
  // What a successful load sends: the entry goes while it is being saved, for the same learner and
  // place, and that counts as taken.
  act(() => store.dispatch(unsentActions.keepUnsent('ada', place)));
  expect(result.current.words).toBe('');
  expect(onTaken).toHaveBeenCalledOnce();
  // The learner's last place takes their own record with it.
  expect(store.getState().unsent).toEqual({});
});
