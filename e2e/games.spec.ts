/*
 * Plays the reels, the tiles and the auction against the local back end, then claims prizes and
 * looks at badges. Stars are the price, so several tests compare the balance before and after.
 * Failures come from backend.set, here for one learner's requests: with times for that many of
 * them, else until the test ends. Such a switch has to be set before the press or the visit that
 * it is meant for.
 */
import type { Page } from '@playwright/test';
import { expect, failUntilRetry, passUntil, test } from './fixtures';

/** With the star balance above every screen */
const oldMenus = { ks: { newNavbarEnabled: false } };
const balanceOf = (page: Page) => page.getByTestId('star-balance-view-token-count');
const playButton = (page: Page) => page.getByRole('button', { name: 'Play', exact: true });

/** What each reel shows in the middle, read the moment that such a board is there: after a win it soon gives way. */
async function middleRow(page: Page, board: string): Promise<string[]> {
  // Asks again inside the page until the function returns something truthy: null while nothing
  // matches the selector, an array as soon as something does. The board is found and read in one
  // go, so it cannot vanish in between.
  const row = await page.waitForFunction((selector) => {
    const middle = (element: Element) => {
      const { top, height } = element.getBoundingClientRect();
      return top + height / 2;
    };
    const found = document.querySelector(selector);
    // A picture counts if its centre is less than 2 px from the board's. A board at top 100 with
    // height 300 has its centre at 250, as has a picture at top 200 with height 100; the next one
    // below, at 350, is left out. A reel with nothing there gives an empty string.
    const isInMiddle = (picture: Element) => found && Math.abs(middle(picture) - middle(found)) < 2;
    return (
      found &&
      [...found.querySelectorAll('.column')].map(
        (reel) => [...reel.querySelectorAll('img')].find(isInMiddle)?.src ?? '',
      )
    );
  }, board);
  return (await row.jsonValue()) ?? [];
}

test('four of the same bring a prize, and two taps cost one star', async ({ page, backend, signIn }) => {
  const { username } = await signIn({ user: oldMenus });
  await page.goto('/game');
  await expect(balanceOf(page)).toHaveText('16');
  await playButton(page).dblclick();
  const row = await middleRow(page, '#spin-to-win.won');
  // Until the claim opens, nobody would see another play.
  await page.evaluate(() => document.getElementById('play-btn')?.click());
  // Reels without a picture would give equal empty strings and pass the next check, so the first
  // has to be a real picture.
  expect(row[0]).toContain('data:');
  expect(new Set(row).size).toBe(1);

  await expect(page).toHaveURL(/\/claim/);
  await page.getByLabel('First Name').fill('Ada');
  await page.getByLabel('Last Name').fill('Moreau');
  const advice = page.getByLabel('Your advice');
  const send = page.getByRole('button', { name: 'Claim your prize', exact: true });
  await advice.fill('One lesson with every coffee.');
  // The first advice has 29 characters, one short of 30, so the claim stays shut; the second has
  // 33.
  await expect(page.getByText('29 / min (30)')).toBeVisible();
  await expect(send).toBeDisabled();
  await advice.fill('One lesson with the first coffee.');
  // What was written survives a claim that fails.
  await backend.set({ path: '/api/lottery/claim-prize', username, status: 500, times: 1 });
  await send.click();
  await expect(page.getByRole('dialog')).toContainText('Something went wrong trying to claim your prize.');
  await page.getByRole('button', { name: 'Cancel' }).click();
  await expect(advice).toHaveValue('One lesson with the first coffee.');
  // Where only the reply is lost, the prize is claimed.
  await backend.set({ path: '/api/lottery/claim-prize', username, lost: 'reply', times: 1 });
  await send.click();
  await expect(page.getByRole('heading', { name: 'Winners are Grinners' })).toBeVisible();

  await page.goto('/game');
  // One star less than the 16 at the start, although the button was clicked twice and then once
  // more by script.
  await expect(balanceOf(page)).toHaveText('15');
  await expect(page.getByText('Don’t forget your prize.')).toBeHidden();
});

