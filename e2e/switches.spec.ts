/*
 * Checks in the browser how settings and the state of a learner decide where an address leads. The
 * table runs one test per row, in which a learner signs in with the row's settings, opens its
 * address and is compared with its texts and end address. The later tests are written out, since
 * they need several sign-ins, tabs or reloads. Many checks are for something absent, so they
 * follow one for something visible, which shows that the page has been drawn.
 */
import type { UserChanges } from '../backend/learners';
import { enter, expect, test } from './fixtures';

const phone = { width: 390, height: 844 };
const noAccess = 'Oops, you don’t have access';

/** With these settings, an address leads there, and shows the first text but not the second. */
const table: [settings: object, address: string, end: string, shown: string, hidden?: string][] = [
  [{ hasAccess: false }, '/course/service', '/home', noAccess, 'Up Next'],
  [
    { hasAccess: null, content: undefined },
    '/course/service',
    '/course/service',
    'When something went wrong',
    noAccess,
  ],
  [{ hasAccess: undefined, content: {} }, '/home', '/home', 'Up Next', noAccess],
  [{ leaderboardEnabled: true }, '/course/service', '/course/service', 'View Leaderboard'],
  [{ leaderboardEnabled: false }, '/course/service', '/course/service', 'When something', 'View Leaderboard'],
  [{ enableStarBar: true }, '/game', '/game', 'Play', noAccess],
  [{ enableStarBar: false }, '/game', '/game', noAccess, 'Play'],
  [{ enableStars: false }, '/game', '/game', noAccess, 'Play'],
  [{ notificationsEnabled: false }, '/notifications', '/notifications', noAccess],
  [{ socialLearning: true }, '/social/kind-questions', '/social/kind-questions', 'Questions that help'],
  [{ socialLearning: false }, '/social/kind-questions', '/lesson/kind-questions', 'Questions that help'],
];

for (const [settings, address, end, shown, hidden] of table) {
  // JSON.stringify drops keys whose value is undefined, so the replacer turns these into null: {
  // hasAccess: undefined, content: {} } reads {"hasAccess":null,"content":{}} in the title. False
  // stays false, because ?? replaces nothing but null and undefined.
  test(`with ${JSON.stringify(settings, (_, value) => value ?? null)}, ${address} leads to ${end} and “${shown}”`, async ({
    page,
    signIn,
  }) => {
    await signIn({ user: { ks: settings } as UserChanges });
    await page.setViewportSize(phone);
    await page.goto(address);
    // Part of a text is enough here, as with "When something", and first() allows for several
    // matches, which would otherwise fail the check.
    await expect(page.getByText(shown).first()).toBeVisible();
    await expect(page).toHaveURL(end);
    // An exact match keeps a short word such as "Play" from being found inside a longer text. Rows
    // without a fifth entry skip this.
    if (hidden) await expect(page.getByText(hidden, { exact: true })).toHaveCount(0);
  });
}

test('the old menus offer to boost only to who has answered something', async ({ page, backend, signIn }) => {
  const oldMenus = { user: { ks: { newNavbarEnabled: false } } };
  const { username } = await signIn(oldMenus);
  await page.setViewportSize(phone);
  const nothing = { slideCount: 0, courses: [], availableFrom: '0001-01-01T00:00:00.0000000' };
  // The empty answer is set for this username alone, so that the second sign-in below is not
  // affected by it.
  await backend.set({ path: '/api/brainboost/sessions', username, body: nothing });
  // Listening starts before the page is opened. Without waiting for the reply, the missing icon
  // could just mean that the answer had not come yet.
  const asked = page.waitForResponse('**/api/brainboost/sessions');
  await page.goto('/home');
  await asked;
  const icon = page.getByRole('button', { name: 'Rarez Eravi' });
  await expect(page.getByText('Up Next')).toBeVisible();
  await expect(icon).toHaveCount(0);

  await signIn(oldMenus);
  await page.goto('/home');
  await expect(icon).toBeVisible();
});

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
  // The link is opened while the unverified learner is still signed in: it has to replace that
  // session without a sign-out before.
  await page.goto(`/sso-login?magicLink=true&token=${await backend.mailedToken(ben.username)}`);
  await expect(page).toHaveURL('/home');

  // The second way out starts from a course address, which is refused just like the login page
  // was.
  await signIn(unverified);
  await page.goto('/course/service');
  await expect(page).toHaveURL('/user-not-verified');
  await page.getByRole('button', { name: 'Sign out' }).click();
  await enter(page, ben.username, ben.password);
  await expect(page).toHaveURL('/home');
});

