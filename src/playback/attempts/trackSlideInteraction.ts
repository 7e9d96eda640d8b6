/*
 * Passes records of what happened on slides to the interaction tracker, on one of two paths. Slide
 * states are written to the store first, then tracked together, and answers that are strings also
 * go to `UnsentWords`. Records of slides that offer stars gain a `starsRewarded` part, and those
 * that deserve them are announced as a `star` event before they are tracked; surveys and the rest
 * pass unchanged.
 */
import { type LessonUserState, placeOfAnswer } from '@slides/messages';
import { AppEventBus } from '@/core/eventBus';
import { __store } from '@/core/store/createAppStore';
import { interactionTracker } from '@/core/tracking/interactionTracker';
import type { LessonRun, SlideRecord, StarConfiguration } from '@/core/tracking/records';
import { slideProgressActions } from '@/courseware/slideProgress/actions';
import { slideProgressSelectors } from '@/courseware/slideProgress/selectors';
import { starRewardRules } from '@/courseware/slideProgress/starRewardRules';
import { UnsentWords } from '../player/UnsentWords';

declare module '@/core/eventBus' {
  interface AppEvents {
    /** An answer that may bring stars. */
    star: SlideRecord & { starsRewarded: StarConfiguration };
  }
}

/** The engines of a lesson keep what they need here and in the back end. */
function trackSlideStates({ state, lesson_id: lessonId, course_id: courseId }: LessonUserState & LessonRun): void {
  // Must be read before the dispatches below, so that `local` carries the earlier states of just
  // the slides in this record, with undefined for one that has none.
  const known = slideProgressSelectors.getSlideContentEngineStates(lessonId)(__store.getState());
  const local = Object.fromEntries(Object.keys(state).map((slideId) => [slideId, known[slideId]]));
  const newStates = Object.entries(state).map(([slideId, slideState]) => {
    __store.dispatch(slideProgressActions.updateSlideState(lessonId, slideId, slideState));
    return { slideId, state: slideState, lessonId, courseId };
  });
  interactionTracker.trackInteraction({ newStates, type: 'slide-state', local });
  const unsentWords = new UnsentWords(lessonId);
  for (const [slideId, answer] of Object.entries(state))
    if (typeof answer === 'string') unsentWords.taken(placeOfAnswer(slideId), answer);
}

/** Keeps what a learner did on a slide, and tells of stars that it may bring. */
export function trackSlideInteraction(record: SlideRecord | (LessonUserState & LessonRun)): string | undefined {
  if ('isLessonUserState' in record) {
    trackSlideStates(record);
    return undefined;
  }
  if ('survey' in record || !starRewardRules.hasReward(record)) return interactionTracker.trackInteraction(record);
  const starsRewarded = starRewardRules.getStarConfigurationFromInteractionData(record);
  const rewarded = { ...record, starsRewarded };
  // A wrong answer for 3 stars, outside a game, sends no event but is still tracked with total 3
  // and earned 0.
  if (starRewardRules.shouldBeRewarded(record)) AppEventBus.emit('star', rewarded);
  return interactionTracker.trackInteraction(rewarded);
}
