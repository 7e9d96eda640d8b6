/*
 * Checks the frame around the screens: menus, search, the detail beside a course, messages to an
 * embedding page, the greeting, and whether a screen appears complete. Which menus and messages
 * there are depends on the `ks` settings given to `signIn`, and the window size decides how the
 * menus look. The last tests slow down chosen backend paths and then read the page once, without
 * retrying, because they are about the very first state that a learner sees.
 */
import type { Page } from '@playwright/test';
import { expect, test } from './fixtures';

const PHONE = { width: 390, height: 844 };

const view = (page: Page, routeName: string) => page.locator(`#route-view-${routeName}:not([inert])`);

test('the menus lead where the organisation lets its learners go', async ({ page, signIn }) => {
  await signIn({ user: { ks: { newNavbarEnabled: true, myProfileEnabled: false } } });
  await page.setViewportSize(PHONE);
  await page.goto('/home');
  const bar = page.getByTestId('app-bottom-nav');
  // With the profile switched off, two links are left in the bar.
  await expect(bar.getByRole('link')).toHaveCount(2);
  await bar.getByRole('link', { name: 'Search' }).click();
  await expect(page).toHaveURL('/search');

  await signIn({ user: { ks: { newNavbarEnabled: false, leaderboardEnabled: false } } });
  await page.goto('/home');
  await page.getByTestId('menu-toggle').click();
  const menu = page.getByTestId('app-nav');
  // A list of texts has to match in number and order, so a link to the leaderboard, which is
  // switched off, would fail this.
  await expect(menu.getByRole('link')).toHaveText(['Content', 'My Profile', 'Star Bar', 'My Performance']);
  await menu.getByRole('link', { name: 'My Profile' }).click();
  await expect(view(page, 'profile')).toBeVisible();
  // On a phone the menu closes behind the chosen link. At 1280 it is in view again and marks the
  // current page, until a course hides it.
  await expect(menu).toBeHidden();
  await page.setViewportSize({ width: 1280, height: 800 });
  await expect(menu.getByRole('link', { name: 'My Profile' })).toHaveAttribute('aria-current', 'page');
  await page.evaluate(() => __router.navigate('course', { id: '5' }));
  await expect(menu).toBeHidden();
});

test('the search of a wide window remembers what was searched for', async ({ page, signIn }) => {
  await signIn();
  await page.goto('/profile');
  const field = page.getByRole('textbox', { name: 'Search for content' });
  await field.fill('fire safety');
  await field.press('Enter');
  await expect(page).toHaveURL('/search');
  await page.getByRole('button', { name: 'Clear' }).click();
  await expect(page).toHaveURL('/home');
  await expect(field).toHaveValue('');
  await page.getByRole('link', { name: 'Ada Moreau' }).click();
  await field.click();
  const panel = page.getByTestId('search-popover');
  // The suggestion is chosen by keyboard, and `press` focuses it first, so the panel has to stay
  // open while the focus moves out of the field.
  await panel.getByRole('button', { name: 'fire safety' }).press('Enter');
  await expect(page).toHaveURL('/search');
  await expect(field).toHaveValue('fire safety');
  await page.getByTestId('app-desktop-nav').getByRole('link', { name: 'Content' }).press('Enter');
  await expect(page).toHaveURL('/home');
  await expect(panel).toBeHidden();
  await field.fill('forklift');
  // A suggested course opens directly; unlike a search term it does not lead to `/search`.
  await panel.getByRole('button', { name: 'Forklift basics' }).click();
  await expect(page).toHaveURL('/course/forklift');
  await expect(panel).toBeHidden();
});

test('a link into a course opens the course with that very item beside it', async ({ page, signIn }) => {
  await signIn();
  await page.goto('/briefcase-document/welcome/house-rules');
  await expect(page).toHaveURL('/course/welcome');
  await expect(page.getByTestId('detail briefcaseDocument')).toContainText('House rules');
  // The link was the first thing opened, so there is no earlier screen of the app to return to,
  // and the button leads home.
  await page.getByTestId('go-back-button').click();
  await expect(page).toHaveURL('/home');
});

test('a course stays where what fills the room beside it does not load', async ({ page, signIn }) => {
  await signIn();
  await page.route('**/assets/DetailPlaceholders*', (route) => route.abort());
  // Waited for from before the page opens, as the message may come during the load. Once it has
  // come, the failure has happened and the check of the course means something.
  const failed = page.waitForEvent('console', (message) => message.text().includes('FailedLoad'));
  // It is over: no lesson opens beside it.
  await page.goto('/course/sale');
  await failed;
  await expect(page.getByTestId('main course')).toContainText('The summer sale');
});

test('a lost connection leads away from the games', async ({ page, signIn, context }) => {
  await signIn();
  await page.goto('/game');
  await expect(view(page, 'game')).toBeVisible();
  await context.setOffline(true);
  await expect(page).toHaveURL('/home');
});

