import { configureStore } from '@reduxjs/toolkit';
import createSagaMiddleware from 'redux-saga';
import { onTestFinished, vi } from 'vitest';
import type { WatcherList } from '@/core/feature';
import { loadWatchers } from '@/core/requests/loads';
import { setRequestSession } from '@/core/requests/requestSession';
import { requestWatchers } from '@/core/requests/workflows';
import type { RouteMatch, RouteName } from '@/core/router/routes';
import type { Action } from '@/core/store/actions';
import type { RootState } from '@/core/store/state';
import { cloneLearner, tokenOf } from '../../backend/learners';
import { service } from '../../backend/service';
import { featureWatchers, loadLateFeatures } from './loadFeatures';
import { initialRootState, rootReducer } from './rootReducer';
import { watchLists } from './watchLists';

await loadLateFeatures();

export type LearnerSession = {
  getState: () => RootState;
  dispatch: (action: Action) => void;
  /** What was sent since the start. */
  actions: Action[];
  /** Waits for an action that has not been waited for yet. */
  until: (type: string) => Promise<Action>;
  /** The paths that were asked for, in order. */
  requests: string[];
};

/** The learner stays at one route, unless `parts` of the router say otherwise. */
export function stayAt(routeName: RouteName, parts: Partial<typeof __router> = {}): void {
  const getMain = () => ({ routeName, params: {} }) as RouteMatch;
  const stays = { getMain, getOpened: getMain, isShown: () => true };
  const hasOnePane = { isSplitViewLayout: () => false, moveBesideOwner: () => undefined };
  vi.stubGlobal('__router', { navigate: vi.fn(), ...stays, ...hasOnePane, ...parts });
}

/**
 * A signed-in learner without screens: the store, what it does by itself, and the local back end behind it. For whole
 * roads that need no browser. `saved` is what an earlier visit has left, `others` are workflows of the app itself.
 */
export function startLearner(
  like = 'ada@example.com',
  saved: Partial<RootState> = {},
  others: WatcherList[] = [],
): LearnerSession {
  const learner = cloneLearner(like);
  const token = { type: 'CampusToken', value: tokenOf(learner, 'CampusToken'), expiresAt: '2099-01-01T00:00:00.000Z' };
  setRequestSession({
    getId: () => learner.user.id,
    getApplicationId: () => learner.user.applicationId,
    getToken: () => token,
    signOut: () => ({ type: 'SIGN_OUT', payload: undefined }),
    replaceToken: () => undefined,
  });
  const requests: string[] = [];
  vi.stubGlobal('fetch', (url: string, init?: RequestInit) => {
    const path = url.replace(/^.*?\/api/, '/api');
    requests.push(path);
    return service.request(path, init);
  });

  const actions: Action[] = [];
  const workflows = createSagaMiddleware();
  const record = () => (next: (action: unknown) => unknown) => (action: unknown) => {
    actions.push(action as Action);
    return next(action);
  };
  const initial = initialRootState();
  const store = configureStore({
    reducer: rootReducer,
    preloadedState: { ...initial, ...saved, user: { ...initial.user, ...learner.user, tokens: [token] } } as never,
    middleware: () => [record, workflows] as never,
  });
  const tasks = [
    workflows.run(requestWatchers),
    workflows.run(loadWatchers),
    workflows.run(watchLists, [...featureWatchers, ...others]),
  ];
  onTestFinished(() => {
    for (const task of tasks) task.cancel();
  });
  let seen = 0;
  const until = (type: string) =>
    vi.waitFor(() => {
      const index = actions.findIndex((action, position) => position >= seen && action.type === type);
      if (index < 0) throw new Error(`No ${type} after ${actions.at(-1)?.type}`);
      seen = index + 1;
      return actions[index] as Action;
    });
  return { getState: store.getState as () => RootState, dispatch: store.dispatch as never, actions, requests, until };
}
