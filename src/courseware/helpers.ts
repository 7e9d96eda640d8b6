/*
 * Bundles availability rules and style builders from their own modules with two small functions
 * for collections and durations.
 */
import { removeUtcOffset } from '@/core/utilities';
import { isAvailableForPlatform, isCourseInAvailableDates, isInAvailableDates } from './availability';
import type { CourseCollection } from './collections/state';
import {
  getBrandingStyleObject,
  getCourseStyleObject,
  getCSSProp,
  getLessonStyleObject,
  preProcessBrandingImage,
} from './styles';

const twoDigits = (value: number) => String(value).padStart(2, '0');

/** What screens and rules ask of any kind of courseware. */
export const coursewareHelpers = {
  isAvailableForPlatform,
  isInAvailableDates,
  isCourseInAvailableDates,
  getBrandingStyleObject,
  getCourseStyleObject,
  getLessonStyleObject,
  getCSSProp,
  preProcessBrandingImage,
  removeUtcOffset,
  // Two courses are enough for true, even where `isManual` is missing; a single course needs the
  // flag.
  isManualCourseCollection: ({ isManual, numberOfCourse }: CourseCollection) => Boolean(isManual) || numberOfCourse > 1,

  /** As a clock shows it: "1:05", "1:00:05". */
  formatSeconds(duration: number): string {
    // 3605 gives hour 1, minute 60 % 60 = 0 and second 5: "1:00:05". For 65 the hour is 0 and is
    // left out, so the minute stays unpadded: "1:05".
    const hours = Math.floor(duration / 3600) % 24;
    const minutes = Math.floor(duration / 60) % 60;
    const seconds = twoDigits(Math.floor(duration) % 60);
    return hours ? `${hours}:${twoDigits(minutes)}:${seconds}` : `${minutes}:${seconds}`;
  },
};
