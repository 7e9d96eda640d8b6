/*
 * Exercises dialogs, menus, tooltips, a growing text area and an endless list on a gallery page,
 * the way a person would work them. Before each test the page is loaded anew, so no test inherits
 * an open menu or a changed value. The first two tests are registered once per way of pressing,
 * and the dialog test takes its way of closing from a second table with the same keys. The rest
 * vary the window, the motion setting or the clock to reach states that a plain click would not
 * show.
 */
import type { Locator, Page } from '@playwright/test';
import { expect, test } from './fixtures';

// Playwright refuses tap() in a context without touch, so the touch way depends on this.
test.use({ hasTouch: true });

test.beforeEach(async ({ page }) => {
  await page.goto('/gallery.html');
});

/**
 * Without exact, a name matches any part of a label in either case, and "Dialog" would also find
 * "Action dialog" and "Responsive dialog".
 */
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });

const ways: Record<string, (target: Locator) => Promise<void>> = {
  mouse: (target) => target.click(),
  touch: (target) => target.tap(),
  keyboard: (target) => target.press('Enter'),
};

/**
 * A click goes to the middle of its target by default, where the dialog itself may lie. This spot
 * is near the corner of the backdrop.
 */
const beside = { position: { x: 5, y: 5 } };

/**
 * The keys have to be those of the ways above: the lookup in the test casts the name, so a missing
 * key would show only when the test runs.
 */
const closings = {
  mouse: (page: Page) => page.getByTestId('dialog-backdrop').dblclick(beside),
  touch: (page: Page) => page.getByTestId('dialog-backdrop').tap(beside),
  keyboard: (page: Page) => page.keyboard.press('Escape'),
};

for (const [way, press] of Object.entries(ways)) {
  test(`a dialog keeps the focus, closes once and gives the focus back, by ${way}`, async ({ page }) => {
    const opener = button(page, 'Dialog');
    await opener.focus();
    await press(opener);
    const dialog = page.getByRole('dialog');
    await expect(dialog).toBeFocused();
    const [cross, field] = [dialog.getByRole('button'), dialog.getByRole('textbox')];
    // The dialog has two stops, so the third Tab must wrap from the field to the cross instead of
    // leaving for the page behind.
    for (const next of [cross, field, cross]) {
      await page.keyboard.press('Tab');
      await expect(next).toBeFocused();
    }
    await closings[way as keyof typeof closings](page);
    await expect(dialog).toBeHidden();
    await expect(opener).toBeFocused();
    // Has to be 1 in the mouse case too, where the double click hits the backdrop twice.
    await expect(page.getByTestId('Dialog-Value')).toHaveText('1');
  });

  test(`a menu stays open when its trigger is pressed again, by ${way}`, async ({ page }) => {
    const menu = page.getByTestId('dropdown');
    await press(button(page, 'Sort: Newest'));
    await press(button(page, 'Sort: Newest'));
    await expect(menu).toBeVisible();
    await press(menu.getByText('Oldest'));
    await expect(menu).toBeHidden();
    await expect(button(page, 'Sort: Oldest')).toBeFocused();
  });
}

test('a menu closes when the area around it scrolls, when something else is clicked, and on Escape', async ({
  page,
}) => {
  const menu = page.getByTestId('dropdown');
  const trigger = button(page, 'Sort: Newest');
  await trigger.click();
  await expect(menu).toBeVisible();
  // The wheel turns where the mouse is, which is still on the trigger, so it is the area around
  // the menu that scrolls.
  await page.mouse.wheel(0, 50);
  await expect(menu).toBeHidden();
  await trigger.click();
  await page.getByRole('heading', { name: 'Menus' }).click();
  await expect(menu).toBeHidden();
  await trigger.press('Enter');
  await expect(menu).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(menu).toBeHidden();
});

test('arrows, letters and Tab lead through a menu and out of it', async ({ page }) => {
  const row = (name: string) => page.getByRole('menuitem', { name, exact: true });
  const trigger = button(page, 'Sort: Newest');
  // Coming into view is a scroll, and a menu closes when its surroundings scroll.
  await trigger.focus();
  // Focusing may scroll the page, and the browser reports that scroll just before the callbacks of
  // the next frame. The timeout inside it ends after that, so no late scroll event can close the
  // menu opened below.
  await page.evaluate(() => new Promise((resolve) => requestAnimationFrame(() => setTimeout(resolve))));
  await trigger.press('ArrowDown');
  await expect(row('Newest')).toBeFocused();
  // The order matters, as each key starts from the row before: Newest, down to Oldest, End to By
  // name, and the letter o back to Oldest.
  for (const [key, name] of Object.entries({ ArrowDown: 'Oldest', End: 'By name', o: 'Oldest' })) {
    await page.keyboard.press(key);
    await expect(row(name)).toBeFocused();
  }
  await page.keyboard.press('Enter');
  await expect(button(page, 'Sort: Oldest')).toBeFocused();
  // The trigger has the focus again after the choice, and the up arrow opens the menu at its last
  // row, not its first.
  await page.keyboard.press('ArrowUp');
  await expect(row('By name')).toBeFocused();
  await page.keyboard.press('Tab');
  await expect(page.getByRole('menu')).toBeHidden();
  await expect(button(page, 'Toggles')).toBeFocused();
});

