/*
 * Describes for each route name which screen it shows, how deep it lies and what the layout around
 * it looks like. The table at the end is put together from small helpers and shared layout
 * objects, and as a Record over RouteName it compiles only when no route is left out. A route has
 * at most one of two layouts: viewLayout for a screen that stands alone, splitViewLayout for one
 * that is shown in panes. Titles, colours and some depths are functions, so they are worked out
 * when asked for and not while the module loads.
 */
import type { ComponentType } from 'react';
import type { ToolbarBehaviour, ViewHeadType } from '@/core/layout/contexts';
import { lazyWithRetry } from '@/core/lazyWithRetry';
import type { SplitViewRoute } from '@/core/router/layouts';
import type { RouteName, RouteParams } from '@/core/router/routes';
import type { RootState } from '@/core/store/state';
import type { TextKey } from '@/core/texts/keys';
import { collectionSelectors } from '@/courseware/collections/selectors';
import { courseSelectors } from '@/courseware/courses/selectors';
import { lessonSelectors } from '@/courseware/lessons/selectors';
import { playlistSelectors } from '@/courseware/playlists/selectors';
import { Login } from '@/session/login/Login';
import { userSelectors } from '@/session/user/selectors';

type Read<T> = (state: RootState) => T;

/**
 * Both functions are optional, so that a plain component such as Nothing fits as well as a lazy
 * one. Callers have to allow for their absence.
 */
type Screen = ComponentType<{ route: RouteName; params: RouteParams }> & {
  preload?: () => Promise<unknown>;
  forgetFailure?: () => void;
};

/** What may stand in the head of a screen, and in the top bar. */
export type ViewHeadIconKey = 'star-balance' | 'brain-boost';

/** A screen that stands alone, below a head with its title. */
type ViewLayout = {
  /**
   * May give undefined while a title is not known. homeSection, leaderboard and groupTraining have
   * no getter at all.
   */
  getTitle?: (state: RootState, isViewHeadSubtle: boolean, params: RouteParams) => string | undefined;
  getViewHeadType?: Read<ViewHeadType>;
  /** Which icons the head shows, where they are not the usual ones. */
  viewHeadComponents?: readonly ViewHeadIconKey[];
};

/** A screen that can have another beside it on a wide window. */
type SplitViewLayout = SplitViewRoute & {
  /**
   * The intersection merges these fields with the main of SplitViewRoute, which is where size
   * comes from. Those listed here concern only the bar and its back button.
   */
  main: {
    toolbarBehaviour?: ToolbarBehaviour;
    getTitle?: Read<string | undefined>;
    getToolbarTextColor?: Read<string | undefined>;
    getToolbarBackground?: Read<string | undefined>;
    backButtonStyles?: { color: string; bgColor: string };
  };
  /** Fills the detail pane until something is chosen. */
  detailPlaceholder?: Screen;
};

/**
 * locked can only be true and transitionEffect only false, so the usual case is written by leaving
 * the field out.
 */
export type RouteDefinition = {
  component: Screen;
  /** How deep the route lies: above 0 there is a way back, and on phones a deeper one slides in from the right. */
  stackIndex: number | Read<number>;
  /** Without menus and head. */
  locked?: true;
  /** Appears at once. */
  transitionEffect?: false;
  /**
   * In the table, the routes with a viewLayout are exactly those that are not locked. A new route
   * with a head should keep to that.
   */
  viewLayout?: ViewLayout;
  /**
   * In the table, a route lies exactly one level below each of its parents: course is at 2 and
   * lesson at 3, discussion is at 3 and thread at 4. Moving a parent therefore means moving what
   * stands beside it too.
   */
  splitViewLayout?: SplitViewLayout;
};

/** Stands in for the screens that are still to come. */
const Upcoming = lazyWithRetry(() => import('./UpcomingScreen'), 'UpcomingScreen');

/**
 * A dynamic import, unlike the direct one of Login, lets the bundler put the screen's code in a
 * chunk of its own that is fetched when needed.
 */
const Profile = lazyWithRetry(() => import('@/session/profile/Profile'), 'Profile');
const UserNotVerified = lazyWithRetry(() => import('@/session/login/UserNotVerified'), 'UserNotVerified');

const Nothing = () => null;

/**
 * The text is looked up inside the getter. Doing it while the table is built would fix the title
 * to whatever texts were there when the module loaded.
 */
const titled = (key: TextKey): ViewLayout => ({ getTitle: () => __l10n.t(key) });

/**
 * Gives a function and not a number, because the setting is known only from the state.
 * withNewNavbar(1, 0) puts performance at depth 1 with the new navbar, where there is a way back,
 * and at 0 without it. leaderboard uses (2, 1) and so stays one level below leaderboards in both
 * cases.
 */
