import { type Learner, perLearner } from './learners';
import { learningOf } from './learning';
import { refusal } from './refusal';

/** What was earned before the lessons of this sample, less what was spent; and the day of the last reward. */
export const giftsOf = perLearner(() => ({ stars: 12, rewardedOn: '' }));

export function balanceOf(learner: Learner): number {
  const earned = Object.values(learningOf(learner).slides).map(({ earnedStars = 0 }) => earnedStars);
  return earned.reduce((sum, stars) => sum + stars, giftsOf(learner).stars);
}

export function spendStars(learner: Learner, stars: number): void {
  if (balanceOf(learner) < stars) throw refusal(400, 'NotSpecified', 'There are not enough stars.');
  giftsOf(learner).stars -= stars;
}
