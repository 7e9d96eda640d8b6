import type { Locator, Page } from '@playwright/test';
import { expect, passUntil, test } from './fixtures';
import { type Place, placeOf, slideFinger } from './places';

test.use({ hasTouch: true, viewport: { width: 360, height: 640 } });

/** At a place, as hands do: a locator's `click()` waits until the press would count. */
const hands = {
  mouse: {
    press: (page: Page, place: Place) => page.mouse.click(...place),
    async scroll(page: Page, [x, y]: Place): Promise<void> {
      const browser = await page.context().newCDPSession(page);
      await browser.send('Input.synthesizeScrollGesture', { x, y, yDistance: -150, gestureSourceType: 'mouse' });
    },
    /** So far apart the halves of a double press may lie. */
    shake: 12,
  },
  touch: {
    press: (page: Page, place: Place) => page.touchscreen.tap(...place),
    scroll: (page: Page, [x, y]: Place) =>
      slideFinger(
        page,
        [0, 40, 80, 150].map((way): Place => [x, y - way]),
      ),
    shake: 24,
  },
};

type Find = (page: Page) => Locator;

type Story = {
  like?: string;
  from: string;
  first: Find;
  /** What the next screen brings. */
  next: Find;
  /** What the learner does there: presses that, or the first place again, or scrolls with the hand where it is. */
  does: 'press' | 'press again' | 'scroll';
  leadsTo: RegExp;
};

const stories: Record<string, Story> = {
  'what a screen has just brought can be pressed': {
    from: '/home',
    first: (page) => page.getByRole('link', { name: 'My Profile' }),
    next: (page) => page.getByText('Leaderboards'),
    does: 'press',
    leadsTo: /leaderboards/,
  },
  'a wrong card is left at once': {
    from: '/home',
    first: (page) => page.getByText('Forklift basics').first(),
    next: (page) => page.getByTestId('go-back-button'),
    does: 'press',
    leadsTo: /home/,
  },
  'a double press on a discussion opens no post in it': {
    from: '/course/sharing',
    first: (page) => page.getByText('Your hardest customer', { exact: true }),
    next: (page) => page.getByTestId('post-card').first(),
    does: 'press again',
    leadsTo: /hardest-customer$/,
  },
  'a list that has just opened can be scrolled': {
    like: 'noa@example.com',
    from: '/content-library',
    first: (page) => page.getByRole('link', { name: /View all .*For the shop floor/ }),
    next: (page) =>
      page
        .locator('#route-view-contentLibrarySection')
        .getByTestId(/^LibraryCourseCard/)
        .first(),
    does: 'scroll',
    leadsTo: /section/,
  },
};

for (const [hand, { press, scroll, shake }] of Object.entries(hands)) {
  for (const [name, { like, from, first, next, does, leadsTo }] of Object.entries(stories)) {
    test(`${name}, by ${hand}`, async ({ page, signIn }) => {
      await signIn({ like });
      await page.clock.install();
      await page.goto(from);
      // From now on the next screen is on the device, and comes at once.
      await first(page).click();
      await expect(next(page)).toBeVisible();
      await page.waitForLoadState('networkidle');
      await page.goBack();
      const place = await placeOf(first(page));
      // However long the machine takes, no time passes between the two.
      await page.clock.pauseAt(Date.now() + 60_000);
      await press(page, place);
      const nextPlace = await placeOf(next(page));
      if (does === 'press') await press(page, nextPlace);
      if (does === 'press again') await press(page, [place[0], place[1] + shake]);
      if (does === 'scroll') {
        const top = () => next(page).evaluate((element) => element.getBoundingClientRect().top);
        const before = await top();
        await scroll(page, place);
        await expect.poll(top).toBeLessThan(before - 50);
      }
      await page.clock.resume();
      await expect(page).toHaveURL(leadsTo);
    });
  }
}

test('the stars of the day are not closed by a tap that was meant for home', async ({ page, signIn, backend }) => {
  const { username } = await signIn({ like: 'stella@example.com' });
  // Home tells of these half a minute later, and may lie over the stars with it.
  await backend.set({ path: '/api/conferences/upcoming', username, body: { items: [], totalCount: 0 } });
  await page.clock.install();
  const scrollHome = async () => {
    const place = await placeOf(page.getByText('Forklift basics').first());
    await page.clock.pauseAt(Date.now() + 60_000);
    await hands.touch.scroll(page, place);
  };
  let isScrolled: Promise<void> | undefined;
  await page.route('**/api/stars/check-daily-reward', async (route) => {
    isScrolled ??= scrollHome();
    await isScrolled;
    await route.continue();
  });
  await page.goto('/home');
  const button = page.getByTestId('daily-reward-dialog').getByRole('button', { name: 'OK, thanks!' });
  await passUntil(page, button);
  await page.touchscreen.tap(...(await placeOf(button)));
  await page.clock.resume();
  // It is still there, and takes the next press.
  await button.click();
  await expect(button).toBeHidden();
});