const withNewNavbar = (index: number, otherwise: number) => (state: RootState) =>
  userSelectors.hasNewNavbarEnabled(state) ? index : otherwise;

/**
 * A head can differ by width: here phones get a fixed one and wide windows none.
 */
const onPhonesOnly: ViewHeadType = { mobile: 'fixed', desktop: 'none' };

/**
 * Shared by the four routes at the end of the table, so a change here touches them all. They draw
 * nothing because entering them navigates on at once, as oldPlaylist does to playlist.
 */
const leadsOn: RouteDefinition = { component: Nothing, stackIndex: 0, locked: true };

/** The panes around a form, with a picture beside it on a wide window. */
const beforeSignIn: SplitViewLayout = { main: { size: 'lg', toolbarBehaviour: 'none' }, parents: [] };

/**
 * Shared by brainBoost and rapidRefresh. With no parents they do not open beside another screen,
 * and their bar is transparent where the sign-in forms have none.
 */
const quiz: SplitViewLayout = { main: { size: 'lg', toolbarBehaviour: 'transparent' }, parents: [] };

/**
 * beside('course') gives { main: { toolbarBehaviour: 'transparent' }, parents: ['course'] }, which
 * lets the route stand next to a course. Several names may be given; none would leave parents
 * empty, as in quiz.
 */
const beside = (...parents: RouteName[]): SplitViewLayout => ({ main: { toolbarBehaviour: 'transparent' }, parents });

/** A cover with the title of the current course, list or lesson. */
const covered = ({
  getTitle,
  getTextColor,
  getBackground,
}: Record<'getTitle' | 'getTextColor' | 'getBackground', Read<string | undefined>>) => ({
  toolbarBehaviour: 'sticky' as const,
  // Calls on with the state alone, so a further argument from the caller does not reach the
  // selector. The two colour getters are handed over as they are.
  getTitle: (state: RootState) => getTitle(state),
  getToolbarTextColor: getTextColor,
  getToolbarBackground: getBackground,
});

