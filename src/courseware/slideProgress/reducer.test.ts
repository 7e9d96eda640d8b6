/*
 * Tests the slide progress slice from two sides. The first test runs a series of actions through
 * the reducer and reads the result with a selector; the second looks at the payload of the success
 * action, where uncounted work has already been merged in.
 */
import { expect, test } from 'vitest';
import { leaveUncounted } from '@/core/testing/leaveUncounted';
import { starRewardActions } from '@/courseware/lessons/starRewards';
import { slideProgressActions } from './actions';
import { slideProgressReducer } from './reducer';
import { slideProgressSelectors } from './selectors';
import { initialSlideProgressState } from './state';

const star = (stars: number) => starRewardActions.rewardStarsFromSlide('c', 'a', 's1', stars, stars, stars);

test('a lesson’s slides gather stars and the states of their engines', () => {
  const items = [{ lessonId: 'b', slideId: 's1', earnedStars: 4 }];
  // Lesson a was asked for, but the reply has no item of it, so the reducer leaves what was
  // gathered before. Only lesson b is written by the fetch.
  const slideProgress = [
    star(2),
    star(1),
    slideProgressActions.updateSlideState('a', 's1', { asked: [3] }),
    slideProgressActions.updateSlideState('a', 's2', 'seen'),
    slideProgressActions.fetchSlidesProgressSuccess({ lessonIds: ['a', 'b'] }, { totalCount: 1, items }),
  ].reduce(slideProgressReducer, initialSlideProgressState);
  // The two rewards for s1 add up to 2 + 1 = 3. Slide s2 came into being through its engine state
  // alone, so it starts with 0 stars, and the total of lesson a counts both slides.
  expect(slideProgress).toEqual({
    a: {
      totalCount: 2,
      items: {
        s1: { lessonId: 'a', slideId: 's1', earnedStars: 3, contentEngineState: { asked: [3] } },
        s2: { lessonId: 'a', slideId: 's2', earnedStars: 0, contentEngineState: 'seen' },
      },
    },
    b: { totalCount: 1, items: { s1: items[0] } },
  });
  const states = slideProgressSelectors.getSlideContentEngineStates('a')({ slideProgress });
  expect(states).toEqual({ s1: { asked: [3] }, s2: 'seen' });
});

test('what the back end has not heard of yet stays earned and remembered', () => {
  const answer = (id: string, earned: number, more = {}) => ({
    ...{ type: 'slide', is_lesson: true, lesson_id: 'a', id, correct: earned > 0, configuration: { nb_stars: 2 } },
    ...{ starsRewarded: { earned }, ...more },
  });
  // Slide s3 was answered too slowly and s4 belongs to a quiz, so neither may appear. The wrong
  // second answer to s2 must not lower its 2 stars.
  leaveUncounted([
    ...[answer('s1', 1), answer('s2', 2), answer('s2', 0)],
    ...[answer('s3', 2, { tooSlow: true }), answer('s4', 2, { is_lesson: undefined, quiz_id: 'q' })],
    { type: 'slide-state', newStates: [{ lessonId: 'a', slideId: 's1', state: 'half done' }] },
  ]);
  const items = [{ lessonId: 'a', slideId: 's1', earnedStars: 3 }];
  const { payload } = slideProgressActions.fetchSlidesProgressSuccess({ lessonIds: ['a'] }, { totalCount: 1, items });
  // The 3 stars that the back end knows for s1 outweigh the 1 that is waiting. The total rises
  // from 1 to 2 because the reply did not list s2.
  expect(payload).toEqual({
    totalCount: 2,
    items: [
      { lessonId: 'a', slideId: 's1', earnedStars: 3, contentEngineState: 'half done' },
      { lessonId: 'a', slideId: 's2', earnedStars: 2 },
    ],
  });
});
