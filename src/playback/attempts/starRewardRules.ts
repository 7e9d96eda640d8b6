/*
 * Works out from a slide's record whether it offers stars, how many, and whether an answer brings
 * them. The first rule reads the configuration alone; the last one asks it for correct answers,
 * while other game records count by the stars they earned.
 */
import type { PlayerInteraction } from '@slides/messages';

/** The stars of one slide, and how many of them an answer has brought. */
export type StarConfiguration = {
  total: number;
  earned: number;
  lessonId?: string;
  slideId?: string;
  slideName?: string | number;
};

type Rewarded = Pick<PlayerInteraction, 'configuration' | 'correct'> & Partial<PlayerInteraction>;

const isPositive = (value: unknown) => typeof value === 'number' && value > 0;

export const starRewardRules = {
  /** A slide with 0 stars gives none, whatever it weighs. */
  hasReward({ configuration }: Rewarded): boolean {
    const { nb_stars, weighting } = configuration ?? {};
    return isPositive(nb_stars) || (isPositive(weighting) && nb_stars !== 0);
  },

  getStarConfigurationFromInteractionData(record: Rewarded): StarConfiguration {
    const { nb_stars, weighting } = record.configuration ?? {};
    // Zero is tested first because `||` would skip it: 0 stars with weighting 5 stay 0, while
    // missing stars with weighting 5 give 5.
    const total = nb_stars === 0 ? 0 : nb_stars || weighting || 0;
    const earned = record.nb_stars_earned || (record.correct === true ? total : 0);
    return { total, earned, lessonId: record.lesson_id, slideId: record.id, slideName: record.name };
  },

  shouldBeRewarded(record: Rewarded): boolean {
    if (!record.lesson_id) return false;
    if (record.correct === true) return starRewardRules.hasReward(record) && !record.tooSlow;
    return Boolean(record.game) && (record.nb_stars_earned ?? 0) >= 1;
  },
};
