/*
 * Checks the list of awarded certificates: its paging, its place after a break in the connection,
 * and the opening of a certificate, both when it works and when the server fails.
 */
import { expect, test } from './fixtures';

// Completion dates depend on the browser's zone. In Tokyo, nine hours ahead of UTC, 1 March begins
// at 15:00 UTC on 29 February.
test.use({ timezoneId: 'Asia/Tokyo' });

test('certificates come in two pages, stay where a lost line met the learner, and open in a page of their own', async ({
  page,
  context,
  signIn,
  backend,
}) => {
  const { username } = await signIn();
  await page.goto('/awarded-certificates');
  const cards = page.getByTestId('awarded-certificates-card');
  await expect(cards).toHaveCount(25);
  await expect(cards.nth(1)).toContainText('Completed 01 Mar 2024');
  await cards.last().scrollIntoViewIfNeeded();
  // The second page holds a single certificate: 25 + 1.
  await expect(cards).toHaveCount(26);
  await cards.last().scrollIntoViewIfNeeded();
  await context.setOffline(true);
  await expect(page.getByText('This page can only be accessed online.')).toBeVisible();
  await expect(cards.last()).toBeHidden();
  await context.setOffline(false);
  await expect(cards.last()).toBeInViewport();

  // Waiting starts before the click, or a quick popup could be missed.
  const opened = page.waitForEvent('popup');
  await cards.last().click();
  await expect(await opened).toHaveURL(/\/website\/certificates\/first-aid$/);

  await backend.set({ path: '/api/user-course-certificates/certificate-safety/download-link', username, status: 500 });
  await cards.first().click();
  const banner = page.getByTestId('awarded-certificates-error');
  // The banner leaves by itself. Seeing it first matters, since toBeHidden also passes for one
  // that never came.
  await expect(banner).toBeInViewport();
  await expect(banner).toBeHidden();
});
