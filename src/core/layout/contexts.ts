import { createContext, type RefCallback, useContext } from 'react';
import type { RouteName, RouteParams } from '@/core/router/routes';

/**
 * What the shell and the screens tell each other. A screen need not know where it stands: outside of a provider the
 * values are harmless and the setters do nothing.
 */
const nothing = () => undefined;

/** Whether there is room for one pane only. */
export const IsMobileContext = createContext({ isMobile: false });
export const useIsMobile = () => useContext(IsMobileContext).isMobile;

/** How the bar above the main pane of a split view behaves. */
export type ToolbarBehaviour = 'none' | 'fixed' | 'transparent' | 'sticky';

type SplitViewMain = {
  mainRoute: RouteName;
  mainParams: RouteParams;
  /** Names of theme colours. */
  backButtonStyles?: { color: string; bgColor: string };
  toolbarBehaviour: ToolbarBehaviour;
  hasFullPicture?: boolean;
  toolbarTextColor: string;
  toolbarBackgroundColor: string;
  toolbarBackground: string;
  title: string;
  setTitle: (title: string) => void;
};

export const SplitViewMainContext = createContext<SplitViewMain>({
  mainRoute: 'home',
  mainParams: {},
  toolbarBehaviour: 'transparent',
  toolbarTextColor: '',
  toolbarBackgroundColor: '',
  toolbarBackground: '',
  title: '',
  setTitle: nothing,
});

export const useSplitViewMain = () => useContext(SplitViewMainContext);

type Scroll = {
  scrollTop: number;
  setScrollTop: (scrollTop: number) => void;
  /** How far the screen's own title still is from the top. */
  titleOffset: number;
  setTitleOffset: (offset: number) => void;
  /** A screen gives it to its title: `<h1 ref={titleRef}>`. */
  titleRef?: RefCallback<HTMLElement>;
};

export const ScrollContext = createContext<Scroll>({
  scrollTop: 0,
  setScrollTop: nothing,
  titleOffset: 0,
  setTitleOffset: nothing,
});

/** "subtle" lies over the screen's own cover. */
export type ViewHeadLook = 'fixed' | 'subtle' | 'none';
export type ViewHeadType = ViewHeadLook | { mobile: ViewHeadLook; desktop: ViewHeadLook };

type ViewHead = {
  title: string;
  viewHeadType: ViewHeadType;
  viewHeadTextColor: string;
  isViewHeadSubtle: boolean;
  setIsViewHeadSubtle: (isSubtle: boolean) => void;
};

export const ViewHeadContext = createContext<ViewHead>({
  title: '',
  viewHeadType: 'fixed',
  viewHeadTextColor: 'white',
  isViewHeadSubtle: false,
  setIsViewHeadSubtle: nothing,
});
