/*
 * Judges a due date by whole days: the due day counts until its last moment, and a missing date is
 * neither soon nor overdue.
 */
import { endOfDay, subDays } from 'date-fns';
import { readDay } from '@/core/clock';
import { formatDate } from '@/core/texts/dates';

const lastMomentOf = (date: string) => endOfDay(readDay(date));

/**
 * Something due on 1 March is overdue from midnight on 2 March.
 */
export const isOverdue = (date: string | undefined, now: number): boolean =>
  Boolean(date) && now > lastMomentOf(date as string).getTime();

/** From the thirteenth day before the due day on. */
export const isDueSoon = (date: string | undefined, now: number): boolean =>
  Boolean(date) && now > subDays(lastMomentOf(date as string), 14).getTime();

export const dueDateChip = (date: string, now: number) => ({
  status: isOverdue(date, now) || isDueSoon(date, now) ? ('negative' as const) : ('default' as const),
  date: formatDate(readDay(date), 'MMM d'),
});
