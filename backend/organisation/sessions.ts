/*
 * Supplies sample live sessions whose times are offsets from the present, so that they keep their
 * place before, during or after now without edited dates. The offsets are worked out once, when
 * the module loads, so the sessions grow older for as long as the process runs.
 */
import type { Conference } from '@/social/conferences/state';
import { daysFromNow } from './days';

/**
 * Picked from the app's own type, so a renamed or changed field there shows up here as a type
 * error.
 */
type SampleSession = Pick<Conference, 'title' | 'description' | 'startDate' | 'endDate' | 'link' | 'recordingLink'>;

/**
 * Offsets count in days, so an hour is a fraction of one: `2 + HOUR / 2` is half an hour after the
 * two-day mark, and `-HOUR` is an hour ago.
 */
const HOUR = 1 / 24;

/** The live sessions of the organisation, by id: one before its time, one that runs, one that is over, one at a place. */
export const sessions: Record<string, SampleSession> = {
  'ask-the-fire-warden': {
    title: 'Ask the fire warden',
    description: 'Half an hour with Marek.\nBring the question that nobody dares to ask.',
    startDate: daysFromNow(2),
    endDate: daysFromNow(2 + HOUR / 2),
    link: 'https://meet.example.com/fire-warden-and-everybody-who-wants-to-know',
  },
  'open-counter': {
    title: 'The open counter',
    description: 'Come in whenever you like, we are here all day.',
    startDate: daysFromNow(-HOUR),
    endDate: daysFromNow(1),
    link: 'https://meet.example.com/open-counter',
  },
  'summer-in-review': {
    title: 'What the summer taught us',
    description: '',
    startDate: daysFromNow(-9),
    endDate: daysFromNow(-9 + HOUR),
    link: 'https://meet.example.com/summer',
    recordingLink: 'https://video.example.com/summer',
  },
  'tea-round': {
    title: 'Tea with the night shift',
    description: 'No slides, only biscuits.',
    startDate: daysFromNow(5),
    endDate: daysFromNow(5 + HOUR),
    link: 'Staff kitchen, second floor. Take the back stairs, the lift is being checked.',
  },
};
