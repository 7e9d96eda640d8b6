import type { AppStore } from '@/core/store/createAppStore';
import type { RootState } from '@/core/store/state';
import { navigationActions, splitViewLayoutActions } from './actions';
import { BrowserHistory } from './BrowserHistory';
import { HashManager } from './HashManager';
import { hasChildRoute, isPhoneLayout, type RouteLayouts } from './layouts';
import { getCurrentLocation } from './location';
import { getEnteredAction } from './records';
import {
  createUrl,
  isSameItem,
  type RouteMatch,
  type RouteName,
  type RouteParams,
  type RouteQuery,
  routeUrls,
} from './routes';
import { splitViewLayoutSelectors } from './selectors';

declare global {
  /** The one way from screen to screen. Nothing else changes the browser's history. */
  var __router: AppRouter;
}

/** What the app tells its router of screens, learners and those who follow where a learner goes. */
type RouterContext = {
  layouts: RouteLayouts;
  /** The route that an item belongs to, if the store knows it. */
  findParentRoute: (match: RouteMatch, state: RootState) => RouteMatch | undefined;
  /** Where the way to a route ends, in an app that was opened for one screen. */
  findWithinReach?: (match: RouteMatch, state: RootState) => RouteMatch;
  /** Hears of an address before it opens that was entered or tapped outside the app. */
  onEntered?: (match: RouteMatch) => void;
  /** Where an address leads that the app does not know. */
  getFallbackRoute: (state: RootState) => 'home' | 'login';
  /** Times how long a route is looked at. */
  trackView?: (view: { type: 'view'; name: string }) => { end: () => void } | undefined;
  /** Hears the path of each new address, without its query. */
  onLocationChange?: (path: string) => void;
};

type RouteChange = { replace?: boolean; skipHistoryUpdate?: boolean };

/**
 * Moves the learner from route to route and announces each change to the store. On a wide window two routes stand side by
 * side: the main one has the address, the detail beside it lives in the store.
 */
export class AppRouter {
  private readonly history: BrowserHistory;
  private readonly hashManager: HashManager;
  private trackedView?: { end: () => void };
  private latestChange?: RouteMatch;
  private isWaitingForCode = false;
  /** Chosen for the other pane, and opens there once its code has come. */
  private awaited?: RouteMatch;
  /** On its way from one pane to the other: nobody leaves it for that. */
  private moving?: RouteMatch;
  /** Where the learner has done something last. A detail that opened because there was room doesn't count. */
  private paneInUse: 'main' | 'detail' = 'main';
  /** What stood side by side until the window became too narrow for both. */
  private parted?: { main: RouteMatch; detail: RouteMatch };
  /** The address that the router wrote and that still stands. */
  private lastRouteUrl?: string;
  /**
   * The browser's back and forward buttons have led to where somebody has been before, and the learner has pressed nothing
   * in the app since.
   */
  isFollowingBrowser = false;

  constructor(
    private readonly store: AppStore,
    basename: string,
    private readonly context: RouterContext,
  ) {
    this.history = new BrowserHistory(basename);
    this.hashManager = new HashManager(routeUrls, basename);
  }

  getHistory = () => this.history;
  getLastRouteUrl = () => this.lastRouteUrl;

  findMatch = (url: string) => this.hashManager.findMatch(url);

  private findMatchOrFallback(url = ''): RouteMatch {
    const routeName = this.context.getFallbackRoute(this.store.getState());
    return this.findMatch(url) ?? { routeName, params: {} };
  }

  /** The route of the address: on a wide window, the one in the main pane. */
  getMain = (): RouteMatch => this.findMatchOrFallback(getCurrentLocation(this.history.location));

  getDetail = () => splitViewLayoutSelectors.getCurrentSplitViewDetail(this.store.getState());

  /** What stands in the panes: the main route, and on a wide window what the learner has opened beside it. */
  getShown(): RouteMatch[] {
    const main = this.getMain();
    const detail = this.isSplitViewLayout(main.routeName) ? this.getDetail() : undefined;
    return detail ? [main, detail] : [main];
  }

