import type { Locator, Page } from '@playwright/test';
import { expect, test } from './fixtures';
import { type Place, placeOf } from './places';

test.use({ hasTouch: true, viewport: { width: 390, height: 844 } });

/** At a place, as hands do: a locator's `click()` waits until the press would count. */
const ways = {
  mouse: (page: Page, place: Place) => page.mouse.click(...place),
  touch: (page: Page, place: Place) => page.touchscreen.tap(...place),
};

type Find = (page: Page) => Locator;

type Story = {
  from: string;
  first: Find;
  /** What the next screen brings. */
  next: Find;
  /** Where that is pressed, too, and not the first place again. */
  isMeant: boolean;
  leadsTo: RegExp;
};

const stories: Record<string, Story> = {
  'what a screen has just brought can be pressed': {
    from: '/home',
    first: (page) => page.getByRole('link', { name: 'My Profile' }),
    next: (page) => page.getByText('Leaderboards'),
    isMeant: true,
    leadsTo: /leaderboards/,
  },
  'a wrong card is left at once': {
    from: '/home',
    first: (page) => page.getByText('Forklift basics').first(),
    next: (page) => page.getByTestId('go-back-button'),
    isMeant: true,
    leadsTo: /home/,
  },
  'a double press on a discussion opens no post in it': {
    from: '/course/sharing',
    first: (page) => page.getByText('Your hardest customer', { exact: true }),
    next: (page) => page.getByTestId('post-card').first(),
    isMeant: false,
    leadsTo: /hardest-customer$/,
  },
};

for (const [way, press] of Object.entries(ways)) {
  for (const [name, { from, first, next, isMeant, leadsTo }] of Object.entries(stories)) {
    test(`${name}, by ${way}`, async ({ page, signIn }) => {
      await signIn();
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
      await press(page, isMeant ? nextPlace : place);
      await page.clock.resume();
      await expect(page).toHaveURL(leadsTo);
    });
  }
}
