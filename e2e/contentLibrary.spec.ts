/*
 * Follows a learner through the content library: browsing, searching, reading reviews, and adding
 * or removing courses. Pages are located by the id of their view, because test ids such as the
 * exit button's occur in more than one. Lists are checked with expectAll, which scrolls until the
 * expected number is there and then looks for repeats. Failures are set for one learner and a
 * limited number of requests, so the retry in the same test can succeed.
 */
import type { Locator } from '@playwright/test';
import { expect, test } from './fixtures';

const phone = { width: 390, height: 844 };
const wide = { width: 1280, height: 800 };
/**
 * Every test in these pages signs in with a learner like this one.
 */
const onTheirOwn = { like: 'noa@example.com' };

/** Scrolls a page of the library to its end, and makes sure that nothing is there twice. */
async function expectAll(view: Locator, items: string | RegExp, count: number) {
  // A locator, not a fixed list: each count below looks at the page as it is then.
  const found = view.getByTestId(items);
  // Each scroll may load more and make the page longer, so the new bottom is sought again every
  // round. The short timeout keeps a round from waiting long for something only the next scroll
  // brings.
  await expect(async () => {
    await view.getByTestId('library-page').evaluate((element) => element.scrollTo(0, element.scrollHeight));
    await expect(found).toHaveCount(count, { timeout: 500 });
  }).toPass();
  // The count alone could hide a repeat beside a gap. Forty cards with 39 different ids would pass
  // the count but give a set of 39.
  const ids = await found.evaluateAll((elements) => elements.map((element) => element.getAttribute('data-testid')));
  expect(new Set(ids).size).toBe(count);
}

test('a learner on their own finds a course, reads what others say, and has it on the home screen', async ({
  page,
  signIn,
}) => {
  await signIn(onTheirOwn);
  await page.setViewportSize(phone);
  await page.goto('/home');
  await page.getByRole('tab', { name: 'Library' }).click();
  await page.getByTestId('ContentLibraryButton').click();
  await page.getByRole('link', { name: /View all .*Popular this month/ }).click();
  // Limits the lookups to this view, so that cards of another one are not counted.
  const section = page.locator('#route-view-contentLibrarySection');
  const cards = /^LibraryCourseCard-/;
  await expectAll(section, cards, 40);
  await section.getByTestId(cards).last().press('Enter');
  const sheet = page.locator('#route-view-contentLibraryCourse');
  await sheet.getByRole('button', { name: 'Back' }).first().click();
  await expect(page).toHaveURL('/content-library/section/popular-this-month');
  // Coming back from a course must show the whole list again, not just its first page.
  await expectAll(section, cards, 40);

  await section.getByTestId('LibraryCourseCard-feet-knees-back').click();
  await page.getByRole('button', { name: 'Read all reviews' }).click();
  const reviews = page.getByTestId('course-reviews');
  await expect(reviews.getByRole('article')).toHaveCount(25);
  // Reviews come 25 at a time, and reaching the last one brings the next 25.
  await reviews.getByRole('article').last().scrollIntoViewIfNeeded();
  await expect(reviews.getByRole('article')).toHaveCount(50);
  await reviews.getByRole('button', { name: 'Back' }).click();

  await page.getByRole('button', { name: 'Add course' }).click();
  await expect(page).toHaveURL('/content-library/section/popular-this-month');
  await section.getByTestId('ExitLibraryButton').click();
  // The section was left with its own exit button. This one belongs to the library's start page
  // and leads out to the home screen.
  await page.locator('#route-view-contentLibrary').getByTestId('ExitLibraryButton').click();
  await expect(page.getByTestId('CourseCard-feet-knees-back').first()).toBeVisible();
});

test('the library goes on as it is scrolled, and stands where the learner left it', async ({ page, signIn }) => {
  await signIn(onTheirOwn);
  await page.setViewportSize(phone);
  await page.goto('/content-library');
  const library = page.locator('#route-view-contentLibrary');
  await expectAll(library, /-section$/, 12);
  // The same course can stand in several sections. The last one lies furthest down, so there is a
  // scroll position to come back to.
  await page.getByTestId('LibraryCourseCard-handing-on-what-you-know').last().click();
  await expect(page.getByRole('heading', { name: 'Handing On What You Know' })).toBeVisible();
  await page.goBack();
  // Being in the viewport is more than being visible: the section must be on the screen without
  // any scrolling by the test.
  await expect(page.getByText('Before you retire')).toBeInViewport();
  await expectAll(library, /-section$/, 12);
});