  /** What the learner has opened last of that. */
  getOpened = (): RouteMatch => this.getShown().at(-1) ?? this.getMain();

  /** Whether the learner still looks at a route, in either pane. A workflow that waits for something uses `whileShown`. */
  isShown<Name extends RouteName>(routeName: Name, params: RouteParams<Name>): boolean {
    const match = { routeName, params } as RouteMatch;
    return [...this.getShown(), this.moving].some((shown) => shown && isSameItem(match, shown));
  }

  /** Whether the route stands in a pane of a wide window, and not alone. */
  isSplitViewLayout(routeName: RouteName): boolean {
    const { layouts } = this.context;
    const isLessonOnly = routeName === 'lesson' && this.store.getState().config.restrictToLessonScreen;
    return (
      Boolean(layouts[routeName].splitViewLayout) &&
      !isPhoneLayout(layouts, window.innerWidth, routeName) &&
      !isLessonOnly
    );
  }

  /** Opens an address, of the browser or of a link. */
  trigger(url?: string, replace = true): void {
    const match = url ? this.findMatch(url) : undefined;
    if (match) this.navigate(match.routeName, match.params, replace);
    else this.store.dispatch(navigationActions.fallbackDefaultRoute());
  }

  /** The same for an address that somebody has entered in the browser, or tapped elsewhere on a phone. */
  enter(url?: string, replace = true): void {
    this.context.onEntered?.(this.findMatchOrFallback(url));
    this.trigger(url, replace);
  }

  /** Opens a route. `force` gives it the main pane even where it belongs beside another. */
  navigate<Name extends RouteName>(routeName: Name, params: RouteParams<Name>, replace = false, force = false): void {
    const wanted = { routeName, params } as RouteMatch;
    const match = this.context.findWithinReach?.(wanted, this.store.getState()) ?? wanted;
    if (isSameItem(match, wanted)) this.open(match, replace, force);
    // It would lead beyond the one screen of this app, which is open already.
    else if (createUrl(match) === this.lastRouteUrl && !replace) this.loadAgain();
    else this.open(match, replace);
  }

  private open(match: RouteMatch, replace: boolean, force = false): void {
    const { routeName } = match;
    // An empty id, for instance from the back end, makes an address that no route has.
    if (!this.findMatch(createUrl(match))) {
      this.store.dispatch(navigationActions.fallbackDefaultRoute());
      return;
    }
    if (!force && this.context.layouts[routeName].isComing && this.isSplitViewLayout(this.getMain().routeName)) {
      this.navigateWhenKnown(match, replace);
      return;
    }
    const isAlone = force || !this.isSplitViewLayout(routeName);
    const side = isAlone ? undefined : this.getSplitViewParentSide(match);
    if (isAlone) this.doNavigate(match, { replace });
    else if (side === 'main') this.openInDetail(match);
    else if (side === 'detail') this.openBesideDetail(match);
    else this.openInMain(match, replace);
  }

  /**
   * Loads the code of a route first: it tells whether the route opens beside the current one. Does nothing if the
   * learner has gone elsewhere meanwhile, or chosen something else.
   */
  private async navigateWhenKnown(match: RouteMatch, replace: boolean): Promise<void> {
    const { routeName, params } = match;
    this.awaited = match;
    const isKnown = await this.context.layouts[routeName].component?.preload?.().then(
      () => true,
      () => false,
    );
    if (this.awaited !== match) return;
    this.awaited = undefined;
    // If the code did not load, the route opens alone, where its screen says so.
    this.navigate(routeName, params, replace, !isKnown);
  }

  /** Whether the learner has chosen what stands beside the main route, also if it has yet to open. */
  hasChosenDetail = (): boolean => Boolean(this.awaited ?? this.getDetail());

  /** Fills the room beside the main route. Where there is none any more, this gives way. */
  offerDetail({ routeName, params }: RouteMatch): void {
    this.navigate(routeName, params);
    this.paneInUse = 'main';
  }

  setPaneInUse(pane: 'main' | 'detail'): void {
    this.paneInUse = pane;
  }

