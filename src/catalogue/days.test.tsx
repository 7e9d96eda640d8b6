/*
 * Checks that a due date means the calendar day that is written, whatever the learner's time zone
 * and however the date is spelled. For each moment it reads the due date chip, the mandatory label
 * and the lock message, which have to agree. Time zone and clock are both faked, and the zone has
 * to be set first.
 */
import { plainText } from '@slides/text';
import { render } from '@testing-library/react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { lessonSelectors } from '@/courseware/lessons/selectors';
import type { LessonSummary } from '@/courseware/lessons/state';
import { explainLockedLesson } from '@/courseware/lockedDialog/reasons';
import { stateWith } from '@/courseware/testing';
import { dueDateChip, isOverdue } from './cards/dueDate';
import { MandatoryLabel } from './course/CourseLessonCard';

// Only `Date` is faked, so timers keep running for the rendering.
beforeEach(() => void vi.useFakeTimers({ toFake: ['Date'] }));
afterEach(() => vi.unstubAllEnvs());

/**
 * In December these run from UTC-10 to UTC+13. Midnight UTC on the 25th is still the 24th in
 * Honolulu, and 23:59 UTC is already the 26th in Auckland, so reading the dates as instants would
 * show the wrong day.
 */
const zones = ['Pacific/Honolulu', 'America/New_York', 'Europe/Berlin', 'Pacific/Auckland'];
const written = ['2026-12-25', '2026-12-25T00:00:00Z', '2026-12-25T00:00:00+00:00', '2026-12-25T23:59:59.9990000Z'];

/** What learners read of something that is due, and of a lesson that is open, on that day alone. */
function read(date: string) {
  const { textContent } = render(
    <MandatoryLabel data={{ isMandatory: true, date, isOverdue: isOverdue(date, Date.now()) }} />,
  ).container;
  // Start and end are the same date, so the lesson is open for just that day.
  const lesson = {
    typeName: 'LessonSummary',
    lessonId: 'a',
    planning: { startDateTime: date, endDateTime: date },
  } as LessonSummary;
  const isOpen = lessonSelectors.isLessonAvailable(lesson, stateWith());
  // An open lesson has no reason to explain, so an empty string stands for "not locked".
  const lock = isOpen ? '' : plainText(explainLockedLesson(lesson, stateWith()).contentText);
  return [dueDateChip(date, Date.now()).date, textContent, lock];
}

test.each([
  [
    'the evening before',
    [24, 23, 59],
    'Mandatory25 Dec',
    'This lesson will be available on Friday, December 25th, 2026.',
  ],
  ['its first minute', [25, 0, 0], 'Mandatory25 Dec', ''],
  ['its last minute', [25, 23, 59], 'Mandatory25 Dec', ''],
  ['the next morning', [26, 0, 1], 'MandatoryOverdue (25 Dec)', 'This lesson expired on Friday, December 25th, 2026.'],
] as const)('a day is the one that is written, wherever the learner is: %s', (_, [day, hours, minutes], due, lock) => {
  // Four zones and four spellings make 16 checks for each case.
  for (const zone of zones) {
    vi.stubEnv('TZ', zone);
    // Month 11 is December. The constructor works in local time, so the zone has to be stubbed
    // before this line.
    vi.setSystemTime(new Date(2026, 11, day, hours, minutes));
    // Zone and date are part of the compared array so that a failure names the combination.
    for (const date of written) expect([zone, date, ...read(date)]).toEqual([zone, date, 'Dec 25', due, lock]);
  }
});
