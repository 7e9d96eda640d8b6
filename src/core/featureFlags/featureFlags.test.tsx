import { combineReducers, configureStore } from '@reduxjs/toolkit';
import { act, render } from '@testing-library/react';
import { Provider } from 'react-redux';
import { expect, test, vi } from 'vitest';
import { featureFlagActions } from './actions';
import { featureFlagsReducer } from './reducer';
import { useFeatureFlags } from './useFeatureFlags';

const Screen = () => <>{useFeatureFlags(['new', 'old']).join()}</>;

test('a screen asks for the flags that it lacks, and keeps the old values while it waits', async () => {
  vi.useFakeTimers();
  const store = configureStore({ reducer: combineReducers({ featureFlags: featureFlagsReducer }) });
  const dispatch = vi.spyOn(store, 'dispatch');
  const screen = () => (
    <Provider store={store}>
      <Screen />
    </Provider>
  );
  const questions = () => dispatch.mock.calls.filter(([{ type }]) => type === 'FETCH_FEATURE_FLAGS').length;

  const { container, rerender } = render(screen());
  expect([container.textContent, questions()]).toEqual(['false,false', 1]);

  const reply = [
    { key: 'new', value: true },
    { key: 'old', value: false },
  ];
  await act(async () => store.dispatch(featureFlagActions.fetchFeatureFlagsSuccess(reply)));
  expect([container.textContent, questions()]).toEqual(['true,false', 1]);

  vi.advanceTimersByTime(60_000);
  rerender(screen());
  expect([container.textContent, questions()]).toEqual(['true,false', 2]);

  await act(async () => store.dispatch(featureFlagActions.fetchFeatureFlagsFailure()));
  expect(container.textContent).toBe('true,false');
  expect(store.getState().featureFlags.fetched).toBe(true);
  vi.useRealTimers();
});
