import { type ComponentType, memo, Suspense, useState } from 'react';
import { createPortal } from 'react-dom';
import { useDispatch, useSelector } from 'react-redux';
import { actionDialogActions } from '@/core/config/actionDialog';
import { platform } from '@/core/device/platform';
import { lazyWithRetry } from '@/core/lazyWithRetry';
import { useClosedOnLeaving } from '@/core/router/hooks';
import type { Action } from '@/core/store/actions';
import type { RootState } from '@/core/store/state';
import { lessonActions } from '@/courseware/lessons/actions';
import { lockedDialogActions } from '@/courseware/lockedDialog/actions';
import { ratingDialogActions } from '@/courseware/ratings/actions';
import { ErrorBoundary } from '@/design/feedback/ErrorBoundary';
import { customAchievementSelectors } from '@/gamification/achievements/selectors';
import { starSelectors } from '@/gamification/stars/selectors';
import { learnerDemographicActions } from '@/messaging/survey/actions';
import { sessionSelectors } from '@/session/login/selectors';
import { logoutSelectors } from '@/session/logout/selectors';
import { userSelectors } from '@/session/user/selectors';
import { CustomSplashGate } from './CustomSplashGate';
import { SsoAuthenticationOverlay } from './SsoAuthenticationOverlay';

type Overlay = {
  /** What comes by itself opens only when it `mayOpen`. */
  component: ComponentType<{ mayOpen: boolean }>;
  /** Once this was true, the overlay stays mounted and shows itself when it has to. */
  isNeeded: (state: RootState) => boolean;
  /** It belongs to the screen over which it opens, and goes with that. Any other belongs to the whole app. */
  ofScreen?: OfScreen;
};

type OfScreen = { isOpen: (state: RootState) => boolean; close: () => Action };

/** The learner plays a lesson, a quiz or a game, perhaps against time. What comes by itself waits for its end. */
const isPlaying = ({ pellum, game }: RootState) =>
  pellum.isOpen || pellum.isQuizOpen || game.isPlaying || game.isClaimNear;

const isSignedIn = (state: RootState) => Boolean(userSelectors.getToken(state));

/**
 * Whatever may appear over any screen, later ones above earlier ones. What a lost connection may bring up has loaded
 * before; the code of the others loads when it is first needed.
 */
const overlays: Overlay[] = [
  {
    component: lazyWithRetry(() => import('@/messaging/survey/LearnerDemographicSurvey'), 'LearnerDemographicSurvey'),
    isNeeded: (state) => state.learnerDemographic.isOpen,
    ofScreen: { isOpen: (state) => state.learnerDemographic.isOpen, close: learnerDemographicActions.close },
  },
  {
    component: lazyWithRetry(() => import('./UpdateAppPrompt'), 'UpdateAppPrompt'),
    // On the web the newest version is a reload away.
    isNeeded: (state) => platform.isDevice() && userSelectors.hasAppPromptUpdateEnabled(state),
  },
  {
    component: lazyWithRetry(
      () => import('@/catalogue/dialogs/LockedContentDialogContainer'),
      'LockedContentDialogContainer',
    ),
    isNeeded: (state) => state.lockedDialog.isOpen,
    ofScreen: { isOpen: (state) => state.lockedDialog.isOpen, close: lockedDialogActions.closeLockedDialog },
  },
  {
    component: lazyWithRetry(
      () => import('@/catalogue/dialogs/CourseRatingDialogContainer'),
      'CourseRatingDialogContainer',
    ),
    isNeeded: (state) => state.ratingDialog.isOpen,
    ofScreen: { isOpen: (state) => state.ratingDialog.isOpen, close: ratingDialogActions.closeRatingDialog },
  },
  {
    component: lazyWithRetry(
      () => import('@/gamification/leaderboards/LeaderboardSummaryDialog'),
      'LeaderboardSummaryDialog',
    ),
    // Its code comes while the lesson plays.
    isNeeded: (state) => Boolean(state.leaderboards.selectedLeaderboard),
    ofScreen: {
      isOpen: ({ courseware }) => courseware.lessons.leaderboardSummaryDialogIsOpen,
      close: () => lessonActions.setLeaderboardSummaryDialogIsOpen(false),
    },
  },
  {
    component: lazyWithRetry(() => import('@/social/conferences/UpcomingConferenceDialog'), 'UpcomingConferenceDialog'),
    isNeeded: ({ courseware }) => courseware.conferences.upcoming.items.length > 0,
  },
  {
    component: lazyWithRetry(() => import('@/gamification/stars/DailyRewardDialog'), 'DailyRewardDialog'),
    isNeeded: (state) => starSelectors.getNumberOfDailyRewardStars(state) > 0,
  },
  {
    component: lazyWithRetry(() => import('@/gamification/achievements/NewAchievementsPopup'), 'NewAchievementsPopup'),
    isNeeded: (state) => customAchievementSelectors.getNewCustomAchievements(state).length > 0,
  },
  {
    component: lazyWithRetry(() => import('@/messaging/toast/ToastContainer'), 'ToastContainer'),
    isNeeded: (state) => state.toast.show || isSignedIn(state),
  },
  {
    component: lazyWithRetry(() => import('./ActionDialog'), 'ActionDialog'),
    isNeeded: (state) => state.actionDialog.isOpen || isSignedIn(state),
    ofScreen: {
      isOpen: ({ actionDialog }) => actionDialog.isOpen && !actionDialog.isOfApp,
      close: actionDialogActions.closeActionDialog,
    },
  },
  {
    component: lazyWithRetry(() => import('@/session/logout/LogoutDialog'), 'LogoutDialog'),
    isNeeded: (state) => logoutSelectors.getDialogOpen(state) || isSignedIn(state),
  },
  {
    component: lazyWithRetry(() => import('./DownloadingBanner'), 'DownloadingBanner'),
    isNeeded: (state) => state.offline.downloading && platform.isDevice() && !userSelectors.hasNewNavbarEnabled(state),
  },
  { component: CustomSplashGate, isNeeded: () => true },
  {
    // Its code is part of the first load: it has to cover the form below without delay.
    component: SsoAuthenticationOverlay,
    isNeeded: sessionSelectors.getSSOAuthenticationProgress,
  },
];

function GoesWithScreen({ isOpen, close }: OfScreen) {
  const dispatch = useDispatch();
  useClosedOnLeaving(useSelector(isOpen), () => dispatch(close()));
  return null;
}

function OnDemand({ component: Component, isNeeded, ofScreen }: Overlay) {
  const isNeededNow = useSelector(isNeeded);
  const mayOpen = !useSelector(isPlaying);
  const [isThere, setIsThere] = useState(isNeededNow);
  if (isNeededNow && !isThere) setIsThere(true);
  if (!isThere) return null;
  return (
    <ErrorBoundary fallback={null}>
      {ofScreen && <GoesWithScreen {...ofScreen} />}
      <Suspense>
        <Component mayOpen={mayOpen} />
      </Suspense>
    </ErrorBoundary>
  );
}

/** Mounts every overlay once, beside the screens. */
export const DialogsRoot = memo(function DialogsRoot() {
  const target = document.getElementById('dialogs') ?? document.getElementById('training-root');
  if (!target) return null;
  return createPortal(
    overlays.map((overlay, i) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: the list never changes
      <OnDemand key={i} {...overlay} />
    )),
    target,
  );
});
