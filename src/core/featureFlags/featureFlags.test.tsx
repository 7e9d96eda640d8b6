// @vitest-environment jsdom
import { combineReducers, configureStore } from '@reduxjs/toolkit';
import { act } from 'react';
import { createRoot } from 'react-dom/client';
import { Provider } from 'react-redux';
import { expect, test, vi } from 'vitest';
import { featureFlagActions } from './actions';
import { featureFlagsReducer } from './reducer';
import { useFeatureFlags } from './useFeatureFlags';

vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true);

const Screen = () => <>{useFeatureFlags(['new', 'old']).join()}</>;

test('a screen asks for the flags that it lacks, and keeps the old values while it waits', async () => {
  vi.useFakeTimers();
  const store = configureStore({ reducer: combineReducers({ featureFlags: featureFlagsReducer }) });
  const dispatch = vi.spyOn(store, 'dispatch');
  const element = document.createElement('div');
  const root = createRoot(element);
  const render = () =>
    act(async () =>
      root.render(
        <Provider store={store}>
          <Screen />
        </Provider>,
      ),
    );
  const questions = () => dispatch.mock.calls.filter(([{ type }]) => type === 'FETCH_FEATURE_FLAGS').length;

  await render();
  expect([element.textContent, questions()]).toEqual(['false,false', 1]);

  const reply = [
    { key: 'new', value: true },
    { key: 'old', value: false },
  ];
  await act(async () => store.dispatch(featureFlagActions.fetchFeatureFlagsSuccess(reply)));
  expect([element.textContent, questions()]).toEqual(['true,false', 1]);

  vi.advanceTimersByTime(60_000);
  await render();
  expect([element.textContent, questions()]).toEqual(['true,false', 2]);

  await act(async () => store.dispatch(featureFlagActions.fetchFeatureFlagsFailure()));
  expect(element.textContent).toBe('true,false');
  expect(store.getState().featureFlags.fetched).toBe(true);
  vi.useRealTimers();
});
