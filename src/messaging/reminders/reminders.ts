import { appConfig } from '@/core/config/appConfig';
import { notificationSettings, type ReminderNotification } from '@/core/device/notificationService';
import { addDays } from '@/core/utilities';
import { lessonHelpers } from '@/courseware/lessons/helpers';
import type { UpcomingLessonNotification } from './state';

export const DEFAULT_REMINDER_TIME = '9:00';
export const LESSON_REMINDER_DAYS = notificationSettings.content.days;

/** "9:00" as [9, 0]. What is no time of day stands for the usual one. */
export function parseReminderTime(setting: unknown): [hour: number, minute: number] {
  const [hour = '', minute = ''] = String(setting).split(':');
  const isTime = /^\d+$/.test(hour) && /^\d+$/.test(minute) && Number(hour) < 24 && Number(minute) < 60;
  return isTime ? [Number(hour), Number(minute)] : parseReminderTime(DEFAULT_REMINDER_TIME);
}

// The ids are the same on every run: new reminders take the place of the old ones.
export const lessonReminderId = (day: number, factor = 7) => factor * day;
export const prizingReminderId = (index: number) => Number(`100000000${index}`);

/** For trying them out, the days until a reminder can be as short as minutes. */
function reminderTime(day: number, hour: number, minute: number): Date {
  const now = new Date();
  if (appConfig.IS_FAST_FORWARD_LOCAL_NOTIFICATIONS) return new Date(now.getTime() + day * 60_000);
  const time = addDays(now, day);
  time.setHours(hour, minute);
  return time;
}

export const buildLessonReminder =
  (hour: number, minute: number, { lessonId, lessonTitle }: UpcomingLessonNotification) =>
  (day: number): ReminderNotification => {
    const at = reminderTime(day, hour, minute);
    at.setSeconds(0, 0);
    return {
      id: lessonReminderId(day),
      at,
      title: lessonHelpers.getNotificationTitle(),
      text: lessonHelpers.getNotificationMessage(lessonTitle),
      data: { type: 'content', lessonId },
    };
  };

/** What a reminder at this time says of the prizes. */
export type PrizeText = (when: { nextTime: Date }) => { title: string; text: string } | undefined;

export const buildPrizingReminder =
  (day: number, hour: number, minute: number, getText: PrizeText) =>
  (index: number): ReminderNotification => {
    const at = reminderTime(day, hour, minute);
    return {
      id: prizingReminderId(index),
      trigger: { at },
      ...getText({ nextTime: at }),
      data: { type: 'prizing' },
    };
  };
