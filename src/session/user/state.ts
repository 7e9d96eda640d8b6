import type { AuthToken } from '@/core/requests/httpClient';

export type LinkedAccount = { userId: string; userName: string; applicationName: string };

/** What the learner's organisation has switched on. */
export type ApplicationSettings = {
  compliance: { prizing: { enabled: boolean; text: string } };
  /** The learner as a player of the prize game. */
  lottery: {
    email: string;
    firstName: string;
    id: string;
    lastName: string;
    /** The round whose prize waits to be claimed. */
    lastRoundWon: string;
    nbTokens: number;
    playerId: string;
  };
  content: {
    /** Where it is off, lessons are locked on Saturday and Sunday. */
    lessonOnWeekends: boolean;
    /** 0 means no limit. */
    nbLessonsPerDay: number;
    showCourseCollectionSection: boolean;
    showUpNextSection: boolean;
  };
  /** Local reminders. `content` (lessons) and `prizing` are times of day, as hours and minutes joined by a colon. */
  notifications: { enabled: boolean; content: string; prizing: string };
  enableSpinToWin: boolean;
  isDemoUser: boolean;
  leaderboardEnabled: boolean;
  offlineEnabled: boolean;
  avatarUploadEnabled: boolean;
  enableStars: boolean;
  quizEnabled: boolean;
  socialLearning: boolean;
  /** Comments on slides name their authors. */
  socialAttribution: boolean;
  /** When lessons were completed: counted against the limit of a day. */
  lessonCompletedDates: string[];
  enableStarBar: boolean;
  enableMindfulLearning: boolean;
  myPerformanceEnabled: boolean;
  myProfileEnabled: boolean;
  newNavbarEnabled: boolean;
  hasAccess: boolean;
  hasAccessReason: string | null;
  deeplinksEnabled: boolean;
  notificationsEnabled: boolean;
  postMessageWindowLocationEnabled: boolean;
  appUpdatePromptEnabled: boolean;
};

/** The signed-in learner. Most of it is the back end's copy, renewed by every sync. */
export type User = {
  ks: ApplicationSettings;
  invited: boolean;
  /** "verified", or another status. */
  invitationStatus: string;
  hasRatedApp: boolean;
  accounts: LinkedAccount[];
  /** When the learner last put off or declined to rate the app. */
  declinedRating?: string;
  remindRating?: string;
  roles: string[];
  id: string;
  account: string;
  applicationId: string;
  applicationName: string;
  /** The learner's bids by auction. */
  bids?: Record<string, { created: number; stars: number }>;
  tokens: AuthToken[];
  dateLastOpened: string;
  email: string;
  /** The learner's id in an outside system. */
  externalIdentifier: string;
  firstName: string;
  quobbSyncEnabled: boolean;
  lastName: string;
  name: string;
  /** Filled for accounts that sign in by single sign-on. */
  ssoDetails: string;
  ssoToken: string;
  ssoTokenExpiry: string;
  status: string;
  lessonCompletedDates: string[];
  splashScreen: { enabled: boolean; background: string; logo: string; textColor: string };
  registrationDate?: string;
  /** After how many closed lessons the learner survey is offered. */
  demographicQuestionFrequency: number;
  recommendedAppVersion: string;
  soundDisabled: boolean;
  ssoLogoutUrl: string;
  hasLoggedInWithSSO: boolean;
  customPrivacyPolicyUrl: string | null;
  /** The interface language that the learner chose; null follows the device. */
  locale: string | null;
  /** They chose it on this device, and the back end's copy knows nothing of it. */
  hasChosenLocale?: true;
  avatarUrl: string;
  /** "external" marks a learner whom an outside system brought in. */
  provisioningType: string | null;
};

/** The end of a long-lived token that comes without one. Days of the calendar may be an hour short or long. */
export const longLivedExpiry = () => new Date(Date.now() + 30 * 24 * 60 * 60_000);

export const initialUserState: User = {
  ks: {
    compliance: { prizing: { enabled: false, text: '' } },
    lottery: { email: '', firstName: '', id: '', lastName: '', lastRoundWon: '', nbTokens: 0, playerId: '' },
    content: {
      lessonOnWeekends: false,
      nbLessonsPerDay: 0,
      showCourseCollectionSection: true,
      showUpNextSection: true,
    },
    notifications: { enabled: false, content: '', prizing: '' },
    enableSpinToWin: false,
    isDemoUser: false,
    leaderboardEnabled: false,
    offlineEnabled: false,
    avatarUploadEnabled: false,
    enableStars: false,
    quizEnabled: false,
    socialLearning: false,
    socialAttribution: false,
    lessonCompletedDates: [],
    enableStarBar: false,
    enableMindfulLearning: false,
    myPerformanceEnabled: false,
    myProfileEnabled: false,
    newNavbarEnabled: false,
    hasAccess: true,
    hasAccessReason: null,
    deeplinksEnabled: true,
    notificationsEnabled: false,
    postMessageWindowLocationEnabled: false,
    appUpdatePromptEnabled: false,
  },
  invited: false,
  invitationStatus: 'verified',
  hasRatedApp: false,
  accounts: [],
  roles: [],
  id: '',
  account: '',
  applicationId: '',
  applicationName: '',
  bids: {},
  tokens: [],
  dateLastOpened: '',
  email: '',
  externalIdentifier: '',
  firstName: '',
  quobbSyncEnabled: false,
  lastName: '',
  name: '',
  ssoDetails: '',
  ssoToken: '',
  ssoTokenExpiry: '',
  status: '',
  lessonCompletedDates: [],
  splashScreen: { enabled: false, background: '', logo: '', textColor: 'white' },
  demographicQuestionFrequency: 1,
  recommendedAppVersion: '',
  soundDisabled: false,
  ssoLogoutUrl: '',
  hasLoggedInWithSSO: false,
  customPrivacyPolicyUrl: null,
  locale: null,
  avatarUrl: '',
  provisioningType: null,
};

export type ProfileState = {
  /** Lessons may be downloaded over mobile data. It holds for whoever signs in on this device. */
  downloadOverData: boolean;
  /** The learner's other accounts. */
  accounts?: LinkedAccount[];
};

export const initialProfileState: ProfileState = { downloadOverData: false, accounts: [] };

declare module '@/core/store/state' {
  interface RootState {
    user: User;
    profile: ProfileState;
  }
}
