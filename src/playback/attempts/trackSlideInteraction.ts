import type { LessonUserState, PlayerInteraction } from '@slides/messages';
import { AppEventBus } from '@/core/eventBus';
import { __store } from '@/core/store/createAppStore';
import { interactionTracker } from '@/core/tracking/interactionTracker';
import { slideProgressActions } from '@/courseware/slideProgress/actions';
import { starRewardRules } from './starRewardRules';

/** What a slide reports, with the lesson or quiz that it belongs to. */
export type SlideInteractionRecord = {
  type: 'slide';
  lesson_id?: string;
  course_id?: string;
  [field: string]: unknown;
};

/** The engines of a lesson keep what they need here and in the back end. */
function trackSlideStates({ state, lesson_id: lessonId = '', course_id: courseId }: SlideInteractionRecord): void {
  const newStates = Object.entries(state as LessonUserState['state']).map(([slideId, slideState]) => {
    __store.dispatch(slideProgressActions.updateSlideState(lessonId, slideId, slideState));
    return { slideId, state: slideState, lessonId, courseId };
  });
  interactionTracker.trackInteraction({ newStates, type: 'slide-state' });
}

/** Keeps what a learner did on a slide, and tells of stars that it may bring. */
export function trackSlideInteraction(record: SlideInteractionRecord): string | undefined {
  if (record.isLessonUserState) {
    trackSlideStates(record);
    return undefined;
  }
  const interaction = record as unknown as PlayerInteraction;
  if (!starRewardRules.hasReward(interaction)) return interactionTracker.trackInteraction(record);
  const starsRewarded = starRewardRules.getStarConfigurationFromInteractionData(interaction);
  const rewarded = { ...record, starsRewarded };
  if (starRewardRules.shouldBeRewarded(interaction)) AppEventBus.emit('star', rewarded);
  return interactionTracker.trackInteraction(rewarded);
}
