/*
 * Turns a fixed list of destinations into menu entries for the current learner. Destinations whose
 * isOffered test fails against the store are dropped, and the rest get their address, their title
 * in the learner's language and a mark for the current screen. The list's order is the menu's
 * order, and the hook relies on it: one destination is held back while the one before it may still
 * appear.
 */
import type { ComponentType } from 'react';
import { shallowEqual, useSelector } from 'react-redux';
import { configSelectors } from '@/core/config/selectors';
import { useRouterLocation } from '@/core/router/hooks';
import { type RouteName, routeUrls } from '@/core/router/routes';
import type { RootState } from '@/core/store/state';
import type { TextKey } from '@/core/texts/keys';
import { useTexts } from '@/core/texts/useTexts';
import type { IconProps } from '@/design/icons/BaseIcon';
import { HomeIcon, SearchIcon, UserIcon } from '@/design/icons/icons';
import { useSettled } from '@/design/utilities/hooks';
import { gameSelectors } from '@/gamification/games/selectors';
import { userSelectors } from '@/session/user/selectors';

export type NavItem = {
  path: string;
  title: string;
  icon?: ComponentType<IconProps>;
  /** The learner is on this screen. */
  active: boolean;
};

type Destination = {
  route: Extract<RouteName, 'home' | 'search' | 'profile' | 'leaderboards' | 'game' | 'performance'>;
  title: TextKey;
  icon?: ComponentType<IconProps>;
  isOffered?: (state: RootState) => boolean;
};

/**
 * Called without their object below, so neither may depend on "this".
 */
const { hasNewNavbarEnabled, getToken } = userSelectors;

/** The new bar leaves the last three to the profile. */
const destinations: Destination[] = [
  { route: 'home', title: 'menu.item.courses.title', icon: HomeIcon },
  { route: 'search', title: 'home.search', icon: SearchIcon, isOffered: hasNewNavbarEnabled },
  {
    route: 'profile',
    title: 'menu.item.my-profile.title',
    icon: UserIcon,
    isOffered: userSelectors.hasMyProfileEnabled,
  },
  {
    route: 'leaderboards',
    title: 'menu.item.leaderboards.title',
    // hasLeaderboard takes the user slice, while the other tests here take the whole state.
    isOffered: (state) =>
      !hasNewNavbarEnabled(state) && userSelectors.hasLeaderboard(state.user) && configSelectors.isOnlineOrWeb(state),
  },
  {
    route: 'game',
    title: 'menu.item.star-bar.title',
    isOffered: (state) =>
      !hasNewNavbarEnabled(state) &&
      Boolean(getToken(state)) &&
      gameSelectors.isGameOffered(state) &&
      configSelectors.isOnlineOrWeb(state),
  },
  {
    route: 'performance',
    title: 'menu.item.my-performance.title',
    isOffered: (state) =>
      !hasNewNavbarEnabled(state) && Boolean(getToken(state)) && userSelectors.hasMyPerformanceEnabled(state),
  },
];

/**
 * A destination without a test gives undefined, which ?? turns into true. A plain false has to
 * stay false, so || would not do here.
 */
const getOffered = (state: RootState) => destinations.filter(({ isOffered }) => isOffered?.(state) ?? true);

/** Nobody waits longer than this for what stands behind the star bar. */
const WAIT = 10_000;

/** Where the menus lead. What the learner's organisation has switched off is not there. */
export function useNavItems(): NavItem[] {
  const { t } = useTexts();
  const { location } = useRouterLocation();
  // It would push them from under the pointer.
  const isStarBarKnown = useSettled(!useSelector(gameSelectors.isComing), WAIT);
  // The filter builds a new array on each call, so comparing by reference would render again after
  // every store change. Its elements are the constant objects of the list, so shallowEqual holds
  // as long as the same destinations are offered.
  const offered = useSelector(getOffered, shallowEqual);
  return offered
    .filter(({ route }) => isStarBarKnown || route !== 'performance')
    .map(({ route, title, icon }) => {
      // An exact match, not a prefix: on an address that merely begins with this path the item is
      // not active. The empty params mean that a destination's address cannot need an id.
      const path = routeUrls[route].create({});
      return { path, title: t(title), icon, active: path === location.pathname };
    });
}