  /**
   * The code of a route has come: only now is it known how the route is laid out, and what it loads. Whoever sees that
   * may say so: it counts once.
   */
  reopen({ routeName, params }: RouteMatch): void {
    if (!this.isWaitingForCode || !this.isShown(routeName, params)) return;
    this.lastRouteUrl = undefined;
    this.navigate(routeName, params, true);
  }

  /** Takes values out of the address, and so out of the browser's history. The learner stays where they are. */
  removeFromAddress(...names: string[]): void {
    this.changeAddress(Object.fromEntries(names.map((name) => [name, undefined])));
  }

  /** Changes the query of the address, for a reload or for whoever comes back. The learner stays where they are. */
  changeAddress(changes: RouteQuery): void {
    const { routeName, params } = this.getMain();
    const url = createUrl({ routeName, params: { ...params, query: { ...params.query, ...changes } } } as RouteMatch);
    this.lastRouteUrl = url;
    this.history.replace(url);
    // So that opening the same route again counts as a change.
    this.lastRouteUrl = undefined;
  }

  /** Says where a reload leads, for a screen that should not open twice. The learner stays where they are. */
  setReloadRoute<Name extends RouteName>(routeName: Name, params: RouteParams<Name>): void {
    this.history.setReloadUrl(createUrl({ routeName, params } as RouteMatch));
  }

  /** Loads again what the learner looks at. */
  loadAgain(): void {
    for (const { routeName, params } of this.getShown())
      this.store.dispatch(navigationActions.didNavigateRoute(routeName, params));
  }

  /** Leads to where the main route belongs. */
  goBack(): void {
    const { routeName, params } = this.getMain();
    this.store.dispatch(navigationActions.goBack(routeName, params));
  }

  /** Follows the browser's back and forward buttons. Returns the operation that stops it. */
  followBrowser(): () => void {
    const stopped = new AbortController();
    const press = () => {
      this.isFollowingBrowser = false;
    };
    for (const type of ['click', 'keydown'])
      window.addEventListener(type, press, { capture: true, signal: stopped.signal });
    window.addEventListener('resize', () => this.followWidth(), { signal: stopped.signal });
    const stopListening = this.history.listen(() => {
      const location = getCurrentLocation(this.history.location);
      if (location === this.lastRouteUrl) return;
      this.lastRouteUrl = undefined;
      // The detail belonged to the route that the browser has left.
      this.clearDetail();
      this.isFollowingBrowser = true;
      this.trigger(location);
    });
    return () => {
      stopped.abort();
      stopListening();
    };
  }

  /**
   * Where there is room for one pane, it shows what the learner was at, and the way back leads to what stood beside it. Once
   * there is room for both again, they stand as they did.
   */
  private followWidth(): void {
    // The learner has already chosen something else.
    if (this.awaited) return;
    const { parted } = this;
    const main = this.getMain();
    // Beside a screen that always stands alone, it is only still moving out.
    const detail = this.context.layouts[main.routeName].splitViewLayout && this.getDetail();
    if (this.isSplitViewLayout(main.routeName)) {
      this.parted = undefined;
      if (parted && isSameItem(parted.detail, main)) this.moveBeside(parted.main, main);
    } else if (detail && this.paneInUse === 'detail') {
      this.parted = { main, detail };
      this.doNavigate(detail, {});
      this.clearDetail();
    }
  }

  /** The main route makes room for another, and stands beside it from now on. */
  private moveBeside(other: RouteMatch, main: RouteMatch): void {
    this.setDetail(main);
    this.doNavigate(other, { replace: true });
    this.doNavigate(main, { skipHistoryUpdate: true });
  }

  /** Nothing can stand beside the main route: where there is room, it stands itself beside the one that it belongs to. */
  moveBesideOwner(): void {
    const { layouts } = this.context;
    const main = this.getMain();
    if (!this.isSplitViewLayout(main.routeName) || this.hasChosenDetail()) return;
    const owner = hasChildRoute(layouts, main.routeName) ? this.findOwner(main) : undefined;
    if (owner && layouts[main.routeName].splitViewLayout?.parents.includes(owner.routeName))
      this.moveBeside(owner, main);
  }

