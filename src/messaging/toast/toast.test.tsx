/*
 * Runs the container on a real store with fake timers, to pin down when the toast hides.
 */
import { combineReducers, createStore } from '@reduxjs/toolkit';
import { act, render } from '@testing-library/react';
import { Provider } from 'react-redux';
import { expect, test, vi } from 'vitest';
import { toastActions, toastReducer } from '@/core/config/toast';
import { ToastContainer } from './ToastContainer';

test('a second toast takes the place of the first, but not more time', () => {
  vi.useFakeTimers();
  const store = createStore(combineReducers({ toast: toastReducer }));
  render(
    <Provider store={store}>
      <ToastContainer />
    </Provider>,
  );
  const show = (text: string) => act(() => store.dispatch(toastActions.showToast(true, text)));
  const wait = (time: number) => act(() => vi.advanceTimersByTime(time));
  show('Saved');
  wait(3000);
  show('Saved again');
  expect(document.body.textContent).toBe('Saved again');
  // 3000 and 499 make 3499, one short of the first toast's 3500: show stayed true, so the timer
  // was not restarted.
  wait(499);
  expect(store.getState().toast.show).toBe(true);
  wait(1);
  expect(store.getState().toast.show).toBe(false);
  // Now show turns true anew, and a full 3500 begins.
  show('Once more');
  wait(3499);
  expect(store.getState().toast.show).toBe(true);
});