test('prizes that do not come say so, and can be asked for again', async ({ page, signIn }) => {
  await signIn();
  const retry = await failUntilRetry(page, '**/api/game');
  await page.goto('/upcoming-prizes');
  await retry();
  await expect(page.getByRole('heading', { name: 'Cinema for two' })).toBeVisible();
});

test('a play that could not be paid is for fun, and costs nothing', async ({ page, backend, signIn }) => {
  await page.emulateMedia({ reducedMotion: 'reduce' });
  const { username } = await signIn({ user: oldMenus });
  await backend.set({ path: '/api/lottery/spin-to-win', username, status: 500 });
  await page.goto('/game');
  await playButton(page).click();
  await page.getByRole('dialog', { name: 'Sorry!' }).getByRole('button', { name: 'OK' }).click();
  await expect(page.getByText('Sorry, not this time.')).toBeAttached();
  // The selector asks for no win here, so the row is read only after the text of a lost play is
  // there. More than one entry in the set means that the pictures are not all alike.
  expect(new Set(await middleRow(page, '#spin-to-win')).size).toBeGreaterThan(1);
  await expect(balanceOf(page)).toHaveText('16');
});

test('nobody is told that they have no stars before they are counted', async ({ page, backend, signIn }) => {
  const { username } = await signIn();
  await backend.set({ path: '/api/stars', username, status: 500 });
  await page.goto('/game');
  await expect(playButton(page)).toBeEnabled();
});

test('who leaves after a win is not called back, and finds the prize later, or that it has expired', async ({
  page,
  backend,
  signIn,
}) => {
  await page.emulateMedia({ reducedMotion: 'reduce' });
  const { username } = await signIn({ like: 'uma@example.com' });
  // The clock must be in place before the app loads, so that the app's timers run on it.
  await page.clock.install();
  await page.goto('/game');
  await expect(playButton(page)).toBeEnabled();
  // The clock can only be paused at a time still to come, and it has run on since install, so a
  // minute ahead leaves room. Play is enabled before this, since a page whose time stands still
  // might not finish loading.
  await page.clock.pauseAt(Date.now() + 60_000);
  await playButton(page).click();
  await passUntil(page, page.getByText('Congratulations, you won!'));
  // The app leads on by itself in a second.
  await page.getByRole('link', { name: 'See more prizes' }).click();
  await passUntil(page, page.getByRole('heading', { name: 'Noise-cancelling headphones' }));
  // Three seconds are more than the one after which the app leads on, so a timer left over from
  // the win would fire here and change the address.
  await page.clock.runFor(3000);
  await expect(page).toHaveURL(/\/upcoming-prizes/);
  await page.clock.resume();
  await page.goBack();
  await page.getByRole('link', { name: 'Don’t forget your prize.' }).click();
  await expect(page.getByRole('heading', { name: 'Claim Your Prize' })).toBeVisible();

  // Both switches hold to the end of the test. They come only now, as the win had to stand until
  // the claim was open; from here on the claim is refused and the list of plays is empty.
  await backend.set({ path: '/api/lottery/claim-prize', username, status: 404 });
  await backend.set({ path: '/api/game', username, body: { plays: [] } });
  await page.getByLabel('First Name').fill('Uma');
  await page.getByLabel('Last Name').fill('Brandt');
  await page.getByLabel('Your advice').fill('One lesson with the first coffee.');
  await page.getByRole('button', { name: 'Claim your prize', exact: true }).click();
  await expect(page.getByRole('dialog')).toContainText('Something went wrong trying to claim your prize.');
  await page.getByRole('button', { name: 'OK, I’ll try later' }).click();
  await expect(page).toHaveURL(/\/game/);
  await expect(page.getByRole('link', { name: 'Don’t forget your prize.' })).toHaveCount(0);
});

