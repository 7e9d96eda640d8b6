import { expect, failUntilRetry, test } from './fixtures';

const phone = { width: 390, height: 844 };
const wide = { width: 1280, height: 800 };

test('a lesson of a course that is over says so, on a phone as on a wide window', async ({ page, signIn }) => {
  await signIn();
  for (const size of [phone, wide]) {
    await page.setViewportSize(size);
    await page.goto('/search');
    await page.getByRole('textbox').first().fill('Prices in the summer sale');
    // The first result: below it the term may stand among those of before.
    await page
      .getByRole('button', { name: /Prices in the summer sale/ })
      .first()
      .click();
    const lesson = page.locator('#route-view-lesson').getByTestId('locked-overlay');
    // Beside its course, the course says it.
    await expect(size === phone ? lesson : page.getByRole('dialog')).toContainText('This course expired on');
    await expect(page.getByText('This course expired on')).toHaveCount(1);
  }
  // Nor can it be played by its address.
  await page.goto('/lesson/sale/play');
  await expect(page.getByTestId('locked-dialog')).toContainText('This course expired on');
});

for (const [address, text] of [
  ['/course/service', 'When something went wrong'],
  ['/briefcase-document/welcome/phrases', 'you need to complete How we talk to each other.'],
  ['/discussion/what-helped', 'you need to complete Your hardest customer.'],
  ['/rapid-refresh/service/1', 'Quick on your feet'],
] as const) {
  test(`${address} has failed to load when progress does not come, and can be tried again`, async ({
    page,
    signIn,
  }) => {
    await signIn();
    await page.setViewportSize(phone);
    const retry = await failUntilRetry(page, /api\/(lesson-progress\?|courseprogress\/sync)/);
    await page.goto(address);
    await retry();
    await expect(page.getByText(text)).toBeVisible();
  });
}

test('who has read why a discussion is locked reads it again on the next visit, not whenever the line is back', async ({
  page,
  context,
  signIn,
}) => {
  await signIn();
  await page.setViewportSize(phone);
  await page.goto('/discussion/what-helped');
  const dialog = page.getByRole('dialog');
  await dialog.getByRole('button', { name: 'OK' }).click();
  await expect(dialog).toHaveCount(0);
  await context.setOffline(true);
  const loaded = page.waitForResponse(/lesson-progress.*hardest-customer/);
  await context.setOffline(false);
  await loaded;
  // What it waits for comes last.
  await page.waitForTimeout(1000);
  await expect(dialog).toHaveCount(0);
  await page.evaluate(() => __router.navigate('home', {}));
  await page.evaluate(() => __router.navigate('discussion', { id: 'what-helped' }));
  await expect(dialog).toContainText('you need to complete Your hardest customer.');
});

test('what was found stands beside its own course, not beside the next', async ({ page, signIn }) => {
  await signIn();
  await page.setViewportSize(wide);
  await page.goto('/search');
  await page.getByRole('textbox').first().fill('House rules');
  await page.getByRole('button', { name: /House rules/ }).click();
  await expect(page.getByTestId('detail briefcaseDocument')).toContainText('House rules');
  await page.evaluate(() => __router.navigate('home', {}));
  await page.evaluate(() => __router.navigate('course', { id: 'service' }));
  await expect(page.getByTestId('detail lesson')).toContainText('The first ten seconds');
});
