import { expect, test } from './fixtures';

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
