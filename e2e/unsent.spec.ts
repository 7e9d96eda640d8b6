/*
 * Checks for several kinds of text field that words typed before a session ends are kept for the
 * learner who typed them and shown to nobody else. The record of fields says how wide the window
 * is, where a field lives and how to open it, and one test is made from each entry. That test
 * types as one learner, ends the session during sending, looks at the field as a second learner,
 * and then signs the first one in again to find the words.
 */
import type { Page } from '@playwright/test';
import { sampleLesson } from '../slides/sampleLesson';
import { enter, expect, test } from './fixtures';
import { playerOf } from './lessons';

const words = 'What I have always wanted to say';
/**
 * The exact name keeps "Reply" from matching a longer label, and the first match is taken where a
 * page has several such buttons.
 */
const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).first().click();

const [phone, wide] = [390, 1280];

/**
 * With isInPlayer, the field and its send button are looked for in the lesson player's frame and
 * not in the page itself.
 */
type Field = { width: number; address: string; open: (page: Page) => Promise<void>; isInPlayer?: true };

/** Fields for words of one's own: where they are, and what opens them there. */
const fields: Record<string, Field> = {
  'a post': { width: phone, address: '/discussion/wish-list', open: (page) => press(page, 'Add Post') },
  'a reply': { width: wide, address: '/discussion/hardest-customer', open: (page) => press(page, 'Reply') },
  'an assignment': { width: wide, address: '/assignment/say-it-back', open: (page) => press(page, 'Submit') },
  'a review': {
    width: phone,
    address: '/course/safety',
    async open(page) {
      await press(page, 'Add rating');
      await page.getByRole('dialog').getByRole('button', { name: '4' }).click();
    },
  },
  'advice from a winner': {
    width: wide,
    address: '/claim',
    // No button opens this one: the text field is reached by filling in both names.
    async open(page) {
      await page.getByLabel('First Name').fill('Ada');
      await page.getByLabel('Last Name').fill('Moreau');
    },
  },
  'an answer in a lesson': {
    width: wide,
    address: `/lesson/slide-types/play?slideIndex=${sampleLesson.slides.findIndex(({ type }) => type === 'free-text-survey')}`,
    isInPlayer: true,
    // The address above starts the player at the first free-text slide of the sample lesson, which
    // is therefore the active one.
    open: (page) => playerOf(page).locator('.slide.active .user-input-container').click(),
  },
  'a comment on a slide': {
    width: phone,
    address: '/lesson/greeting',
    isInPlayer: true,
    async open(page) {
      await page.getByTestId('start-lesson').click();
      const player = playerOf(page);
      await player.getByRole('button', { name: 'Have your say' }).click();
      await player.getByRole('dialog').getByRole('button', { name: 'Have your say' }).click();
    },
  },
};

/** The session ends at once, and not with the next request. */
const endSession = () =>
  dispatchEvent(new CustomEvent('api-unauthorized', { detail: { url: '', response: Response.error(), options: {} } }));

for (const [kind, { width, address, open, isInPlayer }] of Object.entries(fields)) {
  test(`${kind} that the end of a session interrupts waits for its learner alone`, async ({
    page,
    backend,
    signIn,
  }) => {
    const options = { user: { roles: ['individual-learner'] } };
    const [ada, ben] = [await signIn(options), await backend.addLearner(options)];
    const frame = isInPlayer ? playerOf(page) : page;
    // A locator is evaluated at each use, so this one finds the field again after later sign-ins.
    // Hidden text areas are left out, and the last visible one counts.
    const field = frame.locator('textarea:visible').last();
    // Expects to start from home and moves by the app's own router, without loading the page anew.
    // The address is passed as an argument because the inner function runs in the browser, where
    // the test's variables do not exist.
    const openField = async () => {
      await expect(page.locator('#route-view-home')).toBeVisible();
      await page.evaluate((address) => __router.trigger(address), address);
      await open(page);
    };
    await page.setViewportSize({ width, height: 800 });
    await page.goto('/home');
    await openField();
    await field.fill(words);
    // With both tokens expired, the back end should refuse what is sent next, so the words cannot
    // simply arrive.
    for (const token of ['AccessToken', 'CampusToken'] as const) await backend.expire(ada.username, token);
    // One pattern covers the labels of the different forms. The click below goes through
    // evaluateAll, which neither waits nor fails when no button is left.
    const send = frame.getByRole('button', { name: /^(Send|Submit|Done|Claim your prize)$/ });
    // Another request may have ended the session before, and taken the button or its whole frame away.
    await send.evaluateAll((buttons) => (buttons.at(-1) as HTMLElement | undefined)?.click()).catch(() => undefined);
    await page.evaluate(endSession);
    await expect(page).toHaveURL('/login');
    await expect(page.getByTestId('toast')).toHaveCount(0);

    await enter(page, ben.username, ben.password);
    await openField();
    // The second learner opens the same field in the same browser and must not see the first one's
    // words.
    await expect(field).toHaveValue('');
    // With a reload, which leaves records half sent: the sign-out sends them anew.
    await page.goto('/profile');
    await page.getByRole('button', { name: 'Sign out' }).click();
    await enter(page, ada.username, ada.password);
    await openField();
    await expect(field).toHaveValue(words);
  });
}