test('four tiles with the prize win, by keys alone', async ({ page, signIn }) => {
  await signIn({ like: 'stella@example.com' });
  await page.goto('/game');
  await page.getByRole('dialog').getByRole('button').last().click();
  await playButton(page).press('Enter');
  const tile = (number: number) => page.getByRole('button', { name: `${number} / 16`, exact: true });
  // The keys below go to whatever has the focus, so the first tile must have it before the loop
  // starts.
  await expect(tile(1)).toBeFocused();
  // Two tiles at most say nothing.
  for (let i = 0; i < 6; i += 1) {
    // Turns one tile and moves to the next, so six rounds reach tiles 1 to 6. If two at most say
    // nothing, at least four of the six bear the prize.
    await page.keyboard.press('Enter');
    await page.keyboard.press('Tab');
  }
  await expect(page).toHaveURL(/\/claim/);
});

test('a bid is paid once, and stays, even if its reply is lost', async ({ page, backend, signIn }) => {
  const { username } = await signIn({ like: 'ben@example.com', user: oldMenus });
  await backend.set({ path: '/api/lottery/auction-bid', username, lost: 'reply', times: 1 });
  await page.goto('/game');
  await expect(balanceOf(page)).toHaveText('16');
  await page.getByRole('button', { name: 'Make a bid' }).first().click();
  const more = (stars: string) => page.getByRole('button', { name: stars, exact: true }).first();
  // No bid is higher than the balance.
  await more('+100').click();
  // The +100 is cut to the balance of 16. Four times −1 then makes 12, and 16 less 12 leaves the 4
  // that is checked below.
  await expect(page.getByRole('button', { name: 'Bid 16 stars' })).toBeVisible();
  await expect(more('+1')).toBeDisabled();
  for (let i = 0; i < 4; i += 1) await more('−1').click();
  await page.getByRole('button', { name: 'Bid 12 stars' }).dblclick();
  for (const visit of ['at once', 'after a reload']) {
    await expect(page.getByRole('button', { name: 'You bid 12 stars. Good luck!' }), visit).toBeDisabled();
    await expect(balanceOf(page), visit).toHaveText('4');
    await expect(page.getByRole('dialog'), visit).toBeHidden();
    await page.reload();
  }
});

test('a bid on any prize can be cancelled: the dots below leave its button alone', async ({ page, signIn }) => {
  await signIn({ like: 'ben@example.com' });
  await page.goto('/game');
  // The first two count fewer hours.
  await page.getByRole('button', { name: '3 / 3' }).click();
  await page.getByRole('button', { name: 'Make a bid' }).last().click();
  const cancel = page.getByRole('button', { name: 'Cancel' }).last();
  const { width = 0, height = 0 } = (await cancel.boundingBox()) ?? {};
  // The position counts from the button's top left corner: at a height of 40 px it is pressed 28
  // px down. The click waits until the button itself would get the press there, so a dot lying
  // over it makes the test fail.
  await cancel.click({ position: { x: width / 2, y: 0.7 * height } });
  await expect(cancel).toHaveCSS('opacity', '0');
  await expect(page.getByRole('button', { name: '3 / 3' })).toHaveAttribute('aria-current');
});

test('new badges show once, and the others are riddles', async ({ page, signIn, backend }) => {
  const { username } = await signIn({ like: 'uma@example.com' });
  await backend.set({ path: '/api/custom-achievements/sync', username, status: 500, times: 1 });
  await page.goto('/achievements');
  await page.getByRole('button', { name: 'Retry' }).click();
  const news = page.getByTestId('achievements-dialog');
  await expect(news.getByText('You finished your first lesson.')).toBeVisible();
  await expect(news.getByTestId('carousel-arrow-next')).toBeInViewport({ ratio: 1 });
  await news.getByTestId('close-achievement-popup').first().click();
  await expect(news).toBeHidden();
  await page.reload();
  await page.getByRole('button', { name: 'Night owl' }).click();
  const riddle = page.getByRole('dialog', { name: 'Night owl' });
  await expect(riddle).toContainText('Learn after ten in the evening.');
  await riddle.getByRole('button', { name: 'Dismiss' }).click();
  await expect(riddle).toBeHidden();
  // Checked last, so that the dialog had all the time of the riddle to come up again after the
  // reload.
  await expect(news).toBeHidden();
});
