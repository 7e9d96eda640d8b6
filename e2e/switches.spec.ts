import { enter, expect, test } from './fixtures';

test('an unverified learner leaves the device to others, by a link of theirs or by signing out', async ({
  page,
  backend,
  signIn,
}) => {
  const ben = await backend.addLearner({ like: 'ben@example.com' });
  const unverified = { user: { invitationStatus: 'pending' } };
  await signIn(unverified);
  await page.goto('/login');
  await expect(page).toHaveURL('/user-not-verified');
  await page.goto(`/sso-login?magicLink=true&token=${await backend.mailedToken(ben.username)}`);
  await expect(page).toHaveURL('/home');

  await signIn(unverified);
  await page.goto('/course/service');
  await expect(page).toHaveURL('/user-not-verified');
  await page.getByRole('button', { name: 'Sign out' }).click();
  await enter(page, ben.username, ben.password);
  await expect(page).toHaveURL('/home');
});
