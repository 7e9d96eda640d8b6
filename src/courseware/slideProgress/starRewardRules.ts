/*
 * Decides whether an answer earns stars and how many. Correct answers depend on the slide's
 * configuration and on speed, others on a score that the activity brings along.
 */
import { starsOf } from '@slides/lesson';
import type { PlayerInteraction } from '@slides/messages';
import type { StarConfiguration } from '@/core/tracking/records';

type Answer = Omit<PlayerInteraction, 'type'>;

/** Games, question pools and packages say how many stars their score is worth. */
const hasOwnScore = ({ game, questionPoolAttempt, isScormAttempt, isAiccAttempt }: Answer) =>
  Boolean(game || questionPoolAttempt || isScormAttempt || isAiccAttempt);

const isPositive = (value: unknown) => typeof value === 'number' && value > 0;

export const starRewardRules = {
  /** `weighting` counts only where the slide doesn't set `nb_stars` to 0. */
  hasReward({ configuration }: Answer): boolean {
    // With `weighting` 5 and no `nb_stars` there is a reward; with `weighting` 5 and `nb_stars` 0
    // there is none.
    const { nb_stars, weighting } = configuration ?? {};
    return isPositive(nb_stars) || (isPositive(weighting) && nb_stars !== 0);
  },

  getStarConfigurationFromInteractionData(answer: Answer): StarConfiguration {
    const total = starsOf(answer.configuration);
    // A reported number of 0 is treated like a missing one: a correct answer then earns the total,
    // any other answer 0.
    const earned = answer.nb_stars_earned || (answer.correct === true ? total : 0);
    return { total, earned, lessonId: answer.lesson_id, slideId: answer.id, slideName: answer.name };
  },

  shouldBeRewarded(answer: Answer): boolean {
    if (!answer.lesson_id) return false;
    // A correct answer is settled here, so one that is too slow gets nothing even if it brings its
    // own score.
    if (answer.correct === true) return starRewardRules.hasReward(answer) && !answer.tooSlow;
    return hasOwnScore(answer) && (answer.nb_stars_earned ?? 0) >= 1;
  },
};