test('what reaches the edges of the screen keeps clear of the notch and the bar of a phone', async ({ page }) => {
  await page.setViewportSize({ width: 390, height: 780 });
  await page.emulateMedia({ reducedMotion: 'reduce' });
  await page.addStyleTag({ content: ':root { --sat: 47px !important; --sab: 34px !important }' });
  const dialog = page.getByRole('dialog');
  const boxOfContent = () => dialog.getByTestId('block').boundingBox();
  await button(page, 'From below').click();
  // boundingBox() measures once and doesn't wait for movement to end, hence the reduced motion
  // above. Without a box the zeros make the check fail, since the lower edge must be at 780 - 34 =
  // 746.
  const { y, height } = (await boxOfContent()) ?? { y: 0, height: 0 };
  expect(y + height).toBe(780 - 34);
  await page.keyboard.press('Escape');
  await button(page, 'Responsive dialog').click();
  expect(await boxOfContent()).toMatchObject({ y: 47 });
  expect((await dialog.getByRole('button').boundingBox())?.y).toBeGreaterThan(47);
});

test('a question is a sheet on a tablet held upright, and floats when there is more room', async ({ page }) => {
  await page.setViewportSize({ width: 768, height: 1024 });
  await page.emulateMedia({ reducedMotion: 'reduce' });
  await button(page, 'Action dialog').click();
  const [dialog, cross] = [page.getByRole('dialog'), page.getByTestId('dialog-header-exit')];
  await expect(dialog).toHaveCSS('width', '768px');
  await expect(cross).toBeHidden();
  // One pixel wider than before: 768 still gives a sheet of full width, 769 the floating dialog of
  // 400.
  await page.setViewportSize({ width: 769, height: 1024 });
  await expect(dialog).toHaveCSS('width', '400px');
  await expect(cross).toBeVisible();
});

test('dialogs and menus come and go without movement too', async ({ page }) => {
  await page.emulateMedia({ reducedMotion: 'reduce' });
  await button(page, 'From below').click();
  await expect(page.getByRole('dialog')).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(page.getByRole('dialog')).toBeHidden();
  await button(page, 'Sort: Newest').click();
  await page.getByTestId('dropdown').getByText('Oldest').click();
  await expect(page.getByTestId('dropdown')).toBeHidden();
});

test('a tooltip waits before it comes and before it goes, but not on Escape', async ({ page }) => {
  // The clock has to be in place before the page loads, or timers would be set on the real one.
  // Once paused, time moves only through runFor: 299 ms is just too short, and one more makes the
  // 300.
  await page.clock.install({ time: 0 });
  await page.reload();
  await expect(button(page, 'Waits')).toBeVisible();
  await page.clock.pauseAt(60_000);
  const tooltip = page.getByRole('tooltip');
  await button(page, 'Waits').hover();
  await page.clock.runFor(299);
  await expect(tooltip).toBeHidden();
  await page.clock.runFor(1);
  await expect(tooltip).toBeVisible();
  await page.mouse.move(0, 0);
  await page.clock.runFor(299);
  await expect(tooltip).toBeVisible();
  await page.clock.runFor(1);
  await expect(tooltip).toBeHidden();
  await button(page, 'Waits').hover();
  await page.clock.runFor(300);
  await page.keyboard.press('Escape');
  // Runs what is due now without letting time pass, so the tooltip can't owe its going to the wait
  // of 300 ms.
  await page.clock.runFor(0);
  await expect(tooltip).toBeHidden();
});

test('a text area grows with its text', async ({ page }) => {
  const area = page.getByTestId('growing-text');
  const height = async () => (await area.boundingBox())?.height ?? 0;
  const before = await height();
  await area.fill(`${await area.inputValue()}\nand another line`);
  // One more line is 24 pixels, and a difference of 0 below means that nothing is left to scroll.
  expect(await height()).toBe(before + 24);
  expect(await area.evaluate((element) => element.scrollHeight - element.clientHeight)).toBe(0);
});

test('a long list has neither gaps nor repeats when rows arrive while it loads', async ({ page }) => {
  const list = page.getByTestId('endless-list');
  const rows = list.getByText(/^Row/);
  await expect(rows).toHaveCount(20);
  await button(page, 'A new row arrives at the service').click();
  // Each try scrolls to the end as it is then, which may load more rows. The short timeout lets
  // the next scroll follow soon instead of waiting for a last row that isn't loaded yet.
  await expect(async () => {
    await list.evaluate((element) => element.scrollTo(0, element.scrollHeight));
    await expect(rows.last()).toHaveText('Row 1', { timeout: 50 });
  }).toPass();
  // Reads the rows once, without waiting, so Row 1 must have been seen before. Index 0 gives Row
  // 45 and index 44 gives Row 1: a gap, a repeat or a wrong order all fail.
  expect(await rows.allTextContents()).toEqual(Array.from({ length: 45 }, (_, i) => `Row ${45 - i}`));
});
