/*
 * Drives the home page and the search in a real browser, as a learner who looks for a course by
 * banner, tab or typed words. The tests share no state: each gets a learner from signIn, which
 * must come before the first goto, since it writes the saved session that the app starts from. The
 * finders of page pass over what lies in an inert view or tab, and locators look anew at each use,
 * so one made early still serves after the learner has moved on.
 */
import type { Locator, Page } from '@playwright/test';
import { expect, failUntilRetry, test } from './fixtures';

const phone = { width: 390, height: 844 };
const wide = { width: 1280, height: 800 };

async function drag(page: Page, target: Locator, distance: number) {
  // Waits until it stands still. From then on the pages don't turn by themselves.
  await target.hover();
  // The hover has put the mouse on the middle already, so the press lands there and these numbers
  // only say where the move ends. A box at x 100 that is 400 wide gives fromX 300, and a distance
  // of -200 ends at 100, by way of 260, 220, 180 and 140.
  const { x, y, width, height } = (await target.boundingBox()) ?? { x: 0, y: 0, width: 0, height: 0 };
  const [fromX, fromY] = [x + width / 2, y + height / 2];
  await page.mouse.down();
  await page.mouse.move(fromX + distance, fromY, { steps: 5 });
  await page.mouse.up();
}

test('a dragged banner turns the page and opens nothing; a pressed one opens its course', async ({ page, signIn }) => {
  await signIn();
  await page.setViewportSize(wide);
  await page.goto('/home');
  const banner = page.getByRole('link', { name: /Featured course/i });
  const poster = page.getByRole('link', { name: 'Winter comes to aisle four' });
  await drag(page, banner, -200);
  await expect(page.getByRole('button', { name: '2 / 3' })).toHaveAttribute('aria-current', 'true');
  await expect(poster).toBeInViewport();
  await drag(page, poster, 200);
  await expect(banner).toBeInViewport();
  // Letting go of a dragged link could count as a click on it, so the address is checked after
  // both drags.
  await expect(page).toHaveURL('/home');
  await banner.click();
  await expect(page).toHaveURL(/\/course\/allergens/);
});

test.describe('with a finger', () => {
  test.use({ hasTouch: true });

  test('a dot below the banners leads to its own page', async ({ page, signIn }) => {
    await signIn();
    await page.setViewportSize(phone);
    await page.goto('/home');
    await page.getByRole('button', { name: '2 / 3' }).tap();
    await expect(page.getByRole('button', { name: '2 / 3' })).toHaveAttribute('aria-current', 'true');
  });
});

test('the library is sorted below its open menu, and another tab begins at its first row', async ({ page, signIn }) => {
  await signIn();
  await page.setViewportSize(wide);
  await page.goto('/home');
  await page.getByRole('tab', { name: 'Library' }).click();
  const first = page.getByTestId('library-courses-grid').getByRole('heading').first();
  await expect(first).toHaveText('Allergens at the counter');
  await page.getByRole('button', { name: 'Sort courses' }).click();
  await page.getByRole('menuitem', { name: 'Alphabetical' }).click();
  await expect(first).toHaveText('A lesson in every state');
  await expect(page.getByRole('menuitem', { name: 'Newest to oldest' })).toBeVisible();

  const body = page.locator('#route-view-home').getByTestId('view-body');
  // The rows below are still being drawn.
  const scrollDown = (element: Element) => {
    // scrollTop goes no further than the content allows, so the poll sets it again until the rows
    // reach far enough for 900.
    element.scrollTop = 900;
    return element.scrollTop;
  };
  await expect.poll(() => body.evaluate(scrollDown)).toBe(900);
  await page.getByRole('tab', { name: 'For You' }).click();
  await expect.poll(() => body.evaluate(({ scrollTop }) => scrollTop)).toBe(375);
});

test('what fits is suggested while the learner types; what they find leads back to the search', async ({
  page,
  signIn,
}) => {
  await signIn();
  await page.setViewportSize(phone);
  await page.goto('/search');
  const field = page.getByRole('textbox', { name: 'Search for content' });
  const result = page.getByRole('button', { name: /Forklift basics/ });
  await expect(page.getByRole('heading', { name: 'Search', level: 2 })).toBeVisible();
  await field.fill('nowhere');
  await expect(page.getByRole('heading', { name: 'No results found' })).toBeVisible();
  await field.fill('FORK');
  await expect(result).toBeVisible();
  // Suggestion and result are buttons of the same name; the word Course, which comes after Enter,
  // tells them apart.
  await expect(result).not.toContainText('Course');
  await field.press('Enter');
  await expect(result).toContainText('Course');

  await field.fill('house');
  await expect(page.getByRole('button', { name: /House rules/ })).toBeVisible();
  await expect(result).toBeHidden();
  // The empty field offers the search that Enter sent, spelled as it was typed.
  await field.fill('');
  await page.getByRole('button', { name: 'FORK' }).click();
  await result.click();
  await expect(page).toHaveURL(/\/course\/forklift/);
  await page.getByTestId('go-back-button').click();
  await expect(result).toBeVisible();
});

test('a search without a catalogue says so and tries again', async ({ page, signIn }) => {
  await signIn();
  await page.setViewportSize(phone);
  // Has to be in place before the page opens, or the first request for the catalogue would get
  // through.
  const retry = await failUntilRetry(page, '**/api/search/catalog');
  await page.goto('/search');
  await page.getByRole('textbox').fill('fork');
  await page.getByRole('textbox').press('Enter');
  await retry();
  await expect(page.getByRole('button', { name: /Forklift basics/ })).toBeVisible();
});
