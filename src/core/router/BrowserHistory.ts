import { type AppLocation, getCurrentLocation } from './location';

/** The browser's own history, below a base path that the rest of the app does not see. */
export class BrowserHistory {
  location: AppLocation;
  /** None after a fresh start: the address with which the app opens may only have led to the first screen. */
  previousLocation?: AppLocation;
  /** False if the learner has opened the entry anew, true after a replacement or a step back or forward. */
  isReturn = false;
  private hasMoved = false;
  /** Where the current entry stands among the app's own. The browser keeps it with the entry, also for a reload. */
  private index: number = window.history.state?.index ?? 0;
  private readonly listeners = new Set<() => void>();

  constructor(private readonly basename = '') {
    this.location = this.read();
    window.addEventListener('popstate', this.followBrowser);
  }

  /** The address as the browser needs it. */
  createHref = (url: string) => this.basename + url;

  push(url: string): void {
    this.index += 1;
    window.history.pushState({ index: this.index }, '', this.createHref(url));
    this.isReturn = false;
    this.update();
  }

  replace(url: string): void {
    window.history.replaceState({ index: this.index }, '', this.createHref(url));
    this.isReturn = true;
    this.update();
  }

  /** What a reload opens instead. Until then nothing changes. */
  setReloadUrl(url: string): void {
    window.history.replaceState(window.history.state, '', this.createHref(url));
  }

  /** Whether the entry before this one is the app's own too. */
  canGoBack = (): boolean => window.navigation?.canGoBack ?? this.index > 0;

  goBack(): void {
    window.history.back();
  }

  /** Hears of every change, whether the app or the learner made it. Returns the operation that stops listening. */
  listen = (listener: () => void): (() => void) => {
    this.listeners.add(listener);
    return () => this.listeners.delete(listener);
  };

  private followBrowser = ({ state }: PopStateEvent) => {
    // An address that the learner has typed is a new entry.
    const index: number = state?.index ?? this.index + 1;
    if (!state) window.history.replaceState({ index }, '');
    const steps = index - this.index;
    this.index = index;
    // After entries were replaced, two in a row may have the same address: the second one is skipped.
    if (Math.abs(steps) === 1 && getCurrentLocation(this.read()) === getCurrentLocation(this.location)) {
      window.history.go(steps);
      return;
    }
    this.isReturn = true;
    this.update();
  };

  private update() {
    const location = this.read();
    if (getCurrentLocation(location) !== getCurrentLocation(this.location)) {
      this.previousLocation = this.hasMoved ? this.location : undefined;
      this.location = location;
    }
    this.hasMoved = true;
    for (const listener of [...this.listeners]) listener();
  }

  private read(): AppLocation {
    const { pathname, search, hash } = window.location;
    const isBelow = pathname === this.basename || pathname.startsWith(`${this.basename}/`);
    return { pathname: (isBelow ? pathname.slice(this.basename.length) : pathname) || '/', search, hash };
  }
}
