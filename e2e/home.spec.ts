/*
 * Checks the home screen from its rows and cards to what they lead to, including how it fares when
 * requests fail or the connection goes. Each test signs in first, and those that need failing
 * requests, empty replies or a controlled clock arrange them before opening home, because home
 * starts loading as soon as it is opened. Several then go offline and back, or move through the
 * app's own router, to see what is kept and what is loaded again.
 */
import { expect, failUntilRetry, test } from './fixtures';
import { playerOf } from './lessons';

const phone = { width: 390, height: 844 };
const wide = { width: 1280, height: 800 };
/**
 * One empty body with the fields for all three addresses it is served from.
 */
const nothing = { items: [], totalCount: 0, totalCourses: 0 };

test('a long section shows ten cards and leads to all of them', async ({ page, signIn }) => {
  await signIn();
  await page.setViewportSize(wide);
  await page.goto('/home');
  const section = page.getByTestId('CoursesAndCourseCollectionsSection-section');
  // The lookahead leaves out the 'View all' link, so the ten are cards alone. The total in that
  // link must lie between 10 and 19.
  await expect(section.getByRole('link', { name: /^(?!View all)/ })).toHaveCount(10);
  await section.getByRole('link', { name: /View all \(1\d\)/ }).click();
  await expect(page).toHaveURL('/home/CoursesAndCourseCollectionsSection');
  const grid = page.getByTestId('CoursesAndCourseCollectionsSection-grid');
  await expect(grid.getByText('Breaks that work')).toBeVisible();
  await page.waitForLoadState('networkidle');
  // Asked a second time once the network is quiet, so that a late reply which led away from the
  // grid would show.
  await expect(page).toHaveURL('/home/CoursesAndCourseCollectionsSection');
});

