/*
 * Checks that home is kept when the learner leaves it: its element is taken out of the document
 * and later put back instead of being built anew. A mark set on that element tells the kept one
 * from a new one. The tests cover what has to last, such as the scroll position and the focused
 * card, and what must not, such as an open menu or the home of the learner before.
 */
import type { Page } from '@playwright/test';
import { enter, expect, test } from './fixtures';
import { answer, playerOf } from './lessons';

const views = (page: Page) => page.locator('[id^=route-view]');

/** Home with its courses, left for the profile. Its element is marked: one that is built anew has no mark. */
async function leaveMarkedHome(page: Page) {
  await page.setViewportSize({ width: 390, height: 844 });
  await page.goto('/home');
  await expect(page.getByTestId('CourseCard-allergens').first()).toBeVisible();
  await views(page).evaluate((home) => home.setAttribute('data-mark', ''));
  await page.getByRole('link', { name: 'Profile' }).click();
  await expect(page.getByRole('button', { name: 'Sign out' })).toBeVisible();
  // The old view may linger for a moment after the profile shows, so callers get the locator only
  // once a single view is left.
  await expect(views(page)).toHaveCount(1);
  return page.locator('[data-mark]');
}

test('home stays built outside the page, and shows at once what has changed meanwhile', async ({
  page,
  context,
  signIn,
}) => {
  await signIn();
  await page.clock.install();
  const home = await leaveMarkedHome(page);
  await expect(home).toHaveCount(0);
  await context.setOffline(true);
  // The button goes when the page has noticed the lost connection, which has to happen before its
  // clock is moved on.
  await expect(page.getByRole('button', { name: 'Choose photo' })).toHaveCount(0);
  // By then it is no tunnel.
  await page.clock.runFor(5000);
  // Navigating and counting happen in one call, a single animation frame apart. An ordinary
  // assertion would keep trying and could pass on a later picture, after home had caught up.
  const firstPicture = await page.evaluate(async () => {
    __router.navigate('home', {});
    await new Promise(requestAnimationFrame);
    return {
      cards: document.querySelectorAll('[data-mark] [data-testid=CourseCard-allergens]').length,
      // It needs a connection.
      quizzes: document.querySelectorAll('#brain-boost').length,
    };
  });
  // The same course may stand in several rows, so any number fits here, and the next line asks for
  // at least one.
  expect(firstPicture).toEqual({ cards: expect.any(Number), quizzes: 0 });
  expect(firstPicture.cards).toBeGreaterThan(0);
  await expect(page).toHaveTitle('Kestova · Content');
  await expect(views(page)).toHaveCount(1);
});

test('home stands where it was left, at the card that was opened, also when its course now begins another row', async ({
  page,
  signIn,
}) => {
  await signIn();
  await page.setViewportSize({ width: 390, height: 844 });
  await page.goto('/home');
  const row = page.getByTestId('CoursesAndCourseCollectionsSection-scroll');
  const card = row.getByTestId('CourseCard-coaching');
  await card.click();
  const home = page.locator('#route-view-home').getByTestId('view-body');
  // The scroll position covers the screen as a whole, and the card's box also covers how far its
  // own row has been moved sideways.
  const placeOf = async () => [await home.evaluate(({ scrollTop }) => scrollTop), await card.boundingBox()];
  await page.goBack();
  await expect(card).toBeFocused();
  const place = await placeOf();

  await card.click();
  await page.getByRole('button', { name: /Try it out/ }).click();
  await page.getByTestId('start-lesson').click();
  await answer(playerOf(page), 'A question and some time');
  await playerOf(page).getByRole('button', { name: 'Exit Lesson' }).click();
  await page.getByTestId('lesson-summary').getByRole('button', { name: 'Close' }).click();
  await expect(page).toHaveURL('/lesson/coaching-try');
  await page.goBack();
  await expect(page.getByRole('button', { name: /Try it out/ })).toBeVisible();
  await page.goBack();
  // The finished lesson puts the course into this row as well. Waiting for it means the place is
  // compared after the rows have changed, and card still points at the copy in its first row.
  await expect(page.getByTestId('CoursesInProgressSection-scroll').getByTestId('CourseCard-coaching')).toBeAttached();
  await expect(card).toBeFocused();
  expect(await placeOf()).toEqual(place);
});

test('a menu that was open is closed for whoever comes back', async ({ page, signIn }) => {
  await signIn();
  await leaveMarkedHome(page);
  await page.getByRole('button', { name: 'Choose photo' }).click();
  await expect(page.getByRole('menu')).toBeVisible();
  await page.goBack();
  await expect(page).toHaveTitle('Kestova · Content');
  await expect(views(page)).toHaveCount(1);
  await page.goForward();
  await expect(page.getByRole('button', { name: 'Sign out' })).toBeVisible();
  // Asked only once the profile is back, as no menu would be found on a screen still on its way.
  await expect(page.getByRole('menu')).toHaveCount(0);
});

test('the next learner finds a home of their own', async ({ page, backend, signIn }) => {
  await signIn();
  const home = await leaveMarkedHome(page);
  await page.getByRole('button', { name: 'Sign out' }).click();
  const ben = await backend.addLearner({ like: 'ben@example.com' });
  await enter(page, ben.username, ben.password);
  await expect(page).toHaveTitle('Kestova · Content');
  await expect(views(page)).toHaveCount(1);
  // The mark was already out of the document on the profile, so its absence means something only
  // now that a home is showing: this one was built for the new learner.
  await expect(home).toHaveCount(0);
});
