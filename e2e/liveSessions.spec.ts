/*
 * Moves the browser's clock to see what the app offers before, during and after a live session,
 * and when home announces sessions to come. The clock is installed before the page loads, so that
 * the app's dates and timers follow it from the start.
 */
import { readFile } from 'node:fs/promises';
import { expect, test } from './fixtures';

const MINUTE = 60_000;

test('what a learner can do with a live session changes when it begins and when it ends', async ({
  page,
  signIn,
  backend,
}) => {
  const { username } = await signIn();
  // One moment serves the session's dates and the page's clock, so they cannot drift apart: it
  // begins after 10 minutes and ends after 40.
  const now = Date.now();
  const session = {
    ...{ id: 'ask-the-fire-warden', courseId: 'sharing', courseVersionNumber: 1, isPublished: true },
    title: 'Ask the fire warden',
    description: 'Half an hour.\nBring a question.',
    startDate: new Date(now + 10 * MINUTE).toISOString(),
    endDate: new Date(now + 40 * MINUTE).toISOString(),
    link: 'https://meet.example.com/fire',
    recordingLink: 'https://video.example.com/fire',
  };
  await backend.set({ path: '/api/conferences/ask-the-fire-warden', username, body: session });
  await page.context().route(/meet\.example|video\.example/, (route) => route.fulfill({ body: 'There' }));
  await page.clock.install({ time: now });
  await page.goto('/virtual-classroom/ask-the-fire-warden');

  const saved = page.waitForEvent('download');
  await page.getByRole('button', { name: 'Add to calendar' }).click();
  expect((await saved).suggestedFilename()).toBe('virtual-classroom.ics');
  const file = await readFile(await (await saved).path(), 'utf8');
  // The break inside the description has to be written as a backslash and an "n", as a real one
  // would end the line of the calendar file.
  expect(file).toContain('\nDESCRIPTION:Half an hour.\\nBring a question.\nDTSTART:');

  const opens = async (name: string, address: string) => {
    const opened = page.context().waitForEvent('page');
    await page.getByRole('button', { name }).click();
    await expect(await opened).toHaveURL(address);
  };
  // Minute 11 lies just after the beginning; 30 more make 41, just after the end.
  await page.clock.fastForward(11 * MINUTE);
  await opens('Join', session.link);
  await page.clock.fastForward(30 * MINUTE);
  await opens('View recording', session.recordingLink);
  await expect(page.getByRole('link', { name: session.recordingLink })).toBeVisible();
});

test('home tells once of sessions that are to come', async ({ page, signIn }) => {
  await signIn();
  await page.setViewportSize({ width: 390, height: 844 });
  await page.clock.install();
  await page.goto('/home');
  await expect(page.getByText('Up Next').first()).toBeVisible();
  const dialog = page.getByTestId('upcoming-conference-dialog');
  await expect(async () => {
    // Each try moves the clock another 36 seconds, until the dialog shows.
    await page.clock.runFor(36_000);
    await expect(dialog).toBeVisible({ timeout: 5000 });
  }).toPass();
  await expect(dialog).toContainText('You have multiple virtual classroom sessions scheduled in Among colleagues');
  await dialog.getByRole('button', { name: 'Dismiss' }).click();
  await expect(dialog).toHaveCount(0);
});
