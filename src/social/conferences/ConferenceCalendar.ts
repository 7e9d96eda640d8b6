/*
 * Puts a session into a calendar. On the web the event becomes iCalendar text that is saved as a
 * file, elsewhere its fields go to the device's calendar plugin.
 */
import { format } from 'date-fns';
import { bridge } from '@/core/device/bridge';
import { platform } from '@/core/device/platform';
import { saveFile } from '@/core/device/saveFile';

export type CalendarEvent = {
  title: string;
  location: string;
  description: string;
  startDate: Date;
  endDate: Date;
};

/**
 * A real line break would end the field, so a backslash and an n take its place. The pair \r\n is
 * tried first, otherwise it would turn into two breaks.
 */
const onOneLine = (text: string) => text.replace(/\r\n|\r|\n/g, '\\n');

/** Without a time zone, calendars take it as local time. */
const localTime = (date: Date) => format(date, "yyyyMMdd'T'HHmmss");

export const toCalendarFile = ({ title, location, description, startDate, endDate }: CalendarEvent): string =>
  [
    'BEGIN:VCALENDAR',
    'VERSION:2.0',
    'BEGIN:VEVENT',
    'CLASS:PUBLIC',
    `DESCRIPTION:${onOneLine(description)}`,
    `DTSTART:${localTime(startDate)}`,
    `DTEND:${localTime(endDate)}`,
    `LOCATION:${onOneLine(location)}`,
    `SUMMARY:${onOneLine(title)}`,
    'END:VEVENT',
    'END:VCALENDAR',
  ].join('\n');

export const ConferenceCalendar = {
  /** A device opens its own screen for a new event. Browsers save a file that calendar programs can open. */
  async createEvent(event: CalendarEvent): Promise<void> {
    if (platform.isWeb()) {
      saveFile(new Blob([toCalendarFile(event)], { type: 'text/csv' }), 'virtual-classroom.ics');
      return;
    }
    const calendar = bridge.plugins?.calendar;
    // In an async method this rejects the promise, so callers learn of it through catch.
    if (!calendar) throw new Error('This device has no calendar service');
    const { title, location, description, startDate, endDate } = event;
    // The plugin reports through callbacks, which settle the promise. Its arguments go by
    // position.
    await new Promise((done, failed) =>
      calendar.createEventInteractively(title, location, description, startDate, endDate, done, failed),
    );
  },
};
