/*
 * Lets signed-in learners link a second account, switch to it, change their picture or password,
 * and remove themselves. Linking asks for the other account's password and writes the link on both
 * sides; switching later relies on that link and asks for no password. The handlers change the
 * learner's record directly, after their checks have passed.
 */
import { readBody, withTexts } from '../body';
import { findLearner, type Learner, loginTokens, removeLearner } from '../learners';
import { paths } from '../paths';
import { refusal } from '../refusal';
import { checkNewPassword } from './registration';

/** Each account names the other. */
function link({ user }: Learner, { user: other }: Learner): void {
  const { id: userId, name: userName, applicationName } = other;
  // Drops an earlier entry for the same account before adding the new one, so linking twice leaves
  // one entry with the current names.
  const others = user.accounts.filter((account) => account.userId !== userId);
  user.accounts = [...others, { userId, userName, applicationName }];
}

/** What learners do with their own account. */
export const routes = paths(({ post, patch, delete: remove }) => {
  post('api/accounts/link-account', async (c) => {
    const { login, password } = await readBody(c, withTexts('login', 'password'));
    const learner = c.get('learner');
    const other = findLearner(login);
    // An unknown name, the learner's own account and a wrong password get the same answer, so the
    // reply does not tell them apart.
    if (!other || other === learner || other.password !== password) {
      throw refusal(401, 'InvalidCredentials', 'Wrong name or password.');
    }
    link(learner, other);
    link(other, learner);
    return {};
  });

  post('api/accounts/switch-account', async (c) => {
    const { otherUserId } = await readBody(c, withTexts('otherUserId'));
    // Searches the learner's own links, so an id that was never linked ends in the 404 below. So
    // does a link whose learner can no longer be found.
    const account = c.get('learner').user.accounts.find(({ userId }) => userId === otherUserId);
    const other = account && findLearner(account.userName);
    if (!other) throw refusal(404, 'NotSpecified', 'No such linked account.');
    return { tokens: loginTokens(other) };
  });

  patch('api/users/me/avatar', async (c) => {
    const { avatarUrl } = await readBody(c, withTexts('avatarUrl'));
    c.get('learner').user.avatarUrl = avatarUrl;
    return {};
  });

  post('api/users/changePassword', async (c) => {
    const body = await readBody(c, withTexts('userName', 'oldPassword', 'newPassword', 'confirmNewPassword'));
    const learner = c.get('learner');
    // Compares the learner found, not the text, so an unknown name is refused as well.
    if (findLearner(body.userName) !== learner) throw refusal(403, 'NotSpecified', 'That is not you.');
    // A 401 would end the session.
    if (learner.password !== body.oldPassword) throw refusal(400, 'InvalidPassword', 'Wrong password.');
    if (body.newPassword !== body.confirmNewPassword) throw refusal(400, 'NotSpecified', 'The passwords differ.');
    // Its result is not used, so it can stop the change just by throwing. It must stay above the
    // assignment, or a refused password would already be in place.
    checkNewPassword(body.newPassword);
    learner.password = body.newPassword;
    return null;
  });

  // `delete` is a reserved word in JavaScript, hence the other name for the method.
  remove('api/users', (c) => {
    removeLearner(c.get('learner'));
    return {};
  });
});
