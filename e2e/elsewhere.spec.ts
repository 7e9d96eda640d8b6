import type { Page } from '@playwright/test';
import { elsewhere } from './elsewhere';
import { expect, test } from './fixtures';

type Elsewhere = ReturnType<typeof elsewhere>;

type Change = {
  /** Where the learner has been before: what these screens have shown is held from then on. */
  seen: string[];
  /** What they do on another device meanwhile. */
  there: (other: Elsewhere) => Promise<void>;
  /** Where they look next, without a reload. */
  next: string;
  expected: (page: Page) => Promise<void>;
};

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });

/** One change for each kind of thing that the device keeps. */
const changes: Record<string, Change> = {
  'a lesson that was passed': {
    seen: ['/course/service'],
    there: (other) => other.pass('greeting'),
    next: '/course/service',
    expected: (page) => expect(page.getByTestId('card-greeting').getByTestId('completed-icon')).toBeVisible(),
  },
  'the discussion that another one waits for': {
    seen: ['/course/sharing', '/discussion/what-helped'],
    there: (other) => other.pass('hardest-customer'),
    next: '/discussion/what-helped',
    expected: (page) => expect(button(page, 'Add Post')).toBeVisible(),
  },
};

const visit = async (page: Page, address: string) => {
  await page.evaluate((path) => __router.trigger(path), address);
  await expect(page).toHaveURL(address);
  await page.waitForLoadState('networkidle');
};

for (const [kind, { seen, there, next, expected }] of Object.entries(changes)) {
  test(`what was done elsewhere is known here without a reload: ${kind}`, async ({ page, backend, signIn }) => {
    const learner = await signIn();
    await page.setViewportSize({ width: 390, height: 844 });
    await page.goto('/home');
    await expect(page.locator('#route-view-home')).toBeVisible();
    for (const address of seen) await visit(page, address);
    await visit(page, '/home');
    await there(elsewhere(backend, learner));
    await visit(page, next);
    await expected(page);
  });
}
