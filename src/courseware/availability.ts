import { formatISO } from 'date-fns';
import { platform } from '@/core/device/platform';

type DateText = string | null;

export const isAvailableForPlatform = (
  item: { platformsAvailable?: string[] } | undefined,
  platformName = platform.get(),
): boolean => Boolean(item && (!item.platformsAvailable?.length || item.platformsAvailable.includes(platformName)));

/** From the first day to the last one, both whole, wherever the learner is: a window's dates have no time zone. */
function isTodayWithin(start?: DateText, end?: DateText): boolean {
  const today = formatISO(new Date(), { representation: 'date' });
  const dayOf = (date?: DateText) => date?.slice(0, today.length) || today;
  return dayOf(start) <= today && today <= dayOf(end);
}

/** On the last day it is still there. */
export const isOver = (end?: DateText): boolean => !isTodayWithin(undefined, end);

export const isInAvailableDates = (start?: DateText, end?: DateText): boolean =>
  !start || !end || isTodayWithin(start, end);

/** A course without an end is open from the beginning. */
export const isCourseInAvailableDates = (start?: DateText, end?: DateText): boolean =>
  !end || isTodayWithin(start, end);