test('the page around the app hears what happens in it', async ({ page, signIn, backend }) => {
  const { username } = await signIn({ user: { ks: { postMessageWindowLocationEnabled: true } } });
  const heard: string[] = [];
  await page.exposeFunction('hear', (message: string) => heard.push(message));
  // The content is replaced but the page keeps its address, so the frame's relative `src` resolves
  // to the app. The listener stands before the frame and misses none of its messages.
  await page.setContent(`
    <script>addEventListener('message', ({ data }) => hear(data))</script>
    <iframe src="/home?secret=1" style="width: 1000px; height: 700px"></iframe>`);
  // The whole list is compared, in order. The path is `/home`: the query `secret=1` must not be
  // passed on to the page around.
  await expect
    .poll(() => heard)
    .toEqual(['{"type":"location_changed","path":"/home"}', 'KestovaEvents-homeScreenRendered', 'KestovaEvents-ready']);

  await backend.set({ path: '/api/users/sync', username, status: 401 });
  const [, frame] = page.frames();
  // Moves on before the reload, so that the farewell has to name `/profile`, the place where the
  // start failed.
  await frame?.evaluate(() => __router.navigate('profile', {}));
  await frame?.evaluate(() => location.reload());
  const farewells = [
    'KestovaEvents-unauthorized',
    '{"type":"error_bootstrap","reason":"unauthorized","path":"/profile"}',
  ];
  // Other messages may come in between and the order is free; both farewells just have to be among
  // them.
  await expect.poll(() => heard).toEqual(expect.arrayContaining(farewells));
});

test('an organisation greets its learners once a day', async ({ page, signIn }) => {
  const splashScreen = { enabled: true, logo: '', background: '', textColor: 'white' };
  await signIn({ user: { splashScreen } });
  await page.goto('/home');
  const splash = page.getByRole('dialog', { name: 'Tap anywhere to continue' });
  await splash.click();
  await expect(splash).toBeHidden();
  await page.reload();
  // The splash is also hidden while nothing has loaded, so home has to be there before its absence
  // counts.
  await expect(view(page, 'home')).toBeVisible();
  await expect(splash).toBeHidden();
});

test('a screen comes with all that it shows, so that nothing moves under a finger', async ({
  page,
  signIn,
  backend,
}) => {
  // Learner, address, the part to wait for, and then the parts that must be there by that time.
  const cases = [
    ['ada@example.com', '/profile', 'settings-section', 'achievement-section', 'game-section'],
    ['noa@example.com', '/course/safety', 'courseTitle', 'course-certificate', 'micro-credential'],
    ['ada@example.com', '/discussion/hardest-customer', 'post-card', 'detail-header'],
    ['ada@example.com', '/home', 'UpNextSection-section', 'banner-background-image'],
    ['ada@example.com', '/course/leading', 'tab-label-lessons', 'locked-overlay'],
  ] as const;
  for (const [like, address, lowest, ...parts] of cases) {
    const { username } = await signIn({ like });
    // Holds these replies back by a second, so that a screen which did not wait for them would
    // show its parts one after another.
    for (const path of ['/api/discussions/*/progress', '/api/banners/sync', '/api/playlists/**'])
      await backend.set({ path, username, delay: 1000 });
    await page.goto(address);
    await expect(page.getByTestId(lowest).first()).toBeVisible();
    // `isVisible` answers at once and does not retry. On `/home`, for example, the banner image
    // has to be there as soon as the section `UpNextSection-section` is, although the banners come
    // a second late.
    for (const part of parts) expect(await page.getByTestId(part).first().isVisible(), part).toBe(true);
  }
});

test('the buttons of a lesson mean from the start what they mean later, and stay in their place', async ({
  page,
  signIn,
  backend,
}) => {
  const { username } = await signIn();
  // Progress takes one second and the course two, so a button drawn too early would first show a
  // wrong word or move later.
  await backend.set({ path: '/api/lesson-progress/**', username, delay: 1000 });
  await backend.set({ path: '/api/courses/**', username, delay: 2000 });
  await page.setViewportSize(PHONE);
  const start = page.getByTestId('start-lesson');
  await page.goto('/lesson/first-day');
  await expect(start).toBeVisible();
  // Read once and not retried, so a wrong first word that is put right afterwards still fails.
  expect(await start.innerText()).toBe('Resume Lesson');

  await page.goto('/lesson/who-we-are');
  await expect(start).toBeVisible();
  expect(await start.innerText()).toBe('Restart Lesson');
  // Where it stands in the layout, also while it still moves in.
  const topOf = () =>
    start.evaluate((button) => {
      let top = 0;
      // Adds up the offsets through all positioned ancestors: a button 20 below a box that is
      // itself 300 down gives 320. Transforms do not count in `offsetTop`, so a screen that is
      // still sliding in gives its final place.
      for (let box = button as HTMLElement | null; box; box = box.offsetParent as HTMLElement | null)
        top += box.offsetTop;
      return top;
    });
  const top = await topOf();
  // This button comes later than the first measurement; its arrival must not push the start button
  // up or down.
  await expect(page.getByRole('button', { name: 'Next Lesson' })).toBeVisible();
  expect(await topOf()).toBe(top);
});

test('the menus leave a screen that has none, however soon after the start it opens', async ({ page, signIn }) => {
  await signIn();
  await page.goto('/home');
  const menus = page.getByRole('navigation');
  await expect(menus).toBeVisible();
  await page.evaluate(() => __router.navigate('discussion', { id: 'hardest-customer' }));
  // Waits for the discussion itself, so that the menus are looked at with the new screen in place
  // and not during the change.
  await expect(page.getByRole('button', { name: 'Add Post' })).toBeVisible();
  await expect(menus).toBeHidden();
});
