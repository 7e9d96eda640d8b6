/*
 * Leaves screens while something is still open or under way, and checks that nothing of them
 * reaches the screen that follows. The tests move about inside the running app through the page's
 * __router, since page.goto would load the app anew and so end whatever was pending. For the table
 * of screens, a request is held back until the learner has gone, then let through, so that its
 * reply comes too late.
 */
import type { Page } from '@playwright/test';
import { expect, test } from './fixtures';
import { answer, startLesson } from './lessons';

// Both a narrow and a wide window are tried, with the same steps.
for (const width of [390, 1280]) {
  test(`a lesson that opens from another, or from its result, has a player of its own, at ${width} px`, async ({
    page,
    signIn,
  }) => {
    await signIn();
    await page.setViewportSize({ width, height: 800 });
    // As a push message does.
    const open = (id: string) => page.evaluate((path) => __router.trigger(path, false), `/lesson/${id}/play`);
    // A locator looks for its frame anew at each use, so this one player serves all three lessons.
    // Were the frame of the earlier lesson still the one found, the choices of the next would be
    // missing from it.
    const player = await startLesson(page, 'greeting');
    await open('advising');
    await answer(player, 'What is it for?');
    await player.getByRole('button', { name: 'Exit Lesson' }).click();
    await expect(page.getByTestId('lesson-summary')).toContainText('Nice work, you’re done!');
    // This time the summary of the lesson before is still open, and the new lesson has to come out
    // from under it.
    await open('lifting');
    await answer(player, 'Your legs');
  });
}

type Screen = {
  address: string;
  /** The request whose reply would lead the learner back, or open something. */
  awaits: string;
  like?: string;
  begin?: (page: Page) => Promise<void>;
};

const courseAccess = '**/api/playlists/progress/sync';

/**
 * Each key is a phrase that completes the title of its test.
 */
const screens: Record<string, Screen> = {
  'a locked lesson': { address: '/lesson/state-needs', awaits: courseAccess },
  'a locked lesson that was to play': { address: '/lesson/state-needs/play', awaits: courseAccess },
  'a locked discussion': { address: '/discussion/what-helped', awaits: courseAccess },
  'a locked course': { address: '/course/till', awaits: courseAccess },
  'a lesson that was to play': { address: '/lesson/greeting/play', awaits: courseAccess },
  'an address that leads on': { address: '/launch-lesson?lesson=greeting', awaits: '**/api/lessons/sync*' },
  'a rapid refresh': { address: '/rapid-refresh/service/1', awaits: '**/api/courseprogress/sync*' },
  'a prize claim': {
    address: '/game',
    awaits: '**/api/lottery/claim-prize',
    like: 'uma@example.com',
    // Opening the address isn't enough here: the request goes out once the form is filled in and
    // sent. The other screens have no such steps.
    async begin(page) {
      await page.getByRole('button', { name: 'Play', exact: true }).click();
      await page.getByLabel('First Name').fill('Uma');
      await page.getByLabel('Last Name').fill('Okafor');
      await page.getByLabel('Your advice').fill('One lesson with the first coffee.');
      await page.getByRole('button', { name: 'Claim your prize', exact: true }).click();
    },
  },
};

for (const [name, { address, awaits, like, begin }] of Object.entries(screens)) {
  test(`whoever has left ${name} is not called back, and nothing opens over the next screen`, async ({
    page,
    signIn,
  }) => {
    await signIn({ like });
    await page.emulateMedia({ reducedMotion: 'reduce' });
    await page.setViewportSize({ width: 390, height: 844 });
    let leave = () => {};
    // The function given to a Promise runs at once, so leave already holds the real resolve before
    // a request can come in.
    const hasLeft = new Promise<void>((resolve) => {
      leave = resolve;
    });
    // A matching request waits here before it goes to the back end. Once leave() has been called
    // the promise stays resolved, and later requests pass without a halt.
    await page.route(awaits, async (route) => {
      await hasLeft;
      await route.continue();
    });
    // The wait begins before the page opens, as the request may be sent while goto is still
    // running and would then be missed.
    const asked = page.waitForRequest(awaits);
    await page.goto(address);
    await begin?.(page);
    // The learner may go only when the request is really under way; otherwise there would be no
    // late reply to ignore.
    await asked;
    await page.evaluate(() => __router.navigate('thread', { discussionId: 'wish-list', postId: 'lamp' }));
    // Again the wait is set up first, because the reply may follow leave() at once.
    const answered = page.waitForResponse(awaits);
    leave();
    await answered;
    // The address is right already, and no dialog is there yet, so the checks below would pass at
    // once. The pause gives a late reply three seconds to do its harm.
    await page.waitForTimeout(3000);
    await expect(page).toHaveURL(/wish-list/);
    await expect(page.getByRole('dialog')).toHaveCount(0);
  });
}

test('what lies over a screen goes with it', async ({ page, signIn }) => {
  await signIn({ user: { ks: { notificationsEnabled: true } } });
  const player = await startLesson(page, 'greeting');
  await answer(player, 'Look up and say hello');
  await player.getByRole('button', { name: 'Exit Lesson' }).click();
  await page.getByTestId('lesson-summary').getByRole('button', { name: 'Close' }).click();
  await expect(page.getByTestId('leaderboard-summary')).toBeVisible();
  // Nobody closes the leaderboard summary: it has to go because its screen goes.
  await page.evaluate(() => __router.navigate('home', {}));
  await expect(page.getByTestId('leaderboard-summary')).toBeHidden();

  await page.getByTestId('notification-bell').click();
  await expect(page.getByTestId('notifications-dropdown')).toBeVisible();
  await page.evaluate(() => __router.navigate('profile', {}));
  await expect(page.getByTestId('notifications-dropdown')).toBeHidden();
});

test('the way back from where an address has led on is not that address', async ({ page, signIn }) => {
  await signIn();
  // If the address stayed in the history, going back from /home would meet it and be led on to
  // /home again. The /profile opened first is what the way back must reach instead.
  for (const address of ['/login', '/micro-credentials']) {
    await page.goto('/profile');
    await expect(page.getByRole('heading', { name: 'My Profile' })).toBeVisible();
    await page.evaluate((path) => __router.trigger(path, false), address);
    await expect(page).toHaveURL('/home');
    await page.goBack();
    await expect(page).toHaveURL('/profile');
  }
});
