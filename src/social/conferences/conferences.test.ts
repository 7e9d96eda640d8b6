/*
 * Checks which texts count as an address to join, which course the home screen speaks of, and how
 * a calendar file is written. Everything runs on plain functions and a state built by hand,
 * without drawing a component.
 */
import { expect, test } from 'vitest';
import type { RootState } from '@/core/store/state';
import { stateWith } from '@/courseware/testing';
import { toCalendarFile } from './ConferenceCalendar';
import { looksLikeUrl } from './looksLikeUrl';
import { conferenceSelectors } from './selectors';

// An address may lack its scheme, but other schemes than https are turned down here, and so is a
// capital letter in the host.
test.each([
  ['https://www.meet.example.com:8080/room?id=1', true],
  ['meet-now.example.com', true],
  ['https://Meet.example.com', false],
  ['Staff kitchen, second floor', false],
  ['javascript:alert(1)', false],
  ['ftp://meet.example.com', false],
])('"%s" can be joined: %s', (text, isAddress) => {
  expect(looksLikeUrl(text)).toBe(isAddress);
});

// Only the first session counts. If its course is locked, the answer is undefined, even though the
// second course is open.
test.each([
  ['the next session', ['open', 'locked'], 'open'],
  ['no later one, where the next is in a locked course', ['locked', 'open'], undefined],
])('home tells of %s', (_, upcoming, told) => {
  const courses = Object.fromEntries(['open', 'locked'].map((id) => [id, { id }]));
  const coursesProgress = {
    open: { courseId: 'open', unlocked: true },
    locked: { courseId: 'locked', unlocked: false },
  };
  // The casts let through records that have just a few of their fields.
  const state = stateWith({ courses: { courses, coursesProgress } as never });
  const conferences = { upcoming: { items: upcoming.map((courseId) => ({ courseId })) } };
  const withSessions = { ...state, courseware: { ...state.courseware, conferences } } as unknown as RootState;
  expect(conferenceSelectors.getUpcomingCourse(withSessions)?.id).toBe(told);
});

// The dates are made and written in local time, so the result is the same in any time zone. Month
// 0 is January, and 9:03 is padded to 090300. All three kinds of line break occur.
test('a calendar file has one line for each field, in local time', () => {
  const event = {
    title: 'Ask\nMarek',
    description: 'First\r\nsecond\rthird',
    location: 'Kitchen\nupstairs',
    startDate: new Date(2026, 0, 5, 9, 3),
    endDate: new Date(2026, 0, 5, 14, 30, 9),
  };
  expect(toCalendarFile(event)).toBe(
    [
      'BEGIN:VCALENDAR',
      'VERSION:2.0',
      'BEGIN:VEVENT',
      'CLASS:PUBLIC',
      'DESCRIPTION:First\\nsecond\\nthird',
      'DTSTART:20260105T090300',
      'DTEND:20260105T143009',
      'LOCATION:Kitchen\\nupstairs',
      'SUMMARY:Ask\\nMarek',
      'END:VEVENT',
      'END:VCALENDAR',
    ].join('\n'),
  );
});
