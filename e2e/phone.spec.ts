/*
 * Browser tests of the app as it runs on a phone, with the device played by localStorage keys that
 * begin with "device:". A test sets such a key to choose the platform, the network or a tapped
 * reminder, and then loads a page or acts on it. Lessons are downloaded with a line and opened
 * without one, so what shows then has to come from the phone. The order matters: a download must
 * be finished, or broken off at a known point, before the next step.
 */
import { expect, phoneTest as test } from './fixtures';
import { expectFilesToShow, playerOf } from './lessons';

/**
 * The file is made in memory. Its width of 9 pixels is what the tests look for later, to know this
 * picture from another one.
 */
const picture = {
  name: 'me.svg',
  mimeType: 'image/svg+xml',
  buffer: Buffer.from('<svg xmlns="http://www.w3.org/2000/svg" width="9" height="9"><circle r="9"/></svg>'),
};

test('a learner with a phone comes by a mailed link, changes the picture and learns without a line', async ({
  page,
  context,
  backend,
  learner,
}) => {
  await page.goto('/login');
  await expect(page.getByTestId('input-username')).toBeVisible();
  const token = await backend.mailedToken(learner.username);
  // The phone hands the link to the app, which is open.
  const link = `ks://sso-login?magicLink=true&token=${token}`;
  await page.evaluate((address) => (window as unknown as { openLink: (link: string) => void }).openLink(address), link);
  await expect(page).toHaveURL('/home');

  await page.goto('/profile');
  const avatar = page.getByTestId('profile-avatar');
  await avatar.getByRole('button').click();
  const choosing = page.waitForEvent('filechooser');
  await page.getByRole('menuitem', { name: 'Choose photo' }).click();
  await (await choosing).setFiles(picture);
  // An image that has not loaded has a natural width of 0, so 9 means that the chosen file is
  // really shown.
  await expect(avatar.locator('img')).toHaveJSProperty('naturalWidth', 9);

  // A mobile network whose kind the phone can't tell
  await page.evaluate(() => localStorage.setItem('device:network', 'unknown'));
  // As the kind of network is unknown, each download first asks in a dialog. The button is called
  // Remove once the lesson is there, and the loop waits for that because the line is cut right
  // after it.
  for (const [course, lesson] of [
    ['service', 'greeting'],
    ['waste', 'waste-know'],
  ]) {
    await page.goto(`/course/${course}`);
    const button = page.getByTestId(`download-${lesson}`);
    await button.click();
    await page.getByRole('dialog').getByRole('button', { name: 'Continue' }).click();
    await expect(button).toHaveAccessibleName('Remove');
  }

  await context.setOffline(true);
  // The page is still the course of the second lesson, and it now has to load without a line.
  await page.reload();
  await page.getByTestId('card-waste-know').getByRole('button').first().click();
  await page.getByTestId('start-lesson').click();
  const player = playerOf(page);
  await player.locator('.slide.active').getByRole('button', { name: "let's go" }).click();
  await player.locator('.slide.active').getByRole('button', { name: 'Continue' }).click();
  await player.getByRole('button', { name: 'Exit Lesson' }).click();
  await expect(page.getByTestId('lesson-summary')).toContainText('Nice work, you’re done!');

  // A script opened as a page has the same origin as the app, and so the same localStorage, but
  // does not run the app. The reminder can thus be laid down before the app starts.
  await page.goto('/settings.js');
  await context.setOffline(false);
  // The tap on a reminder starts the app.
  await page.evaluate(() =>
    localStorage.setItem(
      'device:tapped-reminder',
      JSON.stringify({ id: 7, data: { type: 'content', lessonId: 'greeting' } }),
    ),
  );
  await page.goto('/');
  await expect(page).toHaveURL(/\/lesson\/greeting/);
  const results = async () => (await backend.records(learner.username)).filter(({ type }) => type === 'attempt');
  // The lesson was finished without a line, so its attempt can reach the backend only after the
  // app is back online. Hence the polling.
  await expect.poll(results).toHaveLength(1);
});

test('a picture is there though Android has ended the app for its camera', async ({ page, signIn }) => {
  await signIn();
  await page.evaluate(() => {
    localStorage.setItem('device:platform', 'Android');
    localStorage.setItem('device:ends-app', 'yes');
  });
  await page.goto('/profile');
  const avatar = page.getByTestId('profile-avatar');
  await avatar.getByRole('button').click();
  const choosing = page.waitForEvent('filechooser');
  await page.getByRole('menuitem', { name: 'Take photo' }).click();
  await (await choosing).setFiles(picture);
  // The app starts again at its root and then finds its own way back to the profile, so both
  // addresses are awaited in this order.
  await expect(page).toHaveURL('/');
  await expect(page).toHaveURL('/profile');
  await expect(avatar.locator('img')).toHaveJSProperty('naturalWidth', 9);
});

for (const platform of ['iOS', 'Android']) {
  test(`${platform} brings each file of a lesson, also after a download that broke off`, async ({
    page,
    context,
    signIn,
  }) => {
    await signIn();
    await page.evaluate((name) => localStorage.setItem('device:platform', name), platform);
    let isHeld = true;
    // A handler that neither continues nor answers leaves the request hanging. The download thus
    // stays unfinished until isHeld is false.
    await context.route('**/bell.mp3', (route) => (isHeld ? undefined : route.continue()));
    await page.goto('/course/slide-types');
    const button = page.getByTestId('download-to-take-along');
    await button.click();
    // Two digits, from 10 to 99: the download has begun to bring files but is not complete.
    await expect(button).toHaveAccessibleName(/^Downloading [1-9]\d%$/);
    // The reload must not come before the held file is noted among the transfers, or the download
    // would break off at another point.
    await page.waitForFunction(() => localStorage.getItem('device:transfers')?.includes('bell.mp3'));
    isHeld = false;
    await page.reload();
    await button.click();
    await expect(button).toHaveAccessibleName('Remove');

    await context.setOffline(true);
    await page.goto('/lesson/to-take-along');
    await page.getByTestId('start-lesson').click();
    await expectFilesToShow(playerOf(page).locator('.slide.active'));
  });
}
