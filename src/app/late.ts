import { gameActions } from '@/gamification/games/actions';
import { getNotification } from '@/gamification/games/prizeFormat';
import { reminderWatchers } from '@/messaging/reminders/workflows';
import { applicationResume } from './start/actions';

const watchReminders = reminderWatchers({
  applicationResume,
  prizesArrived: gameActions.fetchGameDataSuccess,
  arePrizesAwaited: ({ game }) => game.loading,
  hasPrizes: ({ game }) => Boolean(game.prizes?.length),
  getPrizeText: getNotification,
});

export const watchers = [watchReminders];
