/*
 * Runs the real freshness check behind a store whose state never changes, and counts how often the
 * home loads. Two visits in a row must load once, and a press on "Retry" must load again straight
 * away.
 */
import { configureStore, Tuple } from '@reduxjs/toolkit';
import { fireEvent, render, screen } from '@testing-library/react';
import { Provider } from 'react-redux';
import createSagaMiddleware from 'redux-saga';
import { expect, test, vi } from 'vitest';
import { initialRootState } from '@/app/rootReducer';
import { navigationActions } from '@/core/router/actions';
import { select, takeEvery } from '@/core/store/effects';
import { loadUnlessFresh } from './freshness';
import { HomeEmptyState } from './HomeEmptyState';

test('"Retry" loads an empty home at once, however fresh it is', () => {
  // Stands in for the loading workflow. `select()` gives the saga something to run that changes
  // nothing.
  const load = vi.fn(() => select());
  const { config, ...state } = initialRootState();
  const workflows = createSagaMiddleware();
  const store = configureStore({
    // A slow connection makes the empty state show its panel with the retry button, the only
    // button the test looks for.
    reducer: () => ({ ...state, config: { ...config, isSlowConnection: true } }),
    middleware: () => new Tuple(workflows),
  });
  // Started after the store is made, because a saga middleware can run nothing until it is
  // attached to one.
  workflows.run(() => takeEvery(navigationActions.didNavigateRoute, () => loadUnlessFresh(load)));
  const visit = () => store.dispatch(navigationActions.didNavigateRoute('home', {}));
  render(
    <Provider store={store}>
      <HomeEmptyState />
    </Provider>,
  );
  visit();
  visit();
  expect(load).toHaveBeenCalledTimes(1);
  // The button forgets the last load and sends the same navigation action as `visit`, so this time
  // the check lets it through.
  fireEvent.click(screen.getByRole('button'));
  expect(load).toHaveBeenCalledTimes(2);
});
