/**
 * The address of each route. A feature names its own in its `feature.ts`:
 *
 *     const addresses = { leaderboard: '/leaderboard/:id' } as const;
 *
 *     declare module '@/core/router/routes' {
 *       interface Addresses extends Readonly<typeof addresses> {}
 *     }
 */
// biome-ignore lint/suspicious/noEmptyInterface: features fill it by declaration merging
export interface Addresses {}

export type RouteName = keyof Addresses;

type NamesIn<Template extends string> = Template extends `${string}:${infer Name}/${infer Rest}`
  ? Name | NamesIn<Rest>
  : Template extends `${string}:${infer Name}`
    ? Name
    : never;

export type RouteQuery = Record<string, string | undefined>;

/** What a route is opened with: a text for each parameter of its address, and whatever else the address should carry. */
export type RouteParams<Name extends RouteName = RouteName> = Name extends RouteName
  ? { [Parameter in NamesIn<Addresses[Name]>]: string } & { query?: RouteQuery }
  : never;

/** A route with its parameters. */
export type RouteMatch<Name extends RouteName = RouteName> = Name extends RouteName
  ? { routeName: Name; params: RouteParams<Name> }
  : never;

/** As the browser writes it: a quote that stayed as typed would come back escaped and look like another address. */
const encode = (text: string) => encodeURIComponent(text).replaceAll("'", '%27');

/** In the order of the names, so that one query always gives one address. */
function writeQuery(query: RouteQuery = {}): string {
  const pairs = Object.entries(query)
    .filter((entry): entry is [string, string] => entry[1] !== undefined)
    .sort(([a], [b]) => (a < b ? -1 : 1))
    .map(([name, value]) => `${encode(name)}=${encode(value)}`);
  return pairs.length ? `?${pairs.join('&')}` : '';
}

class RouteUrl<Name extends RouteName> {
  constructor(private readonly path: string) {}

  /** The pattern of the address, with a colon before each parameter. */
  template = () => this.path;

  /** The address for these parameters; it reads back as the same route with the same parameters. */
  create(params: RouteParams<Name>): string {
    const values = params as Record<string, string | undefined>;
    return this.path.replace(/:(\w+)/g, (_, name) => encode(values[name] ?? '')) + writeQuery(params.query);
  }
}

export const routeUrls = {} as { [Name in RouteName]: RouteUrl<Name> };

export function addAddresses(addresses: Partial<Addresses>): void {
  for (const [name, path] of Object.entries(addresses)) Object.assign(routeUrls, { [name]: new RouteUrl(path) });
}

/** The address of a route whose name is only known at run time. */
export const createUrl = ({ routeName, params }: RouteMatch): string =>
  (routeUrls[routeName] as RouteUrl<RouteName>).create(params);

const withoutQuery = ({ query: _, ...parameters }: RouteParams): Record<string, string> => parameters;

/** Whether both show the same thing, wherever they were opened from. */
export function isSameItem(a: RouteMatch, b: RouteMatch): boolean {
  const [ids, others] = [withoutQuery(a.params), withoutQuery(b.params)];
  return a.routeName === b.routeName && Object.keys(ids).every((name) => ids[name] === others[name]);
}
