import type { Task } from 'redux-saga';
import { isRecent } from '@/core/clock';
import { configActions } from '@/core/config/actions';
import { navigationActions } from '@/core/router/actions';
import type { RouteName } from '@/core/router/routes';
import type { Action } from '@/core/store/actions';
import { cancel, type Step, spawn, take } from '@/core/store/effects';
import { logoutActions } from '@/session/logout/actions';

/** So long, in milliseconds, nobody waits for news from elsewhere. */
export const FRESH_TIME = 30_000;

/** Here learners only look around. Anywhere else they may do something that home tells of. */
const QUIET_ROUTES: RouteName[] = [
  'home',
  'homeSection',
  'search',
  'course',
  'courseCollection',
  'playlist',
  'lesson',
  'profile',
];

const { didNavigateRoute } = navigationActions;

/** What failed is tried again. */
const isNews = ({ type, payload }: Action) =>
  type.endsWith('_FAILURE') ||
  type === configActions.setOnline.type ||
  type === logoutActions.userDidLogout.type ||
  (type === didNavigateRoute.type && !QUIET_ROUTES.includes((payload as { route: RouteName }).route));

/** Runs until something may have changed. */
let quiet: Task | undefined;
let askedAt = 0;

/** A learner who asks for home again gets it, however fresh it is. */
export const forgetLoad = () => quiet?.cancel();

/** Loads what home shows, unless it has loaded seconds ago and the learner has only looked around since. */
export function* loadUnlessFresh(load: () => Step<unknown>) {
  if (quiet?.isRunning() && isRecent(askedAt, FRESH_TIME)) return;
  forgetLoad();
  askedAt = Date.now();
  const own = yield* spawn(() => take(isNews));
  let isLoaded = false;
  try {
    yield* load();
    isLoaded = true;
  } finally {
    if (isLoaded) quiet = own;
    else yield* cancel(own);
  }
}
