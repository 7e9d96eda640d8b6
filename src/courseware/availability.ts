import { endOfDay, parseISO, startOfDay } from 'date-fns';
import { platform } from '@/core/device/platform';
import { removeUtcOffset } from '@/core/utilities';

type DateText = string | null;

export const isAvailableForPlatform = (
  item: { platformsAvailable?: string[] } | undefined,
  platformName = platform.get(),
): boolean => Boolean(item && (!item.platformsAvailable?.length || item.platformsAvailable.includes(platformName)));

/** A learner's whole first day to the whole last one, wherever they are. */
function isNowWithin(start?: DateText, end?: DateText): boolean {
  const now = new Date();
  const read = (date?: DateText) => (date ? parseISO(removeUtcOffset(date)) : now);
  return now > startOfDay(read(start)) && now < endOfDay(read(end));
}

export const isInAvailableDates = (start?: DateText, end?: DateText): boolean =>
  !start || !end || isNowWithin(start, end);

/** A course without an end is open from the beginning. */
export const isCourseInAvailableDates = (start?: DateText, end?: DateText): boolean => !end || isNowWithin(start, end);
