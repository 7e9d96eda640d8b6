/*
 * Answers what the layout asks about a route: titles, head, depth, panes and whether it may be
 * drawn. Apart from getIsMobile, these functions take the route first and return a selector on the
 * state. The record is read only inside that selector, so a definition that arrives after the
 * selector was made still counts. Where a record leaves out an optional layout field, a default
 * takes its place.
 */
import { configSelectors } from '@/core/config/selectors';
import type { ViewHeadType } from '@/core/layout/contexts';
import { hasChildRoute, isPhoneLayout } from '@/core/router/layouts';
import type { ViewHeadIconKey } from '@/core/router/records';
import type { RouteMatch, RouteName, RouteParams } from '@/core/router/routes';
import type { RootState } from '@/core/store/state';
import { colors } from '@/design/theme/colors';
import { userSelectors } from '@/session/user/selectors';
import { routeRecords } from './records';

/**
 * Used only when a record names no icons. An empty list is kept, since ?? replaces just null and
 * undefined, and so stands for a head without icons.
 */
const USUAL_ICONS: readonly ViewHeadIconKey[] = ['star-balance', 'brain-boost'];

type Select<T> = (state: RootState) => T;

const viewLayout = (routeName: RouteName) => routeRecords[routeName].viewLayout;
const mainPane = (routeName: RouteName) => routeRecords[routeName].splitViewLayout?.main;

/** How a route is laid out, by its definition, which may still be on its way, and what the store knows of its content. */
export const routeLayoutSelectors = {
  getTitle:
    (routeName: RouteName, isViewHeadSubtle: boolean, params: RouteParams): Select<string> =>
    (state) =>
      viewLayout(routeName)?.getTitle?.(state, isViewHeadSubtle, params) ?? '',
  getViewHeadType:
    (routeName: RouteName): Select<ViewHeadType> =>
    (state) =>
      viewLayout(routeName)?.getViewHeadType?.(state) ?? 'fixed',
  getViewHeadComponents:
    (routeName: RouteName): Select<readonly ViewHeadIconKey[]> =>
    () =>
      viewLayout(routeName)?.viewHeadComponents ?? USUAL_ICONS,
  getIsLocked:
    (routeName: RouteName): Select<boolean> =>
    () =>
      routeRecords[routeName].locked ?? false,
  getStackIndex:
    (routeName: RouteName): Select<number> =>
    (state) => {
      const { stackIndex } = routeRecords[routeName];
      return typeof stackIndex === 'number' ? stackIndex : stackIndex(state);
    },
  getHasBackButton:
    (routeName: RouteName): Select<boolean> =>
    (state) => {
      // Each restriction counts only for its own route: with the lesson one on, lesson loses its
      // back button although it lies deep, while course is still judged by its depth.
      const isOnlyScreen =
        (routeName === 'lesson' && configSelectors.getRestrictToLessonScreen(state)) ||
        (routeName === 'course' && configSelectors.getRestrictToCourseScreen(state));
      return !isOnlyScreen && routeLayoutSelectors.getStackIndex(routeName)(state) > 0;
    },
  /** A private screen is gone the moment its learner has signed out. */
  shouldRenderRoute:
    (routeName: RouteName): Select<boolean> =>
    (state) =>
      Boolean(routeRecords[routeName].isPublic) || Boolean(userSelectors.getToken(state)),

  // Takes the whole match, because the getters of the main pane are given the params as well as
  // the state.
  getSplitViewTitle:
    ({ routeName, params }: RouteMatch): Select<string> =>
    (state) =>
      mainPane(routeName)?.getTitle?.(state, params) ?? '',
  getSplitViewToolbarTextColor:
    ({ routeName, params }: RouteMatch): Select<string> =>
    (state) =>
      // It lies on a picture, whatever the colour scheme.
      mainPane(routeName)?.getToolbarTextColor?.(state, params) ?? colors.fixedWhite,
  getSplitViewToolbarBackground:
    ({ routeName, params }: RouteMatch): Select<string> =>
    (state) =>
      mainPane(routeName)?.getToolbarBackground?.(state, params) ?? '',

  // Passing undefined as the width takes that of the window at the time of the call. The result is
  // a plain boolean and not a selector, so it has to be asked for again after a resize.
  getIsMobile: (width = window.innerWidth, routeName: RouteName): boolean =>
    isPhoneLayout(routeRecords, width, routeName),
};

export const routeTree = { hasChild: (routeName: RouteName) => hasChildRoute(routeRecords, routeName) };