test('an app that was opened for one course leads back to it, also after a reload, until the session ends', async ({
  page,
  backend,
  signIn,
}) => {
  await signIn();
  await page.setViewportSize(phone);
  const course = '/course/service?restrictToCourseScreen=true';
  const menus = page.getByRole('navigation');
  const back = page.getByRole('button', { name: 'Back' });
  await page.goto(course);
  await page.getByRole('button', { name: 'View Leaderboard' }).click();
  // Until it is there, "Back" leads to where the learner came from.
  await expect(page.getByTestId('leaderboard-podium')).toBeVisible();
  // Two steps back are needed: from the podium to the list of leaderboards, and from there to the
  // course, with the restricting parameter still in its address.
  await back.click();
  await expect(page).toHaveURL('/leaderboards');
  await back.click();
  await expect(page).toHaveURL(course);

  // This loads the app anew at an address without the parameter. That the menus stay away and
  // "Back" leads to the course shows that the restriction is remembered outside the address.
  await page.goto('/lesson/greeting');
  await expect(menus).toHaveCount(0);
  await back.click();
  await expect(page).toHaveURL(course);

  // A second page of the same context shares its storage, so signing out there must also send the
  // first page to the login, though nothing is done in it.
  const other = await page.context().newPage();
  await other.goto('/profile');
  await other.getByRole('button', { name: 'Sign out' }).click();
  await expect(page).toHaveURL('/login');
  const ben = await backend.addLearner({ like: 'ben@example.com' });
  await enter(page, ben.username, ben.password);
  await expect(page).toHaveURL('/home');
  // The menus are back for the next learner in the same tab, so the restriction went with the
  // session.
  await expect(menus).not.toHaveCount(0);
});

test('whoever has read why the one lesson is locked stays there', async ({ page, signIn }) => {
  await signIn();
  await page.setViewportSize(phone);
  const lesson = '/lesson/sale?restrictToLessonScreen=true';
  await page.goto('/lesson/sale/play?restrictToLessonScreen=true');
  const dialog = page.getByRole('dialog');
  await dialog.getByRole('button', { name: 'OK' }).click();
  await expect(dialog).toHaveCount(0);
  // OK leads from the play address to the lesson's own page, and the parameter must survive that
  // step.
  await expect(page).toHaveURL(lesson);
});

test('an address that is entered in the tab of one lesson opens the whole app, and so does the next learner', async ({
  page,
  signIn,
}) => {
  await signIn();
  await page.setViewportSize(phone);
  const lesson = '/lesson/greeting?restrictToLessonScreen=true';
  const start = page.getByTestId('start-lesson');
  const back = page.getByRole('button', { name: 'Back' });
  for (const address of ['/course/service', '/lesson/kind-questions', '/home', '/']) {
    await page.goto(lesson);
    await expect(start).toBeVisible();
    // The lesson's own address without the parameter, and a reload on top, do not lift the
    // restriction; a different address, opened next, does.
    await page.goto('/lesson/greeting');
    await page.reload();
    await expect(start).toBeVisible();
    await expect(back).toHaveCount(0);
    await page.goto(address);
    const isHome = ['/home', '/'].includes(address);
    // Home is recognised by its navigation, the other pages by their "Back" button. "/" counts as
    // home too and is expected to end at "/home".
    await (isHome ? page.getByRole('navigation') : back).waitFor();
    await expect(page).toHaveURL(isHome ? '/home' : address);
  }
  // Going back in the history returns to the lesson as it was, restricted again, although the
  // whole app was open in between.
  await page.goBack();
  await expect(start).toBeVisible();
  await expect(back).toHaveCount(0);
  // A new sign-in ends the restriction for good: the address that showed no "Back" a moment ago
  // now shows it.
  await signIn();
  await page.goto('/lesson/greeting');
  await expect(back).toBeVisible();
});
