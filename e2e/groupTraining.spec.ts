/*
 * Drives the group training screen while the backend's attendees reply is rigged for this learner:
 * first a lost request, then a 409, then a 403. The first offers a retry, the second leaves the
 * registered card standing, and the third puts the error in its place.
 */
import { expect, test } from './fixtures';

test('the link of a session registers the learner, and offers to try again when the line was lost', async ({
  page,
  context,
  signIn,
  backend,
}) => {
  const { username } = await signIn();
  // Lost once only, so the request that the press on Retry sends gets through.
  await backend.set({ path: '/api/group-training/sessions/*/attendees', username, lost: 'request', times: 1 });
  await page.goto('/group-training/safety/monday');
  await expect(page.getByText('An unexpected error has occurred.')).toBeVisible();
  await page.getByRole('button', { name: 'Retry' }).click();
  const card = page.getByTestId('group-training-card');
  await expect(card.getByRole('heading')).toHaveText('Working safely');

  // Who is registered stays so when the line comes back.
  await backend.set({ path: '/api/group-training/sessions/monday/attendees', username, status: 409 });
  await context.setOffline(true);
  // Waiting starts while still offline, because an answer that comes before anything listens would
  // be missed.
  const loaded = page.waitForResponse(/safety/);
  await context.setOffline(false);
  await loaded;
  await expect(card.getByRole('heading')).toHaveText('Working safely');

  await backend.set({ path: '/api/group-training/sessions/tuesday/attendees', username, status: 403 });
  await page.evaluate(() => __router.navigate('groupTraining', { courseId: 'service', sessionId: 'tuesday' }));
  await expect(page.getByText('An unexpected error has occurred.')).toBeVisible();
  await expect(card).toHaveCount(0);
});