  /** The item that a route belongs to, once the store knows. A course stands in many lists: it has no place of its own. */
  findOwner(match: RouteMatch): RouteMatch | undefined {
    return match.routeName === 'course' ? undefined : this.context.findParentRoute(match, this.store.getState());
  }

  /** The pane that shows a route to which this one belongs. */
  private getSplitViewParentSide(match: RouteMatch): 'main' | 'detail' | undefined {
    const parents = this.context.layouts[match.routeName].splitViewLayout?.parents;
    if (!parents) throw new Error(`Route doesn't support splitViewLayout ${match.routeName}`);
    const owner = this.findOwner(match);
    const isPlace = (shown: RouteMatch) =>
      parents.includes(shown.routeName) && (owner?.routeName !== shown.routeName || isSameItem(owner, shown));
    const detail = this.getDetail();
    if (isPlace(this.getMain())) return 'main';
    return detail && isPlace(detail) ? 'detail' : undefined;
  }

  private openInDetail(match: RouteMatch): void {
    this.setDetail(match);
    this.doNavigate(match, { skipHistoryUpdate: true });
  }

  /** The detail moves into the main pane and makes room for what belongs to it. */
  private openBesideDetail(match: RouteMatch): void {
    const previous = this.getDetail();
    this.moving = previous;
    this.openInDetail(match);
    this.moving = undefined;
    const parent = this.context.findParentRoute(match, this.store.getState());
    const main = parent && !(previous && isSameItem(parent, previous)) ? parent : previous;
    if (main) this.doNavigate(main, {});
  }

  private openInMain(match: RouteMatch, replace: boolean): void {
    const { layouts, findParentRoute } = this.context;
    const parent = hasChildRoute(layouts, match.routeName) ? undefined : findParentRoute(match, this.store.getState());
    if (parent && layouts[match.routeName].splitViewLayout?.parents.includes(parent.routeName)) {
      // Announced before its parent opens, so that the store already names this item as the current one.
      const entered = getEnteredAction(match);
      if (entered) this.store.dispatch(entered);
      this.setDetail(match);
      this.doNavigate(parent, { replace });
      // Opening the parent may have led the learner elsewhere.
      if (this.isShown(match.routeName, match.params)) this.doNavigate(match, { skipHistoryUpdate: true });
    } else {
      if (createUrl(match) !== this.lastRouteUrl) this.clearDetail();
      this.doNavigate(match, { replace });
    }
  }

  private setDetail({ routeName, params }: RouteMatch): void {
    this.paneInUse = 'detail';
    this.store.dispatch(splitViewLayoutActions.setDetail(routeName, params));
  }

  private clearDetail(): void {
    if (this.getDetail()) this.store.dispatch(splitViewLayoutActions.clearDetail());
  }

  private doNavigate(match: RouteMatch, { replace, skipHistoryUpdate }: RouteChange): void {
    const url = createUrl(match);
    if (url === this.lastRouteUrl) return;
    if (!skipHistoryUpdate) {
      // Set first: the history tells its listeners at once.
      this.lastRouteUrl = url;
      // Where the way back leads on, at once or after a reply, a new entry would be a trap: the one before it would lead
      // here again.
      if (replace || this.isFollowingBrowser) this.history.replace(url);
      else this.history.push(url);
      this.context.onLocationChange?.(url.replace(/\?.*/, ''));
    }
    this.latestChange = match;
    this.awaited = undefined;
    this.isWaitingForCode = Boolean(this.context.layouts[match.routeName].isComing);
    this.store.dispatch(navigationActions.didNavigateRoute(match.routeName, match.params));
    // The learner may have been led on at once.
    if (this.latestChange === match) this.trackView(match.routeName);
  }

  /** The panes of a wide window time their views themselves. What is still coming is announced once more. */
  private trackView(name: RouteName): void {
    this.trackedView?.end();
    const isTimed = !this.isWaitingForCode && !this.isSplitViewLayout(name);
    this.trackedView = isTimed ? this.context.trackView?.({ type: 'view', name }) : undefined;
  }
}