/** What each address shows, and how it is laid out. */
export const routeDefinitions: Record<RouteName, RouteDefinition> = {
  login: { component: Login, stackIndex: 0, locked: true, transitionEffect: false, splitViewLayout: beforeSignIn },
  signup: { component: Upcoming, stackIndex: 0, locked: true, transitionEffect: false, splitViewLayout: beforeSignIn },
  ssoLogin: {
    component: Upcoming,
    stackIndex: 0,
    locked: true,
    transitionEffect: false,
    splitViewLayout: beforeSignIn,
  },
  ssoLoginFailure: { component: Upcoming, stackIndex: 1, locked: true, splitViewLayout: beforeSignIn },
  forgotPassword: { component: Upcoming, stackIndex: 0, locked: true },
  magicLink: { component: Upcoming, stackIndex: 0, locked: true },
  userNotVerified: { component: UserNotVerified, stackIndex: 0, locked: true },
  resetPassword: { component: Upcoming, stackIndex: 0, locked: true },
  register: { component: Upcoming, stackIndex: 0, locked: true, splitViewLayout: beforeSignIn },

  home: {
    component: Upcoming,
    stackIndex: 0,
    viewLayout: {
      ...titled('home.courseware'),
      // With the provisioning type 'external' the head is gone at every width; otherwise phones
      // keep it. The spread above brings only getTitle, so this overrides nothing.
      getViewHeadType: (state) => (userSelectors.getProvisioningType(state) === 'external' ? 'none' : onPhonesOnly),
    },
  },
  homeSection: { component: Upcoming, stackIndex: 1, viewLayout: {} },
  search: {
    component: Upcoming,
    stackIndex: 0,
    viewLayout: { ...titled('home.search'), getViewHeadType: () => onPhonesOnly },
  },
  profile: { component: Profile, stackIndex: 0, viewLayout: titled('profile.title') },
  performance: { component: Upcoming, stackIndex: withNewNavbar(1, 0), viewLayout: titled('performance.title') },
  game: { component: Upcoming, stackIndex: withNewNavbar(1, 0), viewLayout: titled('game.title') },
  leaderboards: {
    component: Upcoming,
    stackIndex: withNewNavbar(1, 0),
    viewLayout: titled('menu.item.leaderboards.title'),
  },
  brainBoost: { component: Upcoming, stackIndex: 1, locked: true, splitViewLayout: quiz },
  leaderboard: { component: Upcoming, stackIndex: withNewNavbar(2, 1), viewLayout: {} },
  claim: { component: Upcoming, stackIndex: 0, locked: true },
  congratulations: { component: Upcoming, stackIndex: 0, locked: true },
  pastWinners: { component: Upcoming, stackIndex: 1, viewLayout: titled('past-winners.title') },
  upcomingPrizes: { component: Upcoming, stackIndex: 1, viewLayout: titled('upcoming-prizes.title') },
  achievements: { component: Upcoming, stackIndex: 1, viewLayout: titled('achievements.title') },
  accountSettings: { component: Upcoming, stackIndex: 1, viewLayout: titled('profile.account-settings') },
  awardedCertificates: { component: Upcoming, stackIndex: 1, viewLayout: titled('certificates.awarded-certs-title') },
  observationResults: { component: Upcoming, stackIndex: 1, viewLayout: titled('observations.resultsTitle') },
  linkAccounts: { component: Upcoming, stackIndex: 2, locked: true },
  changePassword: { component: Upcoming, stackIndex: 2, locked: true },
  microCredentials: { component: Upcoming, stackIndex: 2, viewLayout: titled('micro-credentials.title') },
  groupTraining: {
    component: Upcoming,
    stackIndex: 1,
    viewLayout: { getViewHeadType: () => 'subtle', viewHeadComponents: [] },
  },
  notifications: { component: Upcoming, stackIndex: 1, viewLayout: titled('notifications.title') },
  contentLibrary: { component: Upcoming, stackIndex: 0, locked: true },
  contentLibrarySection: { component: Upcoming, stackIndex: 0, locked: true },
  contentLibraryCourse: { component: Upcoming, stackIndex: 0, locked: true },

  playlist: {
    component: Upcoming,
    stackIndex: 1,
    locked: true,
    splitViewLayout: { main: covered(playlistSelectors), parents: [] },
  },
  courseCollection: {
    component: Upcoming,
    stackIndex: 1,
    locked: true,
    splitViewLayout: { main: covered(collectionSelectors), parents: [] },
  },
  rapidRefresh: { component: Upcoming, stackIndex: 1, locked: true, splitViewLayout: quiz },
  course: {
    component: Upcoming,
    stackIndex: 2,
    locked: true,
    splitViewLayout: { main: covered(courseSelectors), parents: ['courseCollection', 'playlist'] },
  },
  briefcaseDocument: {
    component: Upcoming,
    stackIndex: 3,
    locked: true,
    splitViewLayout: {
      main: { toolbarBehaviour: 'transparent', backButtonStyles: { color: 'white', bgColor: 'black' } },
      parents: ['course'],
    },
  },
  lesson: {
    component: Upcoming,
    stackIndex: 3,
    locked: true,
    splitViewLayout: {
      main: {
        toolbarBehaviour: 'transparent',
        // A lesson sets a title and a text colour but no background, and its bar is transparent,
        // where the covered routes have a sticky one.
        getTitle: (state) => lessonSelectors.getTitle(state),
        getToolbarTextColor: lessonSelectors.getTextColor,
      },
      parents: ['course'],
    },
  },
  lessonPlay: {
    component: Upcoming,
    stackIndex: 4,
    locked: true,
    splitViewLayout: { main: { toolbarBehaviour: 'none' }, parents: [] },
  },
  discussion: { component: Upcoming, stackIndex: 3, locked: true, splitViewLayout: beside('course') },
  conference: { component: Upcoming, stackIndex: 3, locked: true, splitViewLayout: beside('course') },
  assignment: { component: Upcoming, stackIndex: 3, locked: true, splitViewLayout: beside('course') },
  submission: { component: Upcoming, stackIndex: 4, locked: true, splitViewLayout: beside('assignment') },
  thread: { component: Upcoming, stackIndex: 4, locked: true, splitViewLayout: beside('discussion') },
  socialLearning: {
    component: Upcoming,
    stackIndex: 4,
    locked: true,
    splitViewLayout: { main: { toolbarBehaviour: 'sticky' }, parents: [] },
  },
  socialLearningSlide: {
    component: Upcoming,
    stackIndex: 5,
    locked: true,
    splitViewLayout: {
      main: { toolbarBehaviour: 'transparent', getToolbarTextColor: () => 'black' },
      parents: ['socialLearning'],
    },
  },
  observation: { component: Upcoming, stackIndex: 3, locked: true, splitViewLayout: beside('course') },
  observationFeedback: {
    component: Upcoming,
    stackIndex: 4,
    locked: true,
    splitViewLayout: {
      main: { toolbarBehaviour: 'fixed', getTitle: () => __l10n.t('observations.feedback.title') },
      parents: ['observation'],
    },
  },

  launchLesson: leadsOn,
  oldConferenceRoute: leadsOn,
  oldPlaylist: leadsOn,
  peerAuthoringLesson: leadsOn,
};
