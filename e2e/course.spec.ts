/*
 * Follows a learner through courses and their lessons: what is locked, refused, slow or lost, and
 * what the screen shows meanwhile. The answers of the back end are delayed, refused or dropped for
 * one learner, or requests are cut off in the browser. Where a test moves on without loading the
 * page anew, it calls the page's own router, so that the state of the screen before is still in
 * memory. The width of the window matters: on the wide one a lesson lies beside its course, on the
 * phone it has a screen of its own.
 */
import { expect, test } from './fixtures';

const phone = { width: 390, height: 844 };
const wide = { width: 1280, height: 800 };

test('a link opens a course; a lesson that is locked says what it waits for', async ({ page, signIn }) => {
  await signIn();
  await page.setViewportSize(phone);
  await page.goto('/course/service');
  await expect(page.getByTestId('courseTitle')).toHaveText('Serving customers');
  await page.getByText('When something went wrong').click();
  await expect(page).toHaveURL('/lesson/complaints');
  // The lesson named here is the one that has to be passed first. Its address opens all the same,
  // but only to say so.
  await expect(page.getByTestId('locked-overlay')).toContainText('you need to complete The first ten seconds.');
  await page.getByTestId('go-back-button').click();
  await expect(page).toHaveURL('/course/service');
});

test('beside its course or below a dialog, nothing says a second time what is closed or has failed', async ({
  page,
  context,
  signIn,
}) => {
  await signIn();
  await page.setViewportSize(wide);
  await page.goto('/course/till');
  await expect(page.getByTestId('locked-dialog')).toContainText('you need to complete Serving customers.');
  // A count of 1 passes at the first moment that it is true. Once the network is quiet, a second
  // notice has had its chance to appear.
  await page.waitForLoadState('networkidle');
  await expect(page.getByText('This course is locked')).toHaveCount(1);
  await page.evaluate(() => __router.navigate('course', { id: 'service' }));
  await expect(page.getByTestId('detail lesson').getByTestId('lessonTitle')).toBeVisible();
  await expect(page.getByTestId('locked-dialog')).toBeHidden();

  await context.route('**/api/lesson-progress*', (request) => request.abort());
  await page.goto('/course/service');
  // Checked as soon as the button is there and again when the network is quiet, since a second one
  // could come with a later failure.
  await expect(page.getByRole('button', { name: 'Retry' })).toHaveCount(1);
  await page.waitForLoadState('networkidle');
  await expect(page.getByRole('button', { name: 'Retry' })).toHaveCount(1);
  // The route added last is asked first, so from here on every call to the API fails, not just
  // those for progress.
  await context.route('**/api/**', (request) => request.abort());
  for (const address of ['/course/safety', '/path/first-month', '/discussion/wish-list']) {
    await page.goto(address);
    await expect(page.getByRole('button', { name: 'Retry' })).toHaveCount(1);
  }
});

test('on a wide window a lesson lies beside its course, and leads into the player', async ({ page, signIn }) => {
  await signIn();
  await page.setViewportSize(wide);
  await page.goto('/course/service');
  const detail = page.getByTestId('detail lesson');
  // Nothing was pressed yet: the course opens with a lesson already beside it.
  await expect(detail.getByTestId('lessonTitle')).toHaveText('The first ten seconds');
  await page.getByRole('button', { name: 'Asking before advising' }).press('Enter');
  await expect(detail.getByTestId('lessonTitle')).toHaveText('Asking before advising');
  await expect(detail.getByRole('button', { name: 'More' })).toHaveCSS('color', 'rgb(255, 255, 255)');
  // Choosing another lesson changes only what lies beside the course. The address moves on when
  // the lesson is started.
  await expect(page).toHaveURL('/course/service');
  await detail.getByRole('button', { name: 'Start Lesson' }).click();
  await expect(page).toHaveURL('/lesson/advising/play');
});

