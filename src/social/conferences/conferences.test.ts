import { expect, test } from 'vitest';
import { toCalendarFile } from './ConferenceCalendar';
import { looksLikeUrl } from './looksLikeUrl';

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