test('a search finds courses, says when it could not, and leaves the page as it was', async ({
  page,
  signIn,
  backend,
}) => {
  const { username } = await signIn(onTheirOwn);
  // Only the first search fails, so the retry of the same words gets its results.
  await backend.set({ path: '/api/content-library/courses', username, status: 500, times: 1 });
  await page.setViewportSize(wide);
  await page.goto('/content-library');
  await expect(page.getByText('For the shop floor')).toBeVisible();
  await page.getByRole('button', { name: 'Search' }).press('Enter');
  // insertText writes into whatever has the focus. It works only if opening the search has moved
  // the focus to its field.
  await page.keyboard.insertText('night');
  await page.getByRole('button', { name: 'Retry' }).click();
  await expect(page.getByTestId('library-search-results').getByRole('link')).toHaveCount(2);
  await page.getByRole('button', { name: 'Back' }).click();
  // Closing the search gives the focus back to the button that opened it, so that keyboard users
  // keep their place.
  await expect(page.getByRole('button', { name: 'Search' })).toBeFocused();
  await expect(page.getByText('For the shop floor')).toBeVisible();
});

test('what could not be loaded or added is told, and can be asked for again', async ({ page, signIn, backend }) => {
  const { username } = await signIn(onTheirOwn);
  // The pattern covers the whole library, but just one request is lost. Adding a course uses
  // another path and has a failure of its own.
  await backend.set({ path: '/api/content-library/**', username, lost: 'request', times: 1 });
  await backend.set({ path: '/api/my-courses', username, status: 500, times: 1 });
  await page.setViewportSize(wide);
  await page.goto('/content-library/course/a-calm-inbox');
  await page.getByRole('button', { name: 'Retry' }).click();
  const add = page.getByTestId('AddCourseButton');
  await add.click();
  await expect(page.getByTestId('toast')).toBeVisible();
  // After the failure the button has its first label again, so the second click is a new attempt.
  await expect(add).toHaveText('Add course');
  await add.click();
  await expect(page).toHaveURL('/content-library');
});

test('a course that opens without a line shows its pictures and reviews once it is back', async ({
  page,
  context,
  signIn,
}) => {
  await signIn(onTheirOwn);
  await page.setViewportSize(wide);
  await page.goto('/content-library');
  await page.getByTestId('LibraryCourseCard-a-calm-inbox').first().click();
  // Another course is opened completely while the line is still there, so this view has been
  // loaded once before the connection is cut.
  await page.getByRole('button', { name: 'Read all reviews' }).waitFor();
  await page.goBack();
  await context.setOffline(true);
  await page.getByTestId('LibraryCourseCard-reading-a-pallet-label').first().click();
  const logo = page.getByRole('img', { name: 'Havn Logistics' });
  // A picture still loading gives false, one that failed gives 0, and one that is shown gives its
  // width. Polling for 0 therefore waits for a finished failure, not for a slow start.
  const width = () => logo.evaluate((image: HTMLImageElement) => image.complete && image.naturalWidth);
  await expect.poll(width).toBe(0);
  // Listening begins before the line is back, since the cover may be asked for at once.
  const cover = page.waitForResponse(/cover/);
  await context.setOffline(false);
  await expect(page.getByRole('button', { name: 'Read all reviews' })).toBeVisible();
  await expect.poll(width).toBeGreaterThan(0);
  await cover;
});

test('a course that is removed leaves the home screen', async ({ page, signIn, backend }) => {
  const { tokens } = await signIn(onTheirOwn);
  // The request is made outside the app and has to carry the learner's token itself.
  const headers = { token: tokens.find(({ type }) => type === 'CampusToken')?.value ?? '' };
  const data = { courseIds: ['knife-skills', 'shorter-mails'] };
  // Both courses are added before the home screen is opened, so they are there when it first
  // loads.
  await page.request.post(`${backend.address}/api/my-courses`, { headers, data });
  await page.setViewportSize(phone);
  await page.goto('/home');
  // Left without first(), so that the count of zero below means every copy of the card is gone, in
  // whichever row it stood.
  const card = page.getByTestId('CourseCard-knife-skills');
  // By keys, since the rows may still move under a pointer.
  await card.first().getByRole('button', { name: 'Knife Skills' }).press('Enter');
  await page.getByRole('menuitem', { name: 'Remove' }).press('Enter');
  await expect(card).toHaveCount(0);
  // The other course stays, which shows that the removal took one course and that the rows are
  // still filled.
  await expect(page.getByTestId('CourseCard-shorter-mails').first()).toBeVisible();
});
