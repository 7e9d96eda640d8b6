/*
 * Plays one lesson through while its tab is reloaded, closed, crashed or duplicated at four
 * points, and checks that a single attempt and two more stars come of it. The loop turns each
 * entry of `fates` into a test. What a fate returns goes to the front of `tabs`, and `slide` and
 * `press` use that front tab unless they are given another.
 */
import type { Page } from '@playwright/test';
import { expect, test } from './fixtures';
import { playerOf, startLesson } from './lessons';

async function openAgain(page: Page, address = page.url()): Promise<Page> {
  const next = await page.context().newPage();
  await next.goto(address);
  return next;
}

/** What can happen to a tab. Each returns the tab in which the learner goes on. */
const fates: Record<string, (page: Page) => Promise<Page>> = {
  reloaded: (page) => page.reload().then(() => page),
  closed: (page) => page.close().then(() => openAgain(page)),
  async killed(page) {
    const address = page.url();
    // Not awaited, because a crashing page does not finish its navigation; `catch` swallows the
    // rejection. The wait for the crash begins in the same turn, so the event cannot slip by.
    page.goto('chrome://crash').catch(() => undefined);
    await page.waitForEvent('crash');
    return openAgain(page, address);
  },
  duplicated: (page) => openAgain(page),
};

for (const [fate, befall] of Object.entries(fates)) {
  test(`a lesson has one result, also when its tab is ${fate} at every place`, async ({ page, signIn, backend }) => {
    const { username, tokens } = await signIn();
    const token = tokens.find(({ type }) => type === 'CampusToken')?.value ?? '';
    const countStars = async () =>
      (await (await page.request.get(`${backend.address}/api/stars`, { headers: { token } })).json()).balance;
    const stars = await countStars();

    const tabs = [page];
    const befallTab = async () => void tabs.unshift(await befall(tabs[0] as Page));
    const slide = (tab = tabs[0] as Page) => playerOf(tab).locator('.slide.active');
    const press = (name: string, tab?: Page) => slide(tab).getByRole('button', { name }).click();
    const goOn = (tab: Page) => playerOf(tab).getByRole('dialog').getByRole('button', { name: 'Continue' }).click();
    await startLesson(page, 'greeting');
    await befallTab();
    await press("let's go");
    await befallTab();
    await press('Look up and say hello');
    await press('Continue');
    await befallTab();
    await expect(slide().getByRole('button', { name: 'Exit Lesson' })).toBeVisible();
    await expect(tabs[0] as Page).toHaveURL('/lesson/greeting');
    await befallTab();
    await expect((tabs[0] as Page).getByTestId('start-lesson')).toHaveText('Restart Lesson');

    // New tabs go in front, so after four fates the list is [fourth, third, second, first,
    // starting page], and index 2 is the tab in which the answer was given. When duplicated it is
    // still open and can finish the lesson once more.
    const [, , answered] = tabs;
    if (fate === 'duplicated' && answered) {
      await goOn(answered);
      await press('Exit Lesson', answered);
      await expect(answered.getByTestId('lesson-summary')).toContainText('Nice work, you’re done!');
    }
    const results = async () => (await backend.records(username)).filter(({ type }) => type === 'attempt');
    // Arrays match only at equal length, so a second attempt would fail here.
    await expect.poll(results).toMatchObject([{ score: 100, successful: true }]);
    expect(await countStars()).toBe(stars + 2);
  });
}
