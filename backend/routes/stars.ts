/*
 * Tells a learner's balance and gives out the daily reward. Asking again on the same day adds 0,
 * because the day is stored at the first call.
 */
import { paths } from '../paths';
import { balanceOf, giftsOf } from '../stars';

export const routes = paths(({ get, post }) => {
  get('stars', (c) => ({ balance: balanceOf(c.get('learner')) }));
  post('dailyReward', (c) => {
    const learner = c.get('learner');
    const gifts = giftsOf(learner);
    const today = new Date().toDateString();
    const stars = gifts.rewardedOn === today ? 0 : (learner.dailyReward ?? 0);
    gifts.stars += stars;
    gifts.rewardedOn = today;
    return { stars };
  });
});
