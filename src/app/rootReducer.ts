import { combineReducers, type Reducer } from '@reduxjs/toolkit';
import { actionDialogReducer } from '@/core/config/actionDialog';
import { configReducer } from '@/core/config/reducer';
import { toastReducer } from '@/core/config/toast';
import { featureFlagsReducer } from '@/core/featureFlags/reducer';
import { navigationReducer, splitViewLayoutReducer } from '@/core/router/reducer';
import { initialNavigationState } from '@/core/router/state';
import { type Action, createAction } from '@/core/store/actions';
import { persistenceReducer } from '@/core/store/persistence';
import type { RootState } from '@/core/store/state';
import { authorProfileReducer } from '@/courseware/authorProfiles/reducer';
import { bannersReducer } from '@/courseware/banners/reducer';
import { contentLibraryReducer } from '@/courseware/contentLibrary/reducer';
import { homeReducer } from '@/courseware/home/reducer';
import { lockedDialogReducer } from '@/courseware/lockedDialog/reducer';
import { userPerformanceReducer } from '@/courseware/performance/reducer';
import { ratingDialogReducer } from '@/courseware/ratings/reducer';
import { searchReducer } from '@/courseware/search/reducer';
import { slideProgressReducer } from '@/courseware/slideProgress/reducer';
import { customAchievementsReducer } from '@/gamification/achievements/reducer';
import { brainBoostReducer } from '@/gamification/brainBoost/reducer';
import { gameReducer } from '@/gamification/games/reducer';
import { leaderboardReducer } from '@/gamification/leaderboards/reducer';
import { starReducer } from '@/gamification/stars/reducer';
import { localNotificationReducer } from '@/messaging/reminders/reducer';
import { learnerDemographicReducer } from '@/messaging/survey/reducer';
import { interactionsReducer } from '@/playback/interactions/reducer';
import { lessonDialogReducer } from '@/playback/loadingDialog/reducer';
import { offlineReducer } from '@/playback/offline/reducer';
import { pellumReducer } from '@/playback/player/reducer';
import { accountSettingsReducer } from '@/session/accountSettings/reducer';
import { sessionReducer } from '@/session/login/reducer';
import { logoutActions } from '@/session/logout/actions';
import { logoutReducer } from '@/session/logout/reducer';
import { forgotPasswordReducer, magicLinkReducer, resetPasswordReducer } from '@/session/passwordRecovery/reducer';
import { inviteCodeSignUpReducer, registerReducer } from '@/session/registration/reducer';
import { profileReducer, userReducer } from '@/session/user/reducer';
import { initialProfileState } from '@/session/user/state';
import { socialLearningReducer } from '@/social/slideComments/reducer';
import { coursewareReducer } from './coursewareReducer';

const slices = combineReducers({
  _persist: persistenceReducer,
  offline: offlineReducer,
  profile: profileReducer,
  customAchievements: customAchievementsReducer,
  config: configReducer,
  courseware: coursewareReducer,
  game: gameReducer,
  navigation: navigationReducer,
  performance: userPerformanceReducer,
  slideProgress: slideProgressReducer,
  star: starReducer,
  user: userReducer,
  pellum: pellumReducer,
  interactions: interactionsReducer,
  social_learning: socialLearningReducer,
  local_notification: localNotificationReducer,
  brainBoost: brainBoostReducer,
  lockedDialog: lockedDialogReducer,
  ratingDialog: ratingDialogReducer,
  actionDialog: actionDialogReducer,
  toast: toastReducer,
  banners: bannersReducer,
  inviteCodeSignUp: inviteCodeSignUpReducer,
  contentLibrary: contentLibraryReducer,
  authorProfile: authorProfileReducer,
  learnerDemographic: learnerDemographicReducer,
  forgotPassword: forgotPasswordReducer,
  resetPassword: resetPasswordReducer,
  register: registerReducer,
  lessonDialog: lessonDialogReducer,
  magicLink: magicLinkReducer,
  leaderboards: leaderboardReducer,
  search: searchReducer,
  session: sessionReducer,
  featureFlags: featureFlagsReducer,
  splitViewLayout: splitViewLayoutReducer,
  home: homeReducer,
  accountSettings: accountSettingsReducer,
  logout: logoutReducer,
} satisfies { [Name in keyof RootState]: Reducer<RootState[Name]> });

/** What does not belong to the learner, and what flows that wait for the sign-out still read. */
const keptAtLogout: readonly (keyof RootState)[] = [
  '_persist',
  'profile',
  'config',
  'navigation',
  'interactions',
  'toast',
  'inviteCodeSignUp',
  'forgotPassword',
  'resetPassword',
  'register',
  'magicLink',
  'session',
  'featureFlags',
];

/** A slice that is left out starts again from its initial value. */
function keep(state: RootState): RootState {
  const kept = Object.fromEntries(keptAtLogout.map((name) => [name, state[name]])) as unknown as RootState;
  const { route, inviteCode, registerEmail, companyId, selfEnrollCourseId } = state.navigation;
  return {
    ...kept,
    // Not what the learner looked at, nor who else they are.
    navigation: { ...initialNavigationState, route, inviteCode, registerEmail, companyId, selfEnrollCourseId },
    profile: { ...state.profile, accounts: initialProfileState.accounts },
  };
}

export const rootReducer: Reducer<RootState, Action> = (state, action) =>
  slices(state && action.type === logoutActions.userDidLogout.type ? keep(state) : state, action);

/** Built when it is asked for: some slices begin with texts in the learner's language. */
export const initialRootState = () => rootReducer(undefined, createAction('INITIAL_STATE'));
