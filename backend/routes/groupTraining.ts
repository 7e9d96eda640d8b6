/*
 * Accepts a request only when its body names the learner who sends it, and stores nothing.
 */
import { readBody, withTexts } from '../body';
import { paths } from '../paths';
import { refusal } from '../refusal';

export const routes = paths(({ post }) => {
  post('groupTrainingSession', async (c) => {
    const { appUserId } = await readBody(c, withTexts('appUserId'));
    if (appUserId !== c.get('learner').user.id) throw refusal(403, 'NotSpecified', 'That is not you.');
    return {};
  });
});
