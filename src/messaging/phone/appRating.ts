import { pastTime } from '@/core/clock';
import { appConfig } from '@/core/config/appConfig';
import { bridge } from '@/core/device/bridge';
import { __store } from '@/core/store/createAppStore';
import { addDays } from '@/core/utilities';
import { userSelectors } from '@/session/user/selectors';
import type { User } from '@/session/user/state';

/** How often the app is used before the device asks. */
const USES = 5;

const addMonth = (date: Date) => {
  const moved = new Date(date);
  moved.setMonth(moved.getMonth() + 1);
  return moved;
};

/** A learner who wants to be reminded is left alone for two days, one who declines for a month. */
function isRatingDue({ declinedRating, remindRating }: Pick<User, 'declinedRating' | 'remindRating'>): boolean {
  const remindedAt = pastTime(Date.parse(remindRating ?? ''));
  if (!remindedAt) return true;
  const reminded = new Date(remindedAt);
  const declined = declinedRating ? new Date(declinedRating) : undefined;
  return new Date() > (declined && declined > reminded ? addMonth(declined) : addDays(reminded, 2));
}

/** Without `immediately`, the device still waits until the app has been used often enough. */
export function promptForRatingIfDue(immediately = false): void {
  if (isRatingDue(__store.getState().user)) bridge.AppRate?.promptForRating(immediately);
}

/** Lets the device ask learners, now and then, to rate the app in its store. */
export function setupAppRatePrompt(): void {
  const state = __store.getState();
  if (!bridge.AppRate || !userSelectors.getToken(state) || state.user.hasRatedApp) return;
  const { t } = __l10n;
  bridge.AppRate.setPreferences({
    inAppReview: true,
    storeAppURL: {
      ios: appConfig.STORE_APP_URL_IOS,
      android: `market://details?id=${appConfig.ANDROID_PACKAGE_NAME}`,
    },
    customLocale: {
      title: t('apprate.title'),
      message: t('apprate.message'),
      cancelButtonLabel: t('apprate.cancelButtonLabel'),
      laterButtonLabel: t('apprate.laterButtonLabel'),
      rateButtonLabel: t('apprate.rateButtonLabel'),
      yesButtonLabel: t('apprate.yesButtonLabel'),
      noButtonLabel: t('apprate.noButtonLabel'),
      appRatePromptTitle: t('apprate.appRatePromptTitle'),
      feedbackPromptTitle: t('apprate.feedbackPromptTitle'),
      appRatePromptMessage: '',
      feedbackPromptMessage: '',
    },
    usesUntilPrompt: USES,
  });
  promptForRatingIfDue();
}
