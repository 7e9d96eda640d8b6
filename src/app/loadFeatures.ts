import type { Middleware } from '@reduxjs/toolkit';
import { useLayoutEffect } from 'react';
import type { Feature, FeatureCode, WatcherList } from '@/core/feature';
import { lazyWithRetry, retryPromise } from '@/core/lazyWithRetry';
import { addRoutes, expectRoutes, type NamedRoute } from '@/core/router/records';
import type { RouteMatch, RouteName } from '@/core/router/routes';
import type { Action } from '@/core/store/actions';
import { __store } from '@/core/store/createAppStore';
import { logoutActions } from '@/session/logout/actions';
import { addReducers, featureArrived } from './featureSlices';
import { features } from './features';

/** The workflows of all features that are there. */
export const featureWatchers: WatcherList[] = [];

const awaited = new Set(features.filter(({ late }) => late));

let missed: Action[] = [];

/** Nothing is lost on a feature that comes late: what happens meanwhile is kept for it. */
export const rememberMissed: Middleware = () => (next) => (action) => {
  const { type } = action as Action;
  if (type === logoutActions.userDidLogout.type || !awaited.size) missed = [];
  else if (type !== featureArrived.type) missed.push(action as Action);
  return next(action);
};

/** What a screen shows of other features comes with it: later, it would move what the learner is about to press. */
function withNeeds({ name, record }: NamedRoute): NamedRoute {
  const { component, needs } = record;
  if (!needs) return { name, record };
  const load = async () => {
    // A screen does without them rather than not show.
    const others = needs.map((feature) =>
      loadLate
        .get(feature)?.()
        .catch(() => undefined),
    );
    const [Screen] = await Promise.all([component.preload?.(), ...others]);
    return { Screen: Screen as typeof component };
  };
  return { name, record: { ...record, component: lazyWithRetry(load, 'Screen', { retries: 1 }) } };
}

/** There is no store yet while the app starts. Later, the feature hears what it has missed. */
function arrive(code: FeatureCode): void {
  addReducers(code.reducers);
  addRoutes((code.routes as NamedRoute[] | undefined)?.map(withNeeds) ?? []);
  featureWatchers.push(...(code.watchers ?? []));
  __store.dispatch?.(featureArrived(code, [...missed]));
}

/** Done once; a failure may be followed by another try. */
function once(load: () => Promise<void>): () => Promise<void> {
  let loading: Promise<void> | undefined;
  return () => {
    loading ??= load().catch((error) => {
      loading = undefined;
      throw error;
    });
    return loading;
  };
}

/** Nobody is let in before this has ended. */
export const loadEarlyFeatures = once(async () => {
  const load = () => Promise.all(features.map(({ early }) => early?.()));
  // On a slow line the learner may have signed in by now.
  for (const code of await retryPromise(load)) if (code) arrive(code);
});

/** Loads the rest of one feature. */
const loadLate = new Map(
  [...awaited].map((feature) => [
    feature,
    once(async () => {
      const [code] = await Promise.all([feature.late?.(), loadEarlyFeatures()]);
      awaited.delete(feature);
      if (!code) return;
      arrive(code);
    }),
  ]),
);

/** All that are not there yet. */
export const loadLateFeatures = () => Promise.all([...awaited].map((feature) => loadLate.get(feature)?.()));

/** Stands in for a screen until its feature is there, and then opens the route as it should be. */
const comingScreen = (feature: Feature) =>
  lazyWithRetry(async () => {
    await loadLate.get(feature)?.();
    return { Reopen };
  }, 'Reopen');

function Reopen({ route, params }: { route: RouteName; params: unknown }) {
  useLayoutEffect(() => __router.reopen({ routeName: route, params } as RouteMatch), [route, params]);
  return null;
}

for (const feature of awaited) expectRoutes(Object.keys(feature.addresses ?? {}), comingScreen(feature));
