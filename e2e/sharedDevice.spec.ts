/*
 * Checks that one learner's work and traces do not pass to the next on a device they share. The
 * tests end a session at an awkward moment, with a lesson answered, a request held back or a
 * picture waiting, and then sign in again as the same learner or another. Requests are held by
 * route handlers that wait for a promise, so the test decides when a late reply arrives. Waiters
 * for requests and responses are created before the action that causes them, as they would
 * otherwise miss a quick one.
 */
import type { Page } from '@playwright/test';
import { enter, expect, test } from './fixtures';
import { answer, startLesson } from './lessons';

/** In a tab of its own. */
async function signOutElsewhere(page: Page) {
  const other = await page.context().newPage();
  await other.goto('/profile');
  await other.getByRole('button', { name: 'Sign out' }).click();
  // It is the first tab that has to arrive at `/login`, though nothing was pressed in it. The tab
  // that signed out is handed back for further use.
  await expect(page).toHaveURL('/login');
  return other;
}

test('a lesson that a sign-out in another tab ends has its result when the learner is back', async ({
  page,
  backend,
  signIn,
}) => {
  const { username, password } = await signIn();
  await backend.set({ path: '/api/feature-flags', username, body: [] });
  await page.setViewportSize({ width: 390, height: 844 });
  // The answer is given but the lesson is not left by its exit button, so the sign-out is what
  // ends it.
  await answer(await startLesson(page, 'greeting'), 'Look up and say hello');
  await signOutElsewhere(page);
  await enter(page, username, password);
  await expect(page).toHaveURL('/home');
  await page.goto('/course/service');
  await expect(page.getByTestId('card-greeting').getByTestId('completed-icon')).toBeVisible();
});

test('whoever signs out while their password changes stays out', async ({ page, context, backend, signIn }) => {
  const { password } = await signIn();
  // Takes the resolver out of the promise, so that the request can be released from outside. The
  // executor runs at once, so the empty function is replaced before anything can call it.
  let reply = () => {};
  const replied = new Promise<void>((resolve) => {
    reply = resolve;
  });
  await page.route('**/api/login/learner', (route) => replied.then(() => route.continue()));
  await page.goto('/change-password');
  await page.getByLabel('Current password').fill(password);
  await page.getByLabel('New password', { exact: true }).fill('Learning-2');
  await page.getByLabel('Confirm new password').fill('Learning-2');
  const login = page.waitForRequest('**/api/login/learner');
  await page.getByRole('button', { name: 'Confirm' }).click();
  // The sign-out has to come while this request is under way, so the test goes on only once it has
  // been sent.
  await login;
  const other = await signOutElsewhere(page);
  const signedIn = page.waitForResponse('**/api/login/learner');
  reply();
  await signedIn;
  const ben = await backend.addLearner({ like: 'ben@example.com' });
  await enter(other, ben.username, ben.password);
  await expect(other).toHaveURL('/home');
  // The list has to hold exactly one cookie, with the second learner's id: the late reply to the
  // first learner must not leave its own.
  expect(await context.cookies()).toMatchObject([{ name: 'user', value: ben.id }]);
  await expect(page).toHaveURL('/login');
});

test('who signs in after somebody else finds home and its rows at their start', async ({ page, backend, signIn }) => {
  await signIn();
  const ben = await backend.addLearner();
  await page.setViewportSize({ width: 390, height: 844 });
  await page.goto('/home');
  const home = page.locator('#route-view-home').getByTestId('view-body');
  const row = home.getByTestId('CoursesAndCourseCollectionsSection-scroll');
  const card = row.getByTestId('CourseCard-coaching');
  // A pair: how far home is scrolled down, and how far the row is scrolled sideways.
  const placeOf = async () => [
    await home.evaluate(({ scrollTop }) => scrollTop),
    await row.locator(':scope > *').evaluate(({ scrollLeft }) => scrollLeft),
  ];
  await card.scrollIntoViewIfNeeded();
  // Both numbers must have left 0, or the [0, 0] at the end would prove nothing.
  await expect.poll(placeOf).not.toContain(0);
  await page.getByRole('link', { name: 'Profile' }).click();
  await page.getByRole('button', { name: 'Sign out' }).click();
  await enter(page, ben.username, ben.password);
  // Waits until the row is filled for the new learner; an empty row could not be scrolled and
  // would report 0 anyway.
  await expect(card).toBeAttached();
  expect(await placeOf()).toEqual([0, 0]);
});

test('a picture that still waits when its learner signs out becomes nobody else’s', async ({
  page,
  backend,
  signIn,
}) => {
  await signIn();
  const ben = await backend.addLearner({ like: 'ben@example.com' });
  // One resolver for each avatar request that has been stopped, so its length also tells how many
  // were sent.
  const saved: (() => void)[] = [];
  await page.route('**/api/users/me/avatar', async (route) => {
    await new Promise<void>((resolve) => saved.push(resolve));
    await route.continue();
  });
  await page.goto('/profile');
  const choose = page.locator('input[type=file]');
  // Both files reach the media endpoint, but the first avatar request is held, so the second
  // picture has to wait its turn.
  for (const name of ['first.svg', 'second.svg']) {
    const uploaded = page.waitForResponse('**/api/media');
    await choose.setInputFiles({ name, mimeType: 'image/svg+xml', buffer: Buffer.from('<svg/>') });
    await uploaded;
  }
  await expect.poll(() => saved).toHaveLength(1);
  await page.getByRole('button', { name: 'Sign out' }).click();
  await enter(page, ben.username, ben.password);
  await expect(page).toHaveURL('/home');
  const reply = page.waitForResponse('**/api/users/me/avatar');
  // The first picture's request goes out only now, when the other learner is signed in.
  saved[0]?.();
  await reply;
  await page.goto('/profile');
  await expect(page.getByTestId('profile-avatar')).toContainText('BO');
  // Still one: the reply to the first request must not set off the second, which would now be sent
  // in the new learner's session.
  expect(saved).toHaveLength(1);
});
