import { enter, expect, test } from './fixtures';

const none = { items: [], totalCount: 0 };

/** What a screen shows, and who says otherwise once the learner comes back to the app. */
const screens = [
  { address: '/home', text: 'Featured course', path: '/api/banners/sync', body: [] },
  {
    address: '/discussion/hardest-customer',
    text: 'She wanted her money',
    path: '/api/app/discussions/*/posts',
    body: none,
  },
];

for (const { address, text, ...news } of screens) {
  test(`${address} is renewed when the learner comes back to it`, async ({ page, backend, signIn }) => {
    const { username } = await signIn();
    await page.setViewportSize({ width: 390, height: 844 });
    await page.clock.install();
    await page.goto(address);
    await expect(page.getByText(text)).toBeVisible();
    await page.clock.runFor(60_000);
    await backend.set({ ...news, username });
    await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));
    await expect(page.getByText(text)).toHaveCount(0);
  });
}

for (const isReplaced of [false, true]) {
  test(`a sign-in form leads into the release that there is by then, a new one: ${isReplaced}`, async ({
    page,
    learner,
  }) => {
    await page.goto('/course/service');
    await expect(page.getByTestId('input-username')).toBeVisible();
    await page.waitForLoadState('networkidle');
    let pages = 0;
    await page.route(
      (url) => url.pathname === '/' || url.pathname.endsWith('.js') || url.pathname === '/course/service',
      async (route) => {
        const request = route.request();
        if (request.isNavigationRequest() && request.frame() === page.mainFrame()) pages += 1;
        if (!isReplaced || pages) await route.continue();
        else if (request.url().endsWith('.js')) await route.fulfill({ status: 404, body: '' });
        else await route.fulfill({ contentType: 'text/html', body: 'Another release' });
      },
    );
    await enter(page, learner.username, learner.password);
    await expect(page.getByTestId('card-greeting')).toBeVisible();
    expect(pages).toBe(Number(isReplaced));
  });
}
