/*
 * Keeps the reminders on the phone in step with the learner's progress, language and settings.
 * Resuming the app, completing a lesson, signing in or changing the language starts a first saga,
 * which reads the settings and puts one action for lessons and one for prizes. Each of these has
 * its own saga, which cancels reminders or schedules them under fixed ids.
 */
import { notificationService, notificationSettings } from '@/core/device/notificationService';
import { Monitoring } from '@/core/monitoring/monitoring';
import { waitForOutcome } from '@/core/requests/loads';
import { type Creator, call, delay, put, select, take, takeLatest } from '@/core/store/effects';
import type { RootState } from '@/core/store/state';
import { getCoursesProgress } from '@/courseware/courses/records';
import { lessonActions } from '@/courseware/lessons/actions';
import { lessonSelectors } from '@/courseware/lessons/selectors';
import { accountSettingsActions } from '@/session/accountSettings/actions';
import { sessionActions } from '@/session/login/actions';
import { userSelectors } from '@/session/user/selectors';
import { localNotificationActions as actions } from './actions';
import { pickReminderLesson } from './pickReminderLesson';
import {
  buildLessonReminder,
  buildPrizingReminder,
  LESSON_REMINDER_DAYS,
  lessonReminderId,
  type PrizeText,
  parseReminderTime,
  prizingReminderId,
} from './reminders';
import { getLastLessonIdScheduled, getUpcomingLessonNotifications } from './selectors';

type At = { payload: { hour: number; minute: number } };

/**
 * Works together with takeLatest: a further trigger cancels the run that still waits in the delay,
 * so a burst of them leads to one round of scheduling.
 */
function* scheduleRemindersSaga() {
  // Signing in gives more than one reason at once.
  yield* delay(0);
  const user = yield* select(userSelectors.getUser);
  if (!userSelectors.hasLocalNotificationsEnabled(user)) return;
  const lessonTime = parseReminderTime(userSelectors.getLessonNotificationTime(user));
  const prizeTime = parseReminderTime(userSelectors.hasPrizingNotificationsEnabled(user));
  yield* put(actions.scheduleLessonNotifications(...lessonTime));
  yield* put(actions.schedulePrizingNotifications(...prizeTime));
}

/**
 * Reports a failure instead of passing it on, so the caller still gets to schedule. As the ids are
 * fixed, new reminders replace those that could not be cancelled.
 */
function* cancelReminders(ids: number[]) {
  try {
    yield* call(notificationService.cancel, ids);
  } catch (error) {
    Monitoring.captureException(error);
  }
}

/** Reminds of the next lesson worth doing. Without a connection, the lessons that were told last decide. */
function* scheduleLessonRemindersSaga({ payload: { hour, minute } }: At) {
  yield* waitForOutcome(actions.fetchLessonNotifications());
  const lesson = pickReminderLesson(
    yield* select(getUpcomingLessonNotifications),
    yield* select(lessonSelectors.getLessonsProgress),
    yield* select(getCoursesProgress),
  );
  // The phone already holds the reminders of this lesson. Without any lesson the saga goes on, to
  // clear what is left.
  if (lesson && lesson.lessonId === (yield* select(getLastLessonIdScheduled))) return;
  // Needed even though new reminders replace old ones: with no lesson to schedule, or a phone that
  // refuses, the old ones would stay.
  yield* call(
    cancelReminders,
    LESSON_REMINDER_DAYS.map((day) => lessonReminderId(day)),
  );
  const reminders = lesson ? LESSON_REMINDER_DAYS.map(buildLessonReminder(hour, minute, lesson)) : [];
  const areHeld = lesson && (yield* call(notificationService.schedule, reminders));
  // Of a lesson that the phone doesn't remind of, it may do so another time.
  yield* put(actions.setLastLessonScheduled(areHeld ? lesson.lessonId : ''));
}

/** What the rooms above know. */
type Surroundings = {
  applicationResume: Creator;
  /** The prizes have been told. */
  prizesArrived: Creator;
  /**
   * True while the prizes are still to come; the saga then waits for `prizesArrived` before it
   * asks `hasPrizes`.
   */
  arePrizesAwaited: (state: RootState) => boolean;
  hasPrizes: (state: RootState) => boolean;
  getPrizeText: PrizeText;
};

/**
 * Takes what it needs to know of the prizes as arguments, so this module doesn't import them.
 */
export const reminderWatchers = (surroundings: Surroundings) => {
  const { applicationResume, prizesArrived, arePrizesAwaited, hasPrizes, getPrizeText } = surroundings;
  function* schedulePrizingRemindersSaga({ payload: { hour, minute } }: At) {
    // After signing in they are still on their way.
    if (yield* select(arePrizesAwaited)) yield* take(prizesArrived);
    // Pairs of index and day: the index makes the id, the day makes the time. The first pair has
    // index 0 and so the id 1000000000.
    const days = [...notificationSettings.prizing.days.entries()];
    if (!(yield* select(hasPrizes))) {
      yield* call(
        cancelReminders,
        days.map(([index]) => prizingReminderId(index)),
      );
      return;
    }
    // Unlike for lessons, the outcome is not awaited or stored, so each run schedules all of them
    // again under the same ids.
    for (const [index, day] of days)
      notificationService.schedule(buildPrizingReminder(day, hour, minute, getPrizeText)(index));
  }

  return function* watchReminders() {
    yield* takeLatest(
      [
        applicationResume,
        lessonActions.updateLessonCompleted,
        sessionActions.sessionLoginSuccess,
        accountSettingsActions.setLanguage,
      ],
      scheduleRemindersSaga,
    );
    // Lessons and prizes are watched separately, so waiting for the prizes doesn't hold up the
    // lesson reminders.
    yield* takeLatest(actions.scheduleLessonNotifications, scheduleLessonRemindersSaga);
    yield* takeLatest(actions.schedulePrizingNotifications, schedulePrizingRemindersSaga);
  };
};
