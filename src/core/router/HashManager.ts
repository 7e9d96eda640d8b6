import { escapeRegExp } from '@slides/utilities';
import { parseQueryString } from './location';
import type { RouteMatch, RouteName, routeUrls } from './routes';

type RouteUrls = typeof routeUrls;

/** Finds the route of an address: of the app's own, of a link with a hash, or of a bare one like "course/5". */
export class HashManager {
  /** The names in the order in which their templates are tried. */
  readonly templatesByRouteName: Map<string, RouteName>;
  private readonly patterns: { routeName: RouteName; pattern: RegExp }[];

  /** Addresses may carry the base path or not: the window's do, the router's own don't. */
  constructor(routeUrls: RouteUrls, basename = '') {
    this.templatesByRouteName = this.buildTemplatesDictionary(routeUrls);
    this.patterns = [...this.templatesByRouteName].map(([template, routeName]) => ({
      routeName,
      pattern: new RegExp(`^(?:${escapeRegExp(basename)})?${template.replace(/:(\w+)/g, '(?<$1>[^/]+)')}/?$`, 'i'),
    }));
  }

  buildTemplatesDictionary = (routeUrls: RouteUrls): Map<string, RouteName> =>
    new Map(Object.entries(routeUrls).map(([name, url]) => [url.template(), name as RouteName]));

  findMatch(url: string): RouteMatch | undefined {
    const [path = '', query] = url
      .replace(/^(?![#/])/, '/')
      .replace(/\/?#\/?/, '/')
      .split('?');
    for (const { routeName, pattern } of this.patterns) {
      const values = pattern.exec(path);
      if (values) return readMatch(routeName, values.groups, query);
    }
    return undefined;
  }
}

/** A parameter that can't be decoded was never written by the app: its address leads nowhere. */
function readMatch(routeName: RouteName, values = {}, query?: string): RouteMatch | undefined {
  try {
    const params = Object.fromEntries(
      Object.entries<string>(values).map(([name, value]) => [name, decodeURIComponent(value)]),
    );
    return { routeName, params: query ? { ...params, query: parseQueryString(query) } : params } as RouteMatch;
  } catch {
    return undefined;
  }
}
