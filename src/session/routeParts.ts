import type { SplitViewLayout, ViewLayout } from '@/core/router/records';
import type { RouteMatch } from '@/core/router/routes';
import type { RootState } from '@/core/store/state';
import type { TextKey } from '@/core/texts/keys';
import { userSelectors } from './user/selectors';

/** What the records of routes have in common. */

export const titled = (key: TextKey): ViewLayout => ({ getTitle: () => __l10n.t(key) });

/** The new navigation bar leads to some screens from the profile, the old one from a menu item of their own. */
export const withNewNavbar =
  <T>(value: T, otherwise: T) =>
  (state: RootState): T =>
    userSelectors.hasNewNavbarEnabled(state) ? value : otherwise;

export const to =
  (routeName: 'login' | 'home' | 'profile' | 'game' | 'leaderboards' | 'performance' | 'ssoLogin') =>
  (): RouteMatch => ({
    routeName,
    params: {},
  });

export const toProfile = (_params: unknown, state: RootState) =>
  withNewNavbar<RouteMatch | undefined>({ routeName: 'profile', params: {} }, undefined)(state);

/** A quiz has a wide pane for itself. */
export const quizLayout = {
  main: { size: 'lg', toolbarBehaviour: 'transparent', hasFullPicture: true },
  parents: [],
} satisfies SplitViewLayout;
