/*
 * Holds the table of named API paths and derives from it, at compile time, how many ids a path
 * needs and what it answers. `endpoints` turns the templates into functions through `pathFrom`,
 * while the types look up the reply in `Replies`, which other modules extend. A key of `Replies`
 * with a slash needs no entry in the table and serves as its own name. `endpointPattern` gives a
 * template in the form that a server matches.
 */
import { pathFrom } from './paths';

/**
 * What each path answers. A feature says it beside its records:
 *
 *     declare module '@/core/requests/endpoints' {
 *       interface Replies {
 *         'api/boxes/<boxId>': Box;
 *         stars: { balance: number };
 *       }
 *     }
 *
 * The first is asked for at `pathTo('api/boxes/<boxId>', id)`. The second has a name in the table below, which comes with
 * what only learners need: `endpoints.stars()`.
 */
// biome-ignore lint/suspicious/noEmptyInterface: features fill it by declaration merging
export interface Replies {}

/**
 * Exists for the compiler only; at runtime a `Path` is a plain string. As the symbol is not
 * exported, a bare string cannot pass for a `Path` without a cast, and a function that takes
 * `Path<Reply>` can infer the reply from its argument.
 */
declare const replyOf: unique symbol;

/** A path relative to the base address of its service. It knows what comes back. */
export type Path<Reply = unknown> = string & { readonly [replyOf]: Reply };

/**
 * `as const` keeps the literal text of the templates, from which `IdsOf` reads the placeholders;
 * widened to `string`, they would all seem to need no ids. Adding or removing a placeholder
 * changes the number of arguments that callers must give. Its name must consist of word
 * characters, since `endpointPattern` finds no others.
 */
const templates = {
  // Courseware
  collections: 'api/course-collections/sync',
  course: 'api/courses/<courseId>/sync',
  courseLessons: 'api/course/<courseId>/lessons',
  filteredCourses: 'api/courseCollections/search/sync',
  courseProgress: 'api/courseprogress/sync',
  courseRating: 'api/courses/<courseId>/rating',
  courseCertificate: 'api/user-course-certificates/<courseId>/<userId>/details',
  playlists: 'api/playlists/sync',
  playlistItem: 'api/playlists/<playlistId>/sync',
  playlistProgresses: 'api/playlists/progress/sync',
  banners: 'api/banners/sync',
  homeUpNextCriteria: 'api/home/up-next/criteria',
  homeScreenUpNextCriteria: 'api/home-screen/for-you/up-next/criteria',
  homeScreenForYouWidgets: 'api/home-screen/for-you/widgets',
  searchCatalog: 'api/search/catalog',
  /** The courses that learners on their own have chosen. */
  myCourses: 'api/my-courses',
  librarySections: 'api/content-library/sections',
  librarySection: 'api/content-library/section/<sectionId>',
  libraryCourses: 'api/content-library/courses',
  libraryCourse: 'api/content-library/course/<courseId>',
  courseReviews: 'api/courses/<courseId>/reviews',
  courseFlag: 'api/courses/<courseId>/flag',
  authorProfiles: 'api/application-profiles/',
  authorProfile: 'api/application-profiles/<id>',
  authorProfileSearch: 'api/application-profiles/search',
  userPerformance: 'api/user-progress/current',

  // Lessons and playback
  lesson: 'api/lessons/sync',
  lessonsAccess: 'api/lessons/access',
  lessonProgress: 'api/lesson-progress',
  lessonBreadcrumb: 'api/breadcrumb-info/lesson/<lessonId>',
  lessonAttemptProgress: 'api/lesson-progress/<lessonId>/attempt',
  slideProgress: 'api/slide-progress',
  pellumVersion: 'api/pellum',
  media: 'api/media',
  signedUpload: 'api/media/getSignedUploadParams',

  // Gamification
  game: 'api/game',
  stars: 'api/stars',
  dailyReward: 'api/stars/check-daily-reward',
  brainBoostSession: 'api/brainboost/sessions',
  brainBoostSlides: 'api/brainboost/session-slides',
  rapidRefreshList: 'api/rapid-refresh/sessions',
  rapidRefreshItem: 'api/rapid-refresh/<courseId>/sessions/<session>',
  rapidRefreshLeaderboard: 'api/rapid-refresh/<courseId>/leaderboard',
  leaderboard: 'api/v2/leaderBoard/instance/<leaderboardId>',
  leaderboards: 'api/leaderBoard/instance/getAll',
  leaderboardsV2: 'api/v2/leaderBoard/instance/getAll',
  customAchievements: 'api/custom-achievements/sync',
  microCredential: 'api/app/micro-credentials/<id>',
  earnedMicroCredentials: 'api/app/micro-credentials',
  learnersAwardedCertificates: 'api/user-course-certificates',
  learnersAwardedCertificateDownloadUrl: 'api/user-course-certificates/<id>/download-link',

  // Social learning
  lessonComments: 'api/sociallearning/lessons/<lessonId>',
  slideComments: 'api/sociallearning/lessons/<lessonId>/slides/<slideId>/comments',
  slideComment: 'api/sociallearning/lessons/<lessonId>/slides/<slideId>/comments/<commentId>',
  slideCommentLikes: 'api/sociallearning/lessons/<lessonId>/slides/<slideId>/comments/<commentId>/likes',
  slideCommentFlags: 'api/sociallearning/lessons/<lessonId>/slides/<slideId>/comments/<commentId>/flags',
  /** What the learner has read. */
  lessonCommentsProgress: 'api/sociallearning/userprogress/lessons/<lessonId>',
  slideCommentsProgress: 'api/sociallearning/userprogress/lessons/<lessonId>/slides/<slideId>',
  peerMedia: 'api/peerAuthoring/<lessonId>/<slideId>/media',
  peerMediaComments: 'api/peerAuthoring/<lessonId>/<slideId>/media/<contentId>/comments',
  discussionItem: 'api/discussions/<discussionId>',
  discussionProgress: 'api/discussions/<discussionId>/progress',
  discussionPosts: 'api/discussions/<discussionId>/posts',
  appDiscussionPosts: 'api/app/discussions/<discussionId>/posts',
  discussionsPostSubscriptions: 'api/discussions/post-subscriptions/<postId>',
  discussionPostItem: 'api/discussions/<discussionId>/posts/<postId>',
  appDiscussionPostItem: 'api/app/discussions/<discussionId>/posts/<postId>',
  discussionPostsComments: 'api/discussions/<discussionId>/posts/comments',
  discussionPostComments: 'api/discussions/<discussionId>/posts/<postId>/comments',
  assessmentItem: 'api/assessments/<assessmentId>',
  assessmentProgress: 'api/assessments/<assessmentId>/progress',
  assessmentPosts: 'api/assessments/<assessmentId>/posts',
  appAssessmentPosts: 'api/app/assessments/<assessmentId>/posts',
  assessmentPostSubscriptions: 'api/assessments/post-subscriptions/<postId>',
  assessmentPostItem: 'api/assessments/<assessmentId>/posts/<postId>',
  appAssessmentPostItem: 'api/app/assessments/<assessmentId>/posts/<postId>',
  assessmentPostComments: 'api/assessments/<assessmentId>/posts/<postId>/comments',
  assessmentPostFeedback: 'api/assessments/<assessmentId>/posts/<postId>/comments/grade',
  conference: 'api/conferences/<conferenceId>',
  upcomingConferences: 'api/conferences/upcoming',
  observationItem: 'api/observations/<observationId>/results',
  observationResults: 'api/observations/results',
  groupTrainingSession: 'api/group-training/sessions/<sessionId>/attendees',

  // Notifications and the learner survey
  lessonNotifications: 'api/lesson-progress/notifications',
  demographicQuestions: 'api/demographic-questions/unanswered',
  demographicAnswer: 'api/demographic-questions/answers',
  demographicOptOut: 'api/demographic-questions/<questionId>/opt-out',
} as const;

