import { actionCreator } from '@/core/store/actions';

/** Stars that the learner has just earned on a slide, and what the player shows beside them. */
export type StarReward = {
  stars: number;
  courseId: string;
  lessonId: string;
  slideId: string;
  starsScored: number;
  totalStars: number;
};

export const starRewardActions = {
  rewardStarsFromSlide: actionCreator(
    'REWARD_STARS_FROM_SLIDE',
    (
      courseId: string,
      lessonId: string,
      slideId: string,
      stars: number,
      starsScored: number,
      totalStars: number,
    ): StarReward => ({ stars, courseId, lessonId, slideId, starsScored, totalStars }),
  ),
};
