type IdsOf<Path extends string> = Path extends `${string}<${string}>${infer Rest}`
  ? [id: string | number, ...IdsOf<Rest>]
  : [];

/** An id is one segment, whatever it holds. Even percent-encoded, a segment of dots would lead elsewhere. */
const toSegment = (id: string | number | undefined) => {
  const segment = encodeURIComponent(id ?? '');
  return /^\.\.?$/.test(segment) ? segment.replaceAll('.', '%252E') : segment;
};

const path =
  <Path extends string>(template: Path) =>
  (...ids: IdsOf<Path>): string => {
    let next = 0;
    return template.replace(/<\w+>/g, () => toSegment(ids[next++]));
  };

/** The paths of the data API, relative to its base address: `endpoints.course(id)`. */
export const endpoints = {
  // Session and accounts
  login: path('api/login/learner'),
  loginSso: path('api/authentication/login-sso'),
  ssoCheck: path('api/authentication/sso-check'),
  singleUseToken: path('api/manage/single-use-token'),
  magicLink: path('api/email/magic-link'),
  resetPassword: path('api/users/reset-password'),
  resetPasswordV2: path('api/v2/email/forgot-password'),
  userVerify: path('api/users/verify'),
  inviteCheck: path('api/authentication/invite-check'),
  inviteSettings: path('api/authentication/invite-settings'),
  inviteRegister: path('api/register/app-user'),
  me: path('api/users/me'),
  userSync: path('api/users/sync'),
  users: path('api/users'),
  updateAvatar: path('api/users/me/avatar'),
  linkAccount: path('api/accounts/link-account'),
  switchAccount: path('api/accounts/switch-account'),

  // Courseware
  collections: path('api/course-collections/sync'),
  course: path('api/courses/<courseId>/sync'),
  courseLessons: path('api/course/<courseId>/lessons'),
  filteredCourses: path('api/courseCollections/search/sync'),
  courseProgress: path('api/courseprogress/sync'),
  courseRating: path('api/courses/<courseId>/rating'),
  courseCertificate: path('api/user-course-certificates/<courseId>/<userId>/details'),
  playlists: path('api/playlists/sync'),
  playlistItem: path('api/playlists/<playlistId>/sync'),
  playlistProgresses: path('api/playlists/progress/sync'),
  banners: path('api/banners/sync'),
  homeUpNextCriteria: path('api/home/up-next/criteria'),
  homeScreenUpNextCriteria: path('api/home-screen/for-you/up-next/criteria'),
  homeScreenForYouWidgets: path('api/home-screen/for-you/widgets'),
  searchCatalog: path('api/search/catalog'),
  userPerformance: path('api/user-progress/current'),

  // Lessons and playback
  lesson: path('api/lessons/sync'),
  lessonsAccess: path('api/lessons/access'),
  lessonProgress: path('api/lesson-progress'),
  lessonAttemptProgress: path('api/lesson-progress/<lessonId>/attempt'),
  slideProgress: path('api/slide-progress'),
  /** Learning records are posted to its "/batch". */
  interactions: path('api/Interactions'),
  pellumVersion: path('api/pellum'),
  signedUpload: path('api/media/getSignedUploadParams'),

  // Gamification
  game: path('api/game'),
  /** The balance; its "/check-daily-reward" asks for the reward of the day. */
  stars: path('api/stars'),
  brainBoostSession: path('api/brainboost/sessions'),
  brainBoostSlides: path('api/brainboost/session-slides'),
  rapidRefreshList: path('api/rapid-refresh/sessions'),
  rapidRefreshItem: path('api/rapid-refresh/<courseId>/sessions/<session>'),
  rapidRefreshLeaderboard: path('api/rapid-refresh/<courseId>/leaderboard'),
  leaderboard: path('api/v2/leaderBoard/instance/<leaderboardId>'),
  leaderboards: path('api/leaderBoard/instance/getAll'),
  leaderboardsV2: path('api/v2/leaderBoard/instance/getAll'),
  customAchievements: path('api/custom-achievements/sync'),
  microCredential: path('api/app/micro-credentials/<id>'),
  earnedMicroCredentials: path('api/app/micro-credentials'),
  learnersAwardedCertificates: path('api/user-course-certificates'),
  learnersAwardedCertificateDownloadUrl: path('api/user-course-certificates/<id>/download-link'),

  // Social learning
  socialLearning: path('api/sociallearning'),
  peerAuthoring: path('api/peerAuthoring'),
  discussionItem: path('api/discussions/<discussionId>'),
  discussionProgress: path('api/discussions/<discussionId>/progress'),
  discussionPosts: path('api/discussions/<discussionId>/posts'),
  appDiscussionPosts: path('api/app/discussions/<discussionId>/posts'),
  discussionsPostSubscriptions: path('api/discussions/post-subscriptions/<postId>'),
  discussionPostItem: path('api/discussions/<discussionId>/posts/<postId>'),
  appDiscussionPostItem: path('api/app/discussions/<discussionId>/posts/<postId>'),
  discussionPostsComments: path('api/discussions/<discussionId>/posts/comments'),
  discussionPostComments: path('api/discussions/<discussionId>/posts/<postId>/comments'),
  assessmentItem: path('api/assessments/<assessmentId>'),
  assessmentProgress: path('api/assessments/<assessmentId>/progress'),
  assessmentPosts: path('api/assessments/<assessmentId>/posts'),
  appAssessmentPosts: path('api/app/assessments/<assessmentId>/posts'),
  assessmentPostSubscriptions: path('api/assessments/post-subscriptions/<postId>'),
  assessmentPostItem: path('api/assessments/<assessmentId>/posts/<postId>'),
  appAssessmentPostItem: path('api/app/assessments/<assessmentId>/posts/<postId>'),
  assessmentPostComments: path('api/assessments/<assessmentId>/posts/<postId>/comments'),
  assessmentPostFeedback: path('api/assessments/<assessmentId>/posts/<postId>/comments/grade'),
  conference: path('api/conferences/<conferenceId>'),
  upcomingConferences: path('api/conferences/upcoming'),
  observationItem: path('api/observations/<observationId>/results'),
  observationResults: path('api/observations/results'),
  groupTrainingSession: path('api/group-training/sessions/<sessionId>/attendees'),

  // Notifications and the learner survey
  lessonNotifications: path('api/lesson-progress/notifications'),
  demographicQuestions: path('api/demographic-questions/unanswered'),
  demographicAnswer: path('api/demographic-questions/answers'),
  demographicOptOut: path('api/demographic-questions/<questionId>/opt-out'),
};
