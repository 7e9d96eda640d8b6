/*
 * Reads the quiz's state for the screen and works out from availableFrom whether a session can be
 * played now, or in how many days. That answer depends on the clock too, so it can change between
 * two calls while the state stays the same.
 */
import { differenceInMilliseconds } from 'date-fns';
import { weakMapMemoize } from 'reselect';
import type { RootState } from '@/core/store/state';

const SECONDS_PER_SLIDE = 20;
const DAY = 24 * 60 * 60 * 1000;

/** What the back end sends while the learner has answered nothing that could come back. */
const NEVER = '0001-01-01T00:00:00.0000000';

export type BrainBoostAvailability = {
  hasCompletedBoostedSlides: boolean;
  sessionAvailable: boolean;
  daysToNextSession: number;
};

/**
 * Equal values give back the same object, so useSelector sees no change and doesn't render again
 * each time the selector runs.
 */
const availability = weakMapMemoize(
  (hasCompletedBoostedSlides: boolean, sessionAvailable: boolean, daysToNextSession: number) => ({
    hasCompletedBoostedSlides,
    sessionAvailable,
    daysToNextSession,
  }),
);

/** The text is in UTC without saying so. */
export const readUtc = weakMapMemoize((text: string) => new Date(`${text.replace(/Z$/, '')}Z`));

export const brainBoostSelectors = {
  getBrainBoostSessionSlideCount: ({ brainBoost }: RootState) => brainBoost.slideCount,
  /** In seconds. */
  getBrainBoostSessionTime: ({ brainBoost }: RootState) => SECONDS_PER_SLIDE * (brainBoost.slideCount || 0),
  getBrainBoostSessionCourses: ({ brainBoost }: RootState) => brainBoost.courses,
  getBrainBoostIsFetching: ({ brainBoost }: RootState) => brainBoost.isFetching,
  getBrainBoostScore: ({ brainBoost }: RootState) => brainBoost.sessionResults,
  getCompletedSlides: ({ brainBoost }: RootState) => brainBoost.completedSlides,
  getBrainboostToastState: ({ brainBoost }: RootState) => brainBoost.toast,
  getIsBrainBoostSummaryOpen: ({ brainBoost }: RootState) => brainBoost.isBrainBoostSummaryOpen,
  getIsBrainBoostScoreLoading: ({ brainBoost }: RootState) => brainBoost.isLoadingBrainBoostScore,
  getIsBrainBoostAvailable({ brainBoost }: RootState): BrainBoostAvailability {
    const { availableFrom } = brainBoost;
    // Positive while the time is still to come, negative once it has passed, and NaN if the text
    // is no date, which makes no session available.
    const wait = differenceInMilliseconds(readUtc(availableFrom), new Date());
    const hasCompletedBoostedSlides = availableFrom !== NEVER;
    const sessionAvailable = hasCompletedBoostedSlides && wait < 0;
    // Rounded up: 30 hours ahead are 2 days, one hour is 1, and 30 hours ago are -1. NaN and -0
    // become 0.
    const days = Math.ceil(wait / DAY) || 0;
    // A count of 0 without an available session, as when the wait is exactly 0, is given as 1.
    return availability(hasCompletedBoostedSlides, sessionAvailable, days === 0 && !sessionAvailable ? 1 : days);
  },
};
