import { type AppLocation, getCurrentLocation } from './location';

/** The browser's own history, below a base path that the rest of the app does not see. */
export class BrowserHistory {
  location: AppLocation;
  /** None after a fresh start: the address with which the app opens may only have led to the first screen. */
  previousLocation?: AppLocation;
  private hasMoved = false;
  private readonly listeners = new Set<() => void>();

  constructor(private readonly basename = '') {
    this.location = this.read();
    window.addEventListener('popstate', this.update);
  }

  /** The address as the browser needs it. */
  createHref = (url: string) => this.basename + url;

  push(url: string): void {
    window.history.pushState(null, '', this.createHref(url));
    this.update();
  }

  replace(url: string): void {
    window.history.replaceState(null, '', this.createHref(url));
    this.update();
  }

  goBack(): void {
    window.history.back();
  }

  /** Hears of every change, whether the app or the learner made it. Returns the operation that stops listening. */
  listen = (listener: () => void): (() => void) => {
    this.listeners.add(listener);
    return () => this.listeners.delete(listener);
  };

  private update = () => {
    const location = this.read();
    if (getCurrentLocation(location) !== getCurrentLocation(this.location)) {
      this.previousLocation = this.hasMoved ? this.location : undefined;
      this.location = location;
    }
    this.hasMoved = true;
    for (const listener of [...this.listeners]) listener();
  };

  private read(): AppLocation {
    const { pathname, search, hash } = window.location;
    const isBelow = pathname === this.basename || pathname.startsWith(`${this.basename}/`);
    return { pathname: (isBelow ? pathname.slice(this.basename.length) : pathname) || '/', search, hash };
  }
}
