import { gameActions } from '@/gamification/games/actions';
import { getNotification } from '@/gamification/games/prizeFormat';
import { reminderWatchers } from '@/messaging/reminders/workflows';
import { applicationResume } from './start/actions';

const watchReminders = reminderWatchers({
  applicationResume,
  prizesArrived: gameActions.fetchGameDataSuccess,
  getPrizeText: getNotification,
});

export const watchers = [watchReminders];
