/*
 * Stores slide progress by lesson and slide. Fetched replies replace the lessons they mention, a
 * recalled lesson only fills a gap, and rewards and engine states change single slides through
 * itemOf, which creates the entries they need.
 */
import { createReducer } from '@reduxjs/toolkit';
import { lessonActions } from '@/courseware/lessons/actions';
import { starRewardActions } from '@/courseware/lessons/starRewards';
import { slideProgressActions } from './actions';
import { initialSlideProgressState, type SlideProgressItem, type SlideProgressState } from './state';

/** The slide's item, made when there is none yet. */
function itemOf(state: SlideProgressState, lessonId: string, slideId: string): SlideProgressItem {
  state[lessonId] ??= { totalCount: 0, items: {} };
  const lesson = state[lessonId];
  // This must come before the item is made, since a missing item is the sign that the total has to
  // grow.
  if (!lesson.items[slideId]) lesson.totalCount += 1;
  lesson.items[slideId] ??= { earnedStars: 0, lessonId, slideId };
  return lesson.items[slideId];
}

export const slideProgressReducer = createReducer(initialSlideProgressState, (on) => {
  on.addCase(slideProgressActions.fetchSlidesProgressSuccess, (state, { payload: { totalCount, items } }) => {
    // The lessons are emptied in a pass of their own. Emptying them while the items are stored
    // would leave only the last slide of each lesson. Lessons without an item in the reply keep
    // their state.
    for (const { lessonId } of items) state[lessonId] = { totalCount, items: {} };
    for (const item of items) Object.assign(state[item.lessonId]?.items ?? {}, { [item.slideId]: item });
  });
  on.addCase(lessonActions.recallLesson, (state, { payload: { lessonId, slideProgress } }) => {
    const { totalCount, items } = slideProgress;
    // A lesson already in the store wins over the recalled copy, and a copy with a total of 0
    // creates no entry.
    if (totalCount)
      state[lessonId] ??= { totalCount, items: Object.fromEntries(items.map((item) => [item.slideId, item])) };
  });
  on.addCase(slideProgressActions.updateSlideState, (state, { payload: { lessonId, slideId, slideState } }) => {
    itemOf(state, lessonId, slideId).contentEngineState = slideState;
  });
  on.addCase(starRewardActions.rewardStarsFromSlide, (state, { payload: { lessonId, slideId, stars } }) => {
    const item = itemOf(state, lessonId, slideId);
    item.earnedStars = (item.earnedStars ?? 0) + stars;
  });
});
