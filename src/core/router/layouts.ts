import { platform } from '@/core/device/platform';
import type { RouteName } from './routes';

/** Main panes of a wide window, in pixels. Up to its breakpoint a window has room for one pane. */
export const SPLIT_VIEW_SIZES = {
  sm: { width: 400, breakpoint: 950 },
  md: { width: 460, breakpoint: 950 },
  lg: { width: 550, breakpoint: 1024 },
};

type SplitViewSize = keyof typeof SPLIT_VIEW_SIZES;

/** What the router knows of a route that can stand beside another. */
export type SplitViewRoute = {
  main: { size?: SplitViewSize };
  /** The routes beside which this one shows in the detail pane. */
  parents: readonly RouteName[];
};

type RouteLayout = {
  splitViewLayout?: SplitViewRoute;
  /** Not known yet: it comes with the code of the route. */
  isComing?: true;
  component?: { preload?: () => Promise<unknown> };
};

export type RouteLayouts = Record<RouteName, RouteLayout>;

/** Whether a window of this width shows the route as a phone does. */
export function isPhoneLayout(layouts: RouteLayouts, width: number, routeName: RouteName): boolean {
  const { splitViewLayout } = layouts[routeName];
  return splitViewLayout
    ? width <= SPLIT_VIEW_SIZES[splitViewLayout.main.size ?? 'md'].breakpoint
    : platform.isMobile(width);
}

/** Whether any route can show beside this one. */
export const hasChildRoute = (layouts: RouteLayouts, routeName: RouteName): boolean =>
  Object.values(layouts).some(({ splitViewLayout }) => splitViewLayout?.parents.includes(routeName));
