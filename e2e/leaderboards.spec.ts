/*
 * Follows a learner from the list of leaderboards to a single one and on to its course, and checks
 * how a long title behaves on a narrow screen. Both tests first sign in, then use the username to
 * prepare replies of the back end for that learner alone, and open the page last, so that its
 * first request meets them.
 */
import { expect, test } from './fixtures';

test('the list of leaderboards opens one, which leads on to its course', async ({ page, signIn, backend }) => {
  const { username } = await signIn();
  // One failure and no more: the first request for the list gets the 500, and the one that "Try
  // Again" sends gets the real list.
  await backend.set({ path: '/api/v2/leaderBoard/instance/getAll', username, status: 500, times: 1 });
  await page.goto('/leaderboards');
  await page.getByRole('button', { name: 'Try Again' }).click();

  const teams = page.getByTestId('leaderboard-header-Group');
  const shops = page.getByTestId('leaderboard-item-shop-ranking');
  await expect(shops).toHaveText('Shop against shopEnded 1 day ago');
  // The header folds its group away and the second press unfolds it, which the press on the item
  // below needs.
  await teams.click();
  await expect(shops).toBeHidden();
  await teams.click();
  await shops.click();
  await expect(page.getByTestId('leaderboard-podium')).toContainText('Station Square');
  await expect(page.getByRole('link', { name: 'View Course' })).toBeHidden();
  await page.goBack();

  await page.getByTestId('leaderboard-item-service-ranking').click();
  await expect(page.getByRole('heading', { name: 'Serving customers' })).toBeVisible();
  await page.getByRole('link', { name: 'View Course' }).click();
  await expect(page).toHaveURL(/\/course\/service/);
});

test('a phone cuts a long title after its first line, and shows all of it when it is pressed', async ({
  page,
  signIn,
  backend,
}) => {
  const { username } = await signIn();
  const leaderBoardName = 'Everybody who learns, packs and delivers, from the harbour to the old town';
  const path = '/api/v2/leaderBoard/instance/season-ranking';
  await backend.set({ path, username, body: { leaderBoardName, leaderBoardType: 'Individual', rankings: [] } });
  await page.setViewportSize({ width: 360, height: 740 });
  await page.goto('/leaderboard/season-ranking');
  const title = page.getByRole('heading', { name: leaderBoardName });
  // One line is 24px high, so the 72px after the press are 72 / 24 = 3 lines.
  await expect(title).toHaveCSS('height', '24px');
  await title.getByRole('button').click();
  await expect(title).toHaveCSS('height', '72px');
});
