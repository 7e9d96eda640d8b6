/*
 * Turns one interaction into points on the scale of its slide's weight. Callers get the weight
 * from getSlideWeight and hand it to calculate, which picks a rule by the keys of the interaction.
 * Nothing is stored between calls.
 */
import type { Slide } from '@slides/lesson';
import type { PlayerInteraction } from '@slides/messages';
import { expandedSlideCount } from '@slides/numbering';
import { Monitoring } from '@/core/monitoring/monitoring';

type Rule = (interaction: PlayerInteraction, weight: number) => number;

/** How much of a slide's weight the learner has earned. */
export const ScoreCalculator = {
  /** The slide's kind shows in its record, by whichever of these comes first. */
  calculate(interaction: PlayerInteraction, weight: number): number {
    // The interaction's own key order decides, and a key counts whatever its value: correct: null
    // still selects getSlideScore.
    const key = Object.keys(interaction).find((name) => Object.hasOwn(rules, name));
    const rule = key ? rules[key] : undefined;
    if (rule) return rule(interaction, weight);
    Monitoring.captureEvent('Calculating interaction that doesnt match dictionary', 'error', { interaction, weight });
    return 0;
  },

  /** A question pool that has nothing to ask costs nobody a point. */
  getSlideWeight(slide: Slide): number {
    const { weighting, nb_stars } = slide.data.challenge_configuration ?? {};
    // A weighting of 0 falls through to the stars, so 0 with 2 stars weighs 2.
    return expandedSlideCount(slide) ? weighting || nb_stars || 0 : 0;
  },

  getSlideScore: ({ correct }: PlayerInteraction, weight: number): number => (correct === true ? weight : 0),

  getPackageScore({ score }: PlayerInteraction, weight: number): number {
    // Objects, null and missing scores become NaN and earn 0; a share of 0.5 at weight 2 earns 1.
    const share = typeof score === 'object' ? Number.NaN : Number(score ?? Number.NaN);
    return Number.isFinite(share) ? weight * share : 0;
  },

  getGameScore({ score, slideData }: PlayerInteraction, weight: number): number {
    const range = (slideData?.game as { stars?: { min?: number; max?: number } } | undefined)?.stars;
    if (!weight || !score || !slideData?.game) return 0;
    const { min = 0, max = 0 } = range ?? {};
    const total = typeof score === 'object' ? (score.total ?? 0) : 0;
    if (total < min) return 0;
    if (total >= max && total !== 0) return weight;
    // Linear between the bounds: 20 points in a range of 10 to 50 at weight 4 earn 4 * 10 / 40 =
    // 1. If both bounds are 0, the 1 avoids 0 / 0.
    return (weight * (total - min)) / (max - min || 1);
  },
};

const rules: Record<string, Rule> = {
  correct: ScoreCalculator.getSlideScore,
  questionPoolAttempt: ScoreCalculator.getPackageScore,
  isScormAttempt: ScoreCalculator.getPackageScore,
  isAiccAttempt: ScoreCalculator.getPackageScore,
  game: ScoreCalculator.getGameScore,
};
