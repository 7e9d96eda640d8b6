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
import { interactionsReducer } from '@/playback/interactions/reducer';
import { accountSettingsReducer } from '@/session/accountSettings/reducer';
import { initialAccountSettingsState } from '@/session/accountSettings/state';
import { sessionReducer } from '@/session/login/reducer';
import { logoutActions } from '@/session/logout/actions';
import { logoutReducer } from '@/session/logout/reducer';
import { forgotPasswordReducer, magicLinkReducer, resetPasswordReducer } from '@/session/passwordRecovery/reducer';
import { inviteCodeSignUpReducer, registerReducer } from '@/session/registration/reducer';
import { unsentReducer } from '@/session/unsent/unsent';
import { profileReducer, userReducer } from '@/session/user/reducer';
import { initialProfileState } from '@/session/user/state';
import { catchUp, featureArrived, featureReducers } from './featureSlices';

const slices = combineReducers({
  ...featureReducers,
  _persist: persistenceReducer,
  profile: profileReducer,
  config: configReducer,
  navigation: navigationReducer,
  user: userReducer,
  interactions: interactionsReducer,
  actionDialog: actionDialogReducer,
  toast: toastReducer,
  inviteCodeSignUp: inviteCodeSignUpReducer,
  forgotPassword: forgotPasswordReducer,
  resetPassword: resetPasswordReducer,
  register: registerReducer,
  magicLink: magicLinkReducer,
  session: sessionReducer,
  featureFlags: featureFlagsReducer,
  splitViewLayout: splitViewLayoutReducer,
  accountSettings: accountSettingsReducer,
  logout: logoutReducer,
  unsent: unsentReducer,
} satisfies { [Name in keyof RootState]: Reducer<RootState[Name]> });

/**
 * Slices that outlast a sign-out: those that don't belong to the learner, and those that workflows still read after it.
 */
const keptAtLogout: readonly (keyof RootState)[] = [
  '_persist',
  'profile',
  'config',
  'navigation',
  'toast',
  'inviteCodeSignUp',
  'forgotPassword',
  'resetPassword',
  'register',
  'magicLink',
  'session',
  'unsent',
];

/** A slice that is left out starts again from its initial value. */
function keep(state: RootState): RootState {
  const kept = Object.fromEntries(keptAtLogout.map((name) => [name, state[name]])) as unknown as RootState;
  const { route, inviteCode, registerEmail, companyId, selfEnrollCourseId } = state.navigation;
  return {
    ...kept,
    config: { ...state.config, restrictToCourseScreen: false, restrictToLessonScreen: false },
    // Without the items that the learner looked at, and without their other accounts.
    navigation: { ...initialNavigationState, route, inviteCode, registerEmail, companyId, selfEnrollCourseId },
    profile: { ...state.profile, accounts: initialProfileState.accounts },
    // The learner may be on the way to another of their accounts.
    accountSettings: {
      ...initialAccountSettingsState,
      switchAccountLoading: state.accountSettings.switchAccountLoading,
    },
    // Whatever it says, such as that something could not be loaded, is no news to whoever has to sign in.
    toast: { ...state.toast, show: false },
  };
}

export const rootReducer: Reducer<RootState, Action> = (state, action) => {
  if (state && action.type === logoutActions.userDidLogout.type) return slices(keep(state), action);
  // A new state also where nothing was missed: then selectors look again at the records of routes, which have come too.
  if (state && action.type === featureArrived.type)
    return { ...catchUp(state, action as ReturnType<typeof featureArrived>) };
  return slices(state, action);
};

/** Built when it is asked for: some slices begin with texts in the learner's language. */
export const initialRootState = () => rootReducer(undefined, createAction('INITIAL_STATE'));
