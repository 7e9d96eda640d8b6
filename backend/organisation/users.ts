import type { ApplicationSettings, User } from '@/session/user/state';

export type SampleSettings = ApplicationSettings;

/** What the app keeps about the learner by itself: a reply that named it would overwrite it. */
type KeptByApp =
  | 'tokens'
  | 'bids'
  | 'dateLastOpened'
  | 'declinedRating'
  | 'remindRating'
  | 'registrationDate'
  | 'hasLoggedInWithSSO'
  | 'hasChosenLocale'
  | 'locale';

/** The user record that `GET api/users/sync` answers. Its settings replace the app's as a whole. */
export type SampleUser = Omit<User, KeptByApp> & { locale?: string };

const password = 'learn';

const settings: SampleSettings = {
  compliance: { prizing: { enabled: false, text: '' } },
  lottery: { email: '', firstName: '', id: '', lastName: '', lastRoundWon: '', nbTokens: 0, playerId: 'player-1' },
  content: {
    lessonOnWeekends: true,
    nbLessonsPerDay: 0,
    showCourseCollectionSection: true,
    showUpNextSection: true,
  },
  notifications: { enabled: true, content: '09:00', prizing: '12:00' },
  enableSpinToWin: true,
  isDemoUser: false,
  leaderboardEnabled: true,
  offlineEnabled: true,
  avatarUploadEnabled: true,
  enableStars: true,
  quizEnabled: true,
  socialLearning: true,
  socialAttribution: true,
  lessonCompletedDates: [],
  enableStarBar: true,
  enableMindfulLearning: false,
  myPerformanceEnabled: true,
  myProfileEnabled: true,
  newNavbarEnabled: true,
  hasAccess: true,
  hasAccessReason: null,
  deeplinksEnabled: true,
  notificationsEnabled: false,
  postMessageWindowLocationEnabled: false,
  appUpdatePromptEnabled: false,
};

const ada: SampleUser = {
  id: 'learner-ada',
  name: 'ada@example.com',
  firstName: 'Ada',
  lastName: 'Moreau',
  email: 'ada@example.com',
  avatarUrl: '',
  roles: ['learner', 'prizing-user'],
  account: 'example',
  accounts: [],
  applicationId: 'application-example',
  applicationName: 'Example Stores',
  externalIdentifier: '',
  invited: false,
  invitationStatus: 'verified',
  status: 'active',
  provisioningType: null,
  quobbSyncEnabled: true,
  hasRatedApp: false,
  soundDisabled: false,
  demographicQuestionFrequency: 1,
  recommendedAppVersion: '',
  lessonCompletedDates: [],
  splashScreen: { enabled: false, background: '', logo: '', textColor: 'white' },
  customPrivacyPolicyUrl: null,
  ssoDetails: '',
  ssoToken: '',
  ssoTokenExpiry: '',
  ssoLogoutUrl: '',
  ks: settings,
};

const sample = (firstName: string, lastName: string, more: object = {}, ks = settings) => {
  const username = `${firstName.toLowerCase()}@example.com`;
  const id = `learner-${firstName.toLowerCase()}`;
  return {
    username,
    password,
    user: { ...ada, id, name: username, email: username, firstName, lastName, ks },
    ...more,
  };
};

/** One lesson a day, which was today, and none at weekends. */
const enoughForToday: SampleSettings = {
  ...settings,
  content: { ...settings.content, nbLessonsPerDay: 1, lessonOnWeekends: false },
  lessonCompletedDates: [new Date().toISOString()],
};

/** Learners of this company sign in with its identity provider. */
const COMPANY = 'example-sso';

export const isCompany = (code: string) => code === COMPANY;

/** Belongs to no organisation, and chooses what to learn. */
const onTheirOwn = { user: { ...sample('Noa', 'Berg').user, roles: ['individual-learner'] } };

/**
 * One for each way in, one who has to wait and one on their own. The first is the one that newcomers are told about. Among
 * them they play all games of the star bar.
 */
export const sampleLearners = [
  sample('Ada', 'Moreau'),
  sample('Ben', 'Okafor', { game: 'AUCTION' }, { ...settings, notificationsEnabled: true }),
  sample('Lotte', 'Visser', { refusal: 'AccountLocked' }),
  sample('Vera', 'Lind', { refusal: 'EmailVerificationPending' }),
  sample('Ines', 'Prado', { isInvited: true }),
  sample('Sam', 'Sato', { companyId: COMPANY }),
  sample('Uma', 'Brandt', { game: 'IMAGE-FLIP', hasNewBadges: true }, enoughForToday),
  sample('Noa', 'Berg', onTheirOwn),
  sample('Stella', 'Novak', { dailyReward: 3, game: 'REVEAL' }, { ...settings, enableMindfulLearning: true }),
];