test('a lesson that cannot be loaded beside its course is asked for once, and says so', async ({
  page,
  signIn,
  backend,
}) => {
  const { username } = await signIn();
  // No number of times is given, so a page that asked again would be refused again, and the count
  // below would show it.
  await backend.set({ path: '/api/lessons/sync', username, status: 404, body: { code: 'CoursewareIsNotPublished' } });
  await page.setViewportSize(wide);
  const asked: string[] = [];
  page.on('request', (request) => request.url().includes('/api/lessons/sync') && asked.push(request.method()));
  await page.goto('/course/service');
  await expect(page.getByTestId('courseware-error')).toContainText('This content is currently unavailable.');
  await page.waitForLoadState('networkidle');
  // Only GET counts: a browser may send an OPTIONS request ahead of it, which doesn't mean that
  // the lesson was asked for twice.
  expect(asked.filter((method) => method === 'GET')).toHaveLength(1);
});

test('two courses opened quickly one after the other end on the second', async ({ page, signIn, backend }) => {
  const { username } = await signIn();
  await backend.set({ path: '/api/courses/service/sync', username, delay: 1500 });
  // Set up before the page opens, so the request can't slip by. The second course is opened only
  // when this one is under way.
  const asked = page.waitForRequest(/courses\/service\/sync/);
  await page.setViewportSize(phone);
  await page.goto('/course/service');
  const slow = await asked;
  await page.evaluate(() => __router.navigate('course', { id: 'welcome' }));
  await expect(page.getByTestId('courseTitle')).toHaveText('Welcome to Example Stores');
  // Waits for the late answer of the first course. Only after it do the checks below prove that it
  // didn't replace the second.
  await slow.response();
  await page.waitForLoadState('networkidle');
  await expect(page).toHaveURL('/course/welcome');
  await expect(page.getByTestId('courseTitle')).toHaveText('Welcome to Example Stores');
});

test('a course moves out with what it showed, whatever becomes of the next one', async ({ page, signIn, backend }) => {
  const { username } = await signIn();
  const refusal = { code: 'UserDoesNotHaveAccessToCourseware' };
  await backend.set({ path: '/api/courses/welcome/sync', username, status: 403, body: refusal });
  await page.setViewportSize(phone);
  await page.goto('/course/service');
  // The course must be filled before it leaves, or there would be nothing for it to keep.
  await expect(page.getByTestId('card-complaints')).toBeVisible();
  // Changes the screen and stops the movement in one go. The awaited promise lets work that is
  // already queued run, so the animations exist when they are paused, and the leaving screen stays
  // for the checks.
  await page.evaluate(async () => {
    __router.navigate('course', { id: 'welcome' });
    await Promise.resolve();
    for (const movement of document.getAnimations()) movement.pause();
  });
  // The screen that is leaving is inert, the one arriving isn't. Attached is enough for both, as
  // paused halfway they may not count as visible.
  await expect(page.locator('main:not([inert])').getByTestId('courseware-error')).toBeAttached();
  const leaving = page.locator('main[inert]');
  await expect(leaving.getByTestId('toolbar-title')).toHaveText('Serving customers');
  await expect(leaving.getByTestId('card-complaints')).toBeAttached();
});

test('an old address of a path ends on the new one', async ({ page, signIn }) => {
  await signIn();
  await page.goto('/playlist/first-month');
  await expect(page).toHaveURL(/\/path\/first-month/);
});

test('a refused course shows why, and the next good load clears it', async ({ page, signIn, backend }) => {
  const { username } = await signIn();
  const refusal = { code: 'UserDoesNotHaveAccessToCourseware' };
  // Only the first request is refused, so the reload gets the real course and must not show the
  // old refusal.
  await backend.set({ path: '/api/courses/safety/sync', username, status: 403, body: refusal, times: 1 });
  await page.setViewportSize(phone);
  await page.goto('/course/safety');
  await expect(page.getByTestId('courseware-error')).toContainText('You don’t have permission');
  await page.reload();
  await expect(page.getByTestId('courseTitle')).toHaveText('Working safely');
});

