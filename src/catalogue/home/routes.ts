/*
 * Declares two routes, the home screen and the page of a single home section, with the sagas that
 * fill them. Home loads through `loadUnlessFresh`, which is handed `loadHome`: that saga
 * dispatches the main fetches, waits for one of them to complete and leaves the less urgent ones
 * to a detached task. A section page looks its type up in a table and dispatches the actions it
 * finds there, or goes home when there are none. The sagas here only put actions, and the fetching
 * itself is done by whatever handles those.
 */
import { HostedWebviewUtils } from '@/core/hostingPage';
import type { ViewHeadType } from '@/core/layout/contexts';
import { lazyWithRetry } from '@/core/lazyWithRetry';
import { navigationActions as did } from '@/core/router/actions';
import { route } from '@/core/router/records';
import type { Action } from '@/core/store/actions';
import { delay, put, select, spawn, take } from '@/core/store/effects';
import { recordOf } from '@/core/utilities';
import { bannerActions } from '@/courseware/banners/actions';
import { collectionActions } from '@/courseware/collections/actions';
import { homeActions } from '@/courseware/home/actions';
import { homeSelectors } from '@/courseware/home/selectors';
import { HomeSectionType } from '@/courseware/home/state';
import { playlistActions } from '@/courseware/playlists/actions';
import { customAchievementActions } from '@/gamification/achievements/actions';
import { brainBoostActions } from '@/gamification/brainBoost/actions';
import { rapidRefreshActions } from '@/gamification/rapidRefresh/actions';
import { titled, to } from '@/session/routeParts';
import { userSelectors } from '@/session/user/selectors';
import { conferenceActions } from '@/social/conferences/actions';
import { loadUnlessFresh } from './freshness';

export const onPhonesOnly: ViewHeadType = { mobile: 'fixed', desktop: 'none' };

/** Nobody waits for these: they come when the screen has long been there. */
function* fetchLater() {
  // The waits add up: achievements are asked for 5 seconds after the spawn, conferences 30 seconds
  // after that, so at 35.
  yield* delay(5000);
  yield* put(customAchievementActions.fetchCustomAchievementsList());
  yield* delay(30_000);
  yield* put(conferenceActions.fetchUpcomingConferences());
}

function* loadHome() {
  // After the way back the screen is as it was, while it is brought up to date.
  const isFirst = !(yield* select(homeSelectors.hasCourses));
  if (isFirst) yield* put(homeActions.setIsLoading(true));
  yield* put(brainBoostActions.fetchBrainBoostSession());
  yield* put(bannerActions.fetchBanners());
  yield* put(homeActions.fetchForYouWidgets());
  yield* put(homeActions.prepareUpNext());
  // Everything below hangs on this action: until it comes, the loading flag stays up and neither
  // rapid refresh nor the late fetches are asked for.
  yield* take(homeActions.completeUpNext);
  yield* put(rapidRefreshActions.fetchRapidRefreshList());
  yield* put(homeActions.setIsLoading(false));
  // Spawned rather than called, so that `loadHome` ends here instead of lasting another 35
  // seconds.
  yield* spawn(fetchLater);
}

/**
 * A function, so that fresh actions are made for each load. Four sections share it.
 */
const everyCollection = () => [
  collectionActions.fetchCollectionsWithProgress({ page: 1, pageSize: 999 }),
  playlistActions.fetchPlaylists(),
];

/** What the page of a section asks for. */
const sectionLoads: Partial<Record<string, () => Action[]>> = {
  [HomeSectionType.UpNextSection]: () => [homeActions.prepareUpNext()],
  [HomeSectionType.PlaylistsSection]: () => [playlistActions.fetchPlaylists()],
  [HomeSectionType.RapidRefreshSection]: () => [rapidRefreshActions.fetchRapidRefreshList()],
  [HomeSectionType.BrainBoostCard]: () => [brainBoostActions.fetchBrainBoostSession()],
  [HomeSectionType.Banners]: () => [bannerActions.fetchBanners()],
  [HomeSectionType.CoursesInProgressSection]: everyCollection,
  [HomeSectionType.CourseCollectionsSection]: everyCollection,
  [HomeSectionType.CoursesCompletedSection]: everyCollection,
  [HomeSectionType.CoursesAndCourseCollectionsSection]: everyCollection,
};

/**
 * The type comes from the route's parameters as a plain string, so it may have no entry in the
 * table. The optional call then gives undefined and the visitor is sent home. As `load` and
 * `renew` are both this saga, without `loadUnlessFresh`, a page asks again each time.
 */
function* loadSection({ sectionType }: { sectionType: string }) {
  const actions = recordOf(sectionLoads, sectionType)?.();
  if (!actions) return to('home')();
  for (const action of actions) yield* put(action);
}

export const homeRoutes = [
  route('home', {
    component: lazyWithRetry(() => import('./Home'), 'Home'),
    stackIndex: 0,
    viewLayout: {
      ...titled('home.courseware'),
      // For externally provisioned users the head is left out on phones too, not just on desktop.
      getViewHeadType: (state) => (userSelectors.getProvisioningType(state) === 'external' ? 'none' : onPhonesOnly),
    },
    isAlwaysOpen: true,
    entered: () => did.didNavigateToHome(),
    opened: () => HostedWebviewUtils.triggerEvent('homeScreenRendered'),
    load: () => loadUnlessFresh(loadHome),
    *renew() {
      // Those that are still announced may be over.
      if ((yield* select(({ courseware }) => courseware.conferences.upcoming.items)).length)
        yield* put(conferenceActions.fetchUpcomingConferences());
      // The conferences above are asked for outside this freshness check, so they are renewed even
      // when the rest is still fresh.
      yield* loadUnlessFresh(loadHome);
    },
  }),
  route('homeSection', {
    component: lazyWithRetry(() => import('./HomeSection'), 'HomeSection'),
    stackIndex: 1,
    viewLayout: {
      getTitle: (state, _isSubtle, params) =>
        homeSelectors.getHomeSectionTitle(state, params as { sectionType: HomeSectionType }),
    },
    load: loadSection,
    renew: loadSection,
  }),
] as const;
