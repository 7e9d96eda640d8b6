/*
 * Reads the learner's slice of the store: which token to send, plain fields, feature switches,
 * roles and a few derived answers. Selectors typed with State can be handed straight to a saga's
 * select, as the sync poll does with getToken; those typed with User need the record taken out
 * first, for instance by getUser. Nothing is cached here, and getToken also depends on the clock,
 * so its answer can change while the state does not.
 */
import type { AuthToken } from '@/core/requests/httpClient';
import type { RootState } from '@/core/store/state';
import type { User } from './state';

type State = Pick<RootState, 'user'>;

/** How long an access token still counts after its expiry, in milliseconds. */
const ACCESS_TOKEN_GRACE = 60_000;

const DEMO_NAMES = ['demo', 'demo-app-store'];

/**
 * The whole name must match, including case: "demo" counts, "Demo" or "demo-2" does not.
 */
const isDemo = (user: User) => DEMO_NAMES.includes(user.name);

/**
 * Takes the role once and returns a selector for the learner's record, so the entries below are
 * ready-made functions.
 */
const hasRole = (role: string) => (user: User) => user.roles.includes(role);
/**
 * Like hasRole, but a demo user is refused even when the role is in their list. A new role with
 * staff rights belongs here, or demo users will get it.
 */
const hasStaffRole = (role: string) => (user: User) => !isDemo(user) && user.roles.includes(role);

const isPrizingUser = hasRole('prizing-user');
/**
 * Boolean makes a switch that is missing from the record read as off.
 */
const hasStarsEnabled = ({ ks }: User) => Boolean(ks.enableStars);
const hasLeaderboardEnabled = ({ ks }: User) => Boolean(ks.leaderboardEnabled);

/** The credential to send: a valid access token before the long-lived one. The last of each type counts. */
function getToken({ user }: State): AuthToken | undefined {
  // Searches from the end, so a later token wins over an earlier one of its type, even if the
  // earlier one expires later.
  const lastOf = (type: string) => user.tokens.findLast((token) => token.type === type);
  const access = lastOf('AccessToken');
  // With an end at 12:00:10 the token counts up to, but not including, 12:01:10. An end that
  // cannot be parsed gives NaN, and the comparison is then false. A refused token, set back to
  // 1970, fails at once despite the grace.
  const isValid = access && Date.parse(access.expiresAt) > Date.now() - ACCESS_TOKEN_GRACE;
  // The long-lived token is returned without a look at its expiry. With no such token the result
  // is undefined, which the sync poll takes as nobody being signed in.
  return isValid ? access : lastOf('CampusToken');
}

/** Some take the whole state, others the learner's record. */
export const userSelectors = {
  getToken,

  getUser: ({ user }: State) => user,
  getId: ({ user }: State) => user.id,
  getApplicationId: ({ user }: State) => user.applicationId,
  getSSOToken: ({ user }: State) => user.ssoToken,
  getSsoLogoutUrl: ({ user }: State) => user.ssoLogoutUrl,
  hasLoggedInWithSSO: ({ user }: State) => user.hasLoggedInWithSSO,
  getLocale: ({ user }: State) => user.locale,
  getInvitationStatus: ({ user }: State) => user.invitationStatus,
  getEmail: ({ user }: State) => user.email,
  getFirstName: ({ user }: State) => user.firstName,
  getLastName: ({ user }: State) => user.lastName,
  getName: ({ user }: State) => user.name,
  getAvatarUrl: ({ user }: State) => user.avatarUrl,
  getSoundDisabled: ({ user }: State) => user.soundDisabled,
  getRecommendedAppVersion: ({ user }: State) => user.recommendedAppVersion,
  getCustomPrivacyPolicyUrl: ({ user }: State) => user.customPrivacyPolicyUrl,
  getProvisioningType: ({ user }: State) => user.provisioningType,

  /** A record that an older version of the app has saved may lack the switch. */
  hasAccess: ({ user }: State) => user.ks.hasAccess !== false,
  hasMyProfileEnabled: ({ user }: State) => user.ks.myProfileEnabled,
  hasMyPerformanceEnabled: ({ user }: State) => user.ks.myPerformanceEnabled,
  hasNewNavbarEnabled: ({ user }: State) => user.ks.newNavbarEnabled,
  hasNotificationsEnabled: ({ user }: State) => user.ks.notificationsEnabled,
  hasPostMessageWindowLocationEnabled: ({ user }: State) => user.ks.postMessageWindowLocationEnabled,
  hasAppPromptUpdateEnabled: ({ user }: State) => user.ks.appUpdatePromptEnabled,
  getSocialAttribution: ({ user }: State) => user.ks.socialAttribution,

  hasStarsEnabled,
  hasStarBarEnabled: ({ ks }: User) => Boolean(ks.enableStarBar),
  hasQuizEnabled: ({ ks }: User) => Boolean(ks.quizEnabled),
  hasOfflineEnabled: ({ ks }: User) => Boolean(ks.offlineEnabled),
  hasAvatarUploadEnabled: ({ ks }: User) => Boolean(ks.avatarUploadEnabled),
  hasLeaderboard: hasLeaderboardEnabled,
  hasLeaderboardEnabled,
  hasSocialLearningEnabled: ({ ks }: User) => Boolean(ks.socialLearning),
  hasMindfulLearningEnabled: ({ ks }: User) => Boolean(ks.enableMindfulLearning),
  hasDeeplinkEnabled: ({ ks }: User) => Boolean(ks.deeplinksEnabled),
  // A record without the content group reads as off here, although the initial state has this
  // section on.
  shouldShowUpNextSection: ({ ks }: User) => Boolean(ks.content?.showUpNextSection),
  shouldShowCourseCollectionSection: ({ ks }: User) => Boolean(ks.content?.showCourseCollectionSection),

  hasLocalNotificationsEnabled: ({ ks }: User) => Boolean(ks.notifications?.enabled),
  getLessonNotificationTime: ({ ks }: User) => ks.notifications.content,
  /** The time of the prize reminder, when there is one. */
  hasPrizingNotificationsEnabled: ({ ks }: User) => ks.notifications.enabled && ks.notifications.prizing,

  isReviewer: hasRole('reviewer'),
  isPrizingUser,
  isIndividualLearner: hasRole('individual-learner'),
  isContentManager: hasRole('content-manager'),
  isKsAdmin: hasStaffRole('ks-admin'),
  isAccountOwner: hasStaffRole('account-owner'),
  isAccountAdmin: hasStaffRole('account-admin'),
  isContentAuthor: hasStaffRole('content-author'),

  isDemo,
  // An empty status does not count as unverified, and neither does an invited learner: "pending"
  // gives true, but "pending" with invited set gives false.
  isUserUnverified: ({ invitationStatus, invited }: User) =>
    Boolean(invitationStatus) && invitationStatus !== 'verified' && !invited,
  getUserFriendlyName: ({ firstName, lastName, name, email }: User) =>
    firstName || lastName ? `${firstName} ${lastName}` : name || email,
  // Null and undefined become an empty string too, so callers can rely on a string.
  getExternalIdentifier: ({ externalIdentifier }: User) => externalIdentifier || '',
};