test('without an answer a course that is there stays, and another can be asked for again', async ({
  page,
  signIn,
  backend,
}) => {
  const { username } = await signIn();
  await page.setViewportSize(phone);
  await page.goto('/course/safety');
  await expect(page.getByTestId('courseTitle')).toHaveText('Working safely');
  // One lost request for each of the three openings below. The fourth, sent by the retry, gets
  // through.
  await backend.set({ path: '/api/courses/*/sync', username, lost: 'request', times: 3 });
  const open = async (id: string) => {
    // Listens before the router is called and returns only after the failure, so each opening uses
    // up its own lost request.
    const failed = page.waitForEvent('requestfailed', (request) => request.url().includes(`${id}/sync`));
    await page.evaluate((course) => __router.navigate('course', { id: course }), id);
    await failed;
  };
  await open('welcome');
  // This course was loaded before, so it is shown although asking for it again fails. The other
  // never arrived, and all it can offer is to retry.
  await open('safety');
  await expect(page.getByTestId('courseTitle')).toHaveText('Working safely');
  await open('welcome');
  const retry = page.getByRole('button', { name: 'Retry' });
  // The last screen is still on its way out.
  await expect(retry).toHaveCount(1);
  await retry.click();
  await expect(page.getByTestId('courseTitle')).toHaveText('Welcome to Example Stores');
});

test('a rating reaches the course that it was asked for, if only at the second try', async ({
  page,
  signIn,
  backend,
}) => {
  const { username } = await signIn({ user: { roles: ['individual-learner'] } });
  // Fails once, so the first press of Submit shows an alert and leaves the dialog open with what
  // was typed.
  await backend.set({ path: '/api/courses/safety/rating', username, status: 503, times: 1 });
  await page.setViewportSize(phone);
  await page.goto('/course/safety');
  await page.getByRole('button', { name: 'Add rating' }).click();
  const dialog = page.getByRole('dialog', { name: 'Working safely' });
  await dialog.getByRole('button', { name: '4' }).click();
  await dialog.getByRole('textbox').pressSequentially('Short and to the point.');
  await dialog.getByRole('button', { name: 'Submit' }).click();
  await expect(dialog.getByRole('alert')).toBeVisible();
  // Begins after the first try has failed, so it can only catch the second. Its body shows that
  // the stars and the text outlived the failure.
  const sent = page.waitForRequest(/\/rating$/);
  await dialog.getByRole('button', { name: 'Submit' }).click();
  expect((await sent).url()).toContain('/api/courses/safety/rating');
  expect((await sent).postDataJSON()).toEqual({ rating: 4, review: 'Short and to the point.' });
  await expect(dialog).toBeHidden();
  await expect(page.getByRole('img', { name: '4 / 5' })).toBeVisible();
  // After a reload the stars have to come from what was saved, not from what the page still
  // remembered.
  await page.reload();
  await expect(page.getByRole('img', { name: '4 / 5' })).toBeVisible();
});

test('a document whose course does not load says so, and can be asked for again', async ({ page, signIn, backend }) => {
  const { username } = await signIn();
  // Only the first request is lost, so the document appears after one retry.
  await backend.set({ path: '/api/courses/welcome/sync', username, lost: 'request', times: 1 });
  await page.setViewportSize(phone);
  await page.goto('/briefcase-document/welcome/house-rules');
  await page.getByRole('button', { name: 'Retry' }).click();
  await expect(page.getByRole('heading', { name: 'House rules' })).toBeVisible();
  // Here the course does load but has no document of this name, which is told as a broken link and
  // not as a failure to retry.
  await page.goto('/briefcase-document/welcome/gone');
  await expect(page.getByText("followed a link that isn't working")).toBeVisible();
});
