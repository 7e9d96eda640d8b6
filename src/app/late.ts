/*
 * Ties the reminder watchers to the app's resume action and to the prizes of games, which are
 * handed over as actions and selectors.
 */
import { gameActions } from '@/gamification/games/actions';
import { getNotification } from '@/gamification/games/prizeFormat';
import { gameSelectors, getUpcomingPrizes } from '@/gamification/games/selectors';
import { reminderWatchers } from '@/messaging/reminders/workflows';
import { applicationResume } from './start/actions';

const watchReminders = reminderWatchers({
  applicationResume,
  prizesArrived: gameActions.fetchGameDataSuccess,
  arePrizesAwaited: gameSelectors.isComing,
  // The order matters: upcoming prizes are looked up only in a state where isAskedFor holds.
  hasPrizes: (state) => gameSelectors.isAskedFor(state) && getUpcomingPrizes(state).length > 0,
  getPrizeText: getNotification,
});

export const watchers = [watchReminders];
