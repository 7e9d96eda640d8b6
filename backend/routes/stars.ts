import { perLearner } from '../learners';
import { learningOf } from '../learning';
import { paths } from '../paths';

/** What was earned before the lessons of this sample, and the day of the last reward. */
const giftsOf = perLearner(({ dailyReward }) => ({ stars: 12, dailyReward, rewardedOn: '' }));

export const routes = paths(({ get, post }) => {
  get('stars', (c) => {
    const learner = c.get('learner');
    const earned = Object.values(learningOf(learner).slides).map(({ earnedStars = 0 }) => earnedStars);
    return { balance: earned.reduce((sum, stars) => sum + stars, giftsOf(learner).stars) };
  });
  post('dailyReward', (c) => {
    const gifts = giftsOf(c.get('learner'));
    const today = new Date().toDateString();
    const stars = gifts.rewardedOn === today ? 0 : (gifts.dailyReward ?? 0);
    gifts.stars += stars;
    gifts.rewardedOn = today;
    return { stars };
  });
});
