/** Every address of the app. The first four keep old addresses alive: they show nothing and lead on. */
const templates = {
  launchLesson: '/launch-lesson',
  oldConferenceRoute: '/conference/:conferenceId',
  oldPlaylist: '/playlist/:id',
  peerAuthoringLesson: '/lesson/:id/peer-authoring/:slideId',
  login: '/login',
  signup: '/sign-up',
  ssoLogin: '/sso-login',
  ssoLoginFailure: '/sso-login-failure',
  forgotPassword: '/forgot-password',
  resetPassword: '/reset-password',
  register: '/register/:code',
  magicLink: '/magic-link',
  userNotVerified: '/user-not-verified',
  home: '/home',
  homeSection: '/home/:sectionType',
  search: '/search',
  course: '/course/:id',
  playlist: '/path/:id',
  courseCollection: '/course-collection/:id',
  lesson: '/lesson/:id',
  lessonPlay: '/lesson/:id/play',
  assignment: '/assignment/:id',
  submission: '/submission/:assessmentId/post/:postId',
  discussion: '/discussion/:id',
  thread: '/discussion/:discussionId/post/:postId',
  rapidRefresh: '/rapid-refresh/:id/:session',
  brainBoost: '/brain-boost',
  observation: '/practical-assessment/:id',
  observationFeedback: '/practical-assessment/:observationId/submission/:submissionId',
  groupTraining: '/group-training/:courseId/:sessionId',
  conference: '/virtual-classroom/:id',
  socialLearning: '/social/:lessonId',
  socialLearningSlide: '/social/:lessonId/:slideId',
  briefcaseDocument: '/briefcase-document/:id/:documentId',
  profile: '/profile',
  performance: '/performance',
  achievements: '/achievements',
  microCredentials: '/micro-credentials',
  accountSettings: '/account-settings',
  observationResults: '/practical-assessment-results',
  awardedCertificates: '/awarded-certificates',
  linkAccounts: '/link-accounts',
  changePassword: '/change-password',
  contentLibrary: '/content-library',
  contentLibraryCourse: '/content-library/course/:courseId',
  contentLibrarySection: '/content-library/section/:sectionId',
  leaderboard: '/leaderboard/:id',
  leaderboards: '/leaderboards',
  game: '/game',
  pastWinners: '/past-winners',
  upcomingPrizes: '/upcoming-prizes',
  claim: '/claim',
  congratulations: '/congratulations',
  notifications: '/notifications',
} as const;

export type RouteName = keyof typeof templates;

type NamesIn<Template extends string> = Template extends `${string}:${infer Name}/${infer Rest}`
  ? Name | NamesIn<Rest>
  : Template extends `${string}:${infer Name}`
    ? Name
    : never;

export type RouteQuery = Record<string, string | undefined>;

/** What a route is opened with: a text for each parameter of its address, and whatever else the address should carry. */
export type RouteParams<Name extends RouteName = RouteName> = Name extends RouteName
  ? { [Parameter in NamesIn<(typeof templates)[Name]>]: string } & { query?: RouteQuery }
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

export const routeUrls = Object.fromEntries(
  Object.entries(templates).map(([name, path]) => [name, new RouteUrl(path)]),
) as { [Name in RouteName]: RouteUrl<Name> };

/** The address of a route whose name is only known at run time. */
export const createUrl = ({ routeName, params }: RouteMatch): string =>
  (routeUrls[routeName] as RouteUrl<RouteName>).create(params);

const withoutQuery = ({ query: _, ...parameters }: RouteParams): Record<string, string> => parameters;

/** Whether both show the same thing, wherever they were opened from. */
export function isSameItem(a: RouteMatch, b: RouteMatch): boolean {
  const [ids, others] = [withoutQuery(a.params), withoutQuery(b.params)];
  return a.routeName === b.routeName && Object.keys(ids).every((name) => ids[name] === others[name]);
}
