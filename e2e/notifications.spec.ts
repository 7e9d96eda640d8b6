/*
 * Follows the count on the bell and the list behind it: as notifications are read, as new ones
 * come in, after a lost request, on a phone and for a learner without the feature. The tests read
 * the count from the accessible name of the button, so they check what is announced as well as
 * what is counted.
 */
import { expect, test } from './fixtures';

const notified = { user: { ks: { notificationsEnabled: true } } };

test('the bell counts what is unread, and a notification opens its course', async ({ page, backend, signIn }) => {
  const { username } = await signIn(notified);
  await page.goto('/home');
  await page.getByRole('button', { name: 'Notifications: 2' }).click();
  const feed = page.getByTestId('notifications-dropdown');
  await expect(feed.getByRole('listitem')).toHaveCount(10);
  // The list begins with ten items and fetches the rest when its end comes into view, here three
  // more.
  await feed.getByRole('listitem').last().scrollIntoViewIfNeeded();
  await expect(feed.getByRole('listitem')).toHaveCount(13);

  await feed.getByRole('button', { name: /Allergens at the counter/ }).click();
  await expect(page).toHaveURL('/course/allergens');
  await page.goto('/home');
  await expect(page.getByRole('button', { name: 'Notifications: 1' })).toBeVisible();

  // What comes while the learner is here is counted at once.
  await backend.grade({ username, assessmentId: 'say-it-back', status: 'Passed', feedback: 'Well done' });
  // One was read and one has just come in, so the count goes from 2 to 1 and back to 2.
  await page.getByRole('button', { name: 'Notifications: 2' }).press('Enter');
  await expect(feed.getByRole('listitem').first()).toContainText('has been graded');
  await page.keyboard.press('Escape');
  await expect(feed).toBeHidden();
});

test('notifications that a lost line held back are counted once it is back', async ({
  page,
  context,
  backend,
  signIn,
}) => {
  const { username } = await signIn(notified);
  const path = '/api/authentication/notification-auth-token';
  await backend.set({ path, username, lost: 'request', times: 1 });
  // Waiting starts before the page is opened, or the failure could pass unseen.
  const asked = page.waitForEvent('requestfailed', (request) => request.url().endsWith(path));
  await page.goto('/home');
  await asked;
  // Only a single request was lost, not the connection. Switching it off and on gives the page the
  // `online` event on which it can ask again.
  await context.setOffline(true);
  await context.setOffline(false);
  await expect(page.getByRole('button', { name: 'Notifications: 2' })).toBeVisible();
});

test('on phones the notifications are found by their address, while there is a connection', async ({
  page,
  context,
  signIn,
}) => {
  await page.setViewportSize({ width: 360, height: 740 });
  await signIn(notified);
  await page.goto('/notifications');
  await page.getByRole('button', { name: /replied to your post/ }).click();
  await expect(page).toHaveURL('/discussion/hardest-customer');
  await page.goBack();
  await expect(page.getByTestId('notification').first()).toHaveAttribute('data-unread', 'false');
  await context.setOffline(true);
  await expect(page.getByText('This page can only be accessed online.')).toBeVisible();
});

test('who has no notifications is told so', async ({ page, signIn }) => {
  await signIn();
  await page.goto('/notifications');
  await expect(page.getByRole('heading', { name: 'Oops, you don’t have access' })).toBeVisible();
  // Checked after the heading is there, because a page that is still empty has no bell either.
  await expect(page.getByTestId('notification-bell')).toHaveCount(0);
});