test('a row moves by whole cards, and who comes back finds the screen as it was', async ({ page, signIn }) => {
  await signIn();
  await page.setViewportSize(wide);
  await page.goto('/home');
  const row = page.getByTestId('UpNextSection-scroll');
  const card = row.getByTestId('CourseCard-phishing');
  const { x } = (await card.boundingBox()) ?? { x: 0 };
  await row.getByRole('button', { name: 'scroll right' }).click();
  // A card without a box counts as not moved: x is then compared with itself, which is false, and
  // polling goes on.
  await expect.poll(async () => ((await card.boundingBox())?.x ?? x) < x).toBe(true);
  await expect(row.getByRole('button', { name: 'scroll left' })).toBeVisible();

  const body = page.locator('#route-view-home').getByTestId('view-body');
  await body.evaluate((element) => element.scrollTo(0, 700));
  await page.getByTestId('PlaylistsSection-section').getByRole('link').first().press('Enter');
  await expect(page).toHaveURL(/\/path\//);
  await page.goBack();
  // The position may be restored a little after the return and need not be exact: of the 700
  // pixels scrolled, more than 500 will do.
  await expect.poll(() => body.evaluate(({ scrollTop }) => scrollTop)).toBeGreaterThan(500);
});

test('a locked card says why, and leads nowhere', async ({ page, signIn }) => {
  await signIn();
  await page.setViewportSize(phone);
  await page.goto('/home');
  await page.getByTestId('UpNextSection-section').getByRole('link', { name: 'Locked Leading a shift' }).press('Enter');
  await expect(page.getByTestId('locked-dialog')).toContainText('This course is locked');
  await expect(page).toHaveURL('/home');
});

test('a learner without anything to learn is told so, also in a tunnel', async ({ page, context, signIn, backend }) => {
  const { username } = await signIn();
  for (const path of ['/api/course-collections/sync', '/api/playlists/sync', '/api/rapid-refresh/sessions']) {
    await backend.set({ path, username, body: nothing });
  }
  await page.setViewportSize(phone);
  // The clock must be in place before the page loads, so that the timers home sets are under the
  // test's control.
  await page.clock.install();
  await page.goto('/home');
  const message = page.getByRole('heading', { name: 'Looks like you don’t have any courses' });
  await expect(message).toBeVisible();
  // Jumps ahead to a moment the page's clock has not reached yet and stops there. From here on its
  // timers advance only through runFor.
  await page.clock.pauseAt(Date.now() + 10_000);
  await context.setOffline(true);
  // The page must know it is offline before its time moves on, or the four seconds would partly
  // count as online.
  await expect.poll(() => page.evaluate(() => navigator.onLine)).toBe(false);
  await page.clock.runFor(4000);
  await expect(message).toBeVisible();
});

test('once there is a connection again the rows come back', async ({ page, context, signIn }) => {
  await signIn();
  await page.setViewportSize(phone);
  await context.route('**/api/{course-collections,playlists,rapid-refresh}/**', (request) => request.abort());
  await page.goto('/home');
  await expect(page.getByRole('alert')).toBeVisible();
  await context.setOffline(true);
  await expect(page.getByRole('alert')).toContainText('make sure you are connected');
  // Lifted while still offline: if the connection came back first, the requests it sets off would
  // be aborted again. The pattern has to be the same as the one given to route.
  await context.unroute('**/api/{course-collections,playlists,rapid-refresh}/**');
  await context.setOffline(false);
  await expect(page.getByTestId('CourseCard-allergens').first()).toBeVisible();
});

test('where home has not heard what it shows, "Retry" brings the quizzes', async ({ page, signIn }) => {
  await signIn();
  const retry = await failUntilRetry(page, '**/api/home-screen/for-you/widgets');
  await page.goto('/home');
  await expect(page.getByTestId('UpNextSection-section')).toBeVisible();
  await retry();
  await expect(page.getByTestId('RapidRefreshSection-section')).toBeVisible();
  await expect(page.getByRole('button', { name: 'Retry' })).toBeHidden();
});

test('what home leads to opens without a line, and says what is missing', async ({ page, context, signIn }) => {
  await signIn();
  await page.setViewportSize(phone);
  const files: string[] = [];
  // Listening begins before the page opens, so no early file is missed.
  page.on('requestfinished', (request) => files.push(request.url()));
  await page.goto('/home');
  const course = page.getByTestId('CourseCard-allergens').first();
  await expect(course).toBeVisible();
  // Both screens' files must have arrived while there is a line, since neither screen has been
  // opened before the connection is cut.
  for (const screen of ['Course', 'Search']) await expect.poll(() => files.join()).toContain(`/assets/${screen}-`);
  await page.waitForLoadState('networkidle');
  await context.setOffline(true);
  await course.click();
  // The course screen itself opens from the files already fetched; only its content is missing.
  await expect(page.getByTestId('courseware-error')).toContainText('Network error!');
  await page.goBack();
  await page.getByRole('link', { name: 'Search' }).click();
  await expect(page.getByPlaceholder('Search for content')).toBeVisible();
});

test('home loads again after a lesson, and not for who has only looked at a course', async ({ page, signIn }) => {
  await signIn();
  let loads = 0;
  page.on('request', (request) => {
    if (request.url().endsWith('/api/rapid-refresh/sessions')) loads++;
  });
  // Moves within the running app. A page.goto would load the whole document again, and home would
  // then fetch its rows regardless of where the learner had been.
  const open = (address: string) => page.evaluate((url) => __router.trigger(url, false), address);
  await page.goto('/home');
  await expect.poll(() => loads).toBe(1);
  await open('/course/service');
  // Waiting for the old view to go makes sure one move is complete before the next begins.
  await expect(page.locator('#route-view-home')).toBeHidden();
  await open('/home');
  await expect(page.locator('#route-view-course')).toBeHidden();
  await open('/lesson/greeting/play');
  await expect(playerOf(page).locator('.slide.active')).toBeVisible();
  // Still the one load from the start: neither looking at a course and returning nor opening the
  // lesson has added another. Only the return from the lesson makes it 2.
  expect(loads).toBe(1);
  await open('/home');
  await expect.poll(() => loads).toBe(2);
});