/** A path that has no name. */
export type OwnPath = Extract<keyof Replies, `${string}/${string}`>;

/**
 * A name from the table, or a full path declared in `Replies`. A key of `Replies` without a slash
 * is accepted only if the table has it too.
 */
export type EndpointName = keyof typeof templates | OwnPath;
/**
 * `course` gives "api/courses/<courseId>/sync"; a name that is not in the table, like
 * "api/boxes/<boxId>", is itself the template.
 */
export type EndpointTemplate<Name extends EndpointName> = Name extends keyof typeof templates
  ? (typeof templates)[Name]
  : Name;

/**
 * A path whose reply has not been declared answers `unknown`, so a caller has to narrow it before
 * use.
 */
export type ReplyOf<Name extends EndpointName> = Name extends keyof Replies ? Replies[Name] : unknown;

/**
 * Takes one placeholder per step: "api/rapid-refresh/<courseId>/sessions/<session>" leaves
 * "/sessions/<session>", then an empty rest, and ends as a tuple of two. A template without
 * placeholders gives an empty tuple. The ids are typed by position alone, so two that are swapped
 * still compile.
 */
export type IdsOf<Template extends string> = Template extends `${string}<${string}>${infer Rest}`
  ? [id: string | number, ...IdsOf<Rest>]
  : [];

/** The named paths of the data API: `endpoints.course(id)`. */
export const endpoints = Object.fromEntries(
  Object.entries(templates).map(([name, template]) => [name, pathFrom(template)]),
) as { [Name in keyof typeof templates]: (...ids: IdsOf<EndpointTemplate<Name>>) => Path<ReplyOf<Name>> };

/** A path as servers match it, with the names of its parameters. */
export function endpointPattern(name: EndpointName): { path: string; parameters: string[] } {
  // The table is asked first; an own path has no entry there and is used as it stands.
  const template: string = name in templates ? templates[name as keyof typeof templates] : name;
  // The names keep the order of the template. The default `''` only satisfies the type, as the
  // group takes part in each match.
  const parameters = [...template.matchAll(/<(\w+)>/g)].map(([, parameter = '']) => parameter);
  // Templates are relative, so the slash is added here: "api/playlists/<playlistId>/sync" becomes
  // "/api/playlists/:playlistId/sync". Patterns can overlap: "/api/application-profiles/:id" also
  // matches "/api/application-profiles/search", so a server that takes the first match has to know
  // the fixed path before it.
  return { path: `/${template.replace(/<(\w+)>/g, ':$1')}`, parameters };
}
