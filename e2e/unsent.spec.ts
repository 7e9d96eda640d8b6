import type { Page } from '@playwright/test';
import { enter, expect, test } from './fixtures';
import { playerOf } from './lessons';

const words = 'What I have always wanted to say';
const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).first().click();
const textbox = (page: Page) => page.getByRole('textbox').and(page.locator('textarea')).last();

const [phone, wide] = [390, 1280];

/** Fields for words of one's own: where they are, and what opens them there. */
const fields = {
  'a post': {
    width: phone,
    address: '/discussion/wish-list',
    open: async (page: Page) => {
      await press(page, 'Add Post');
      return textbox(page);
    },
  },
  'a reply': {
    width: wide,
    address: '/discussion/hardest-customer',
    open: async (page: Page) => {
      await press(page, 'Reply');
      return textbox(page);
    },
  },
  'an assignment': {
    width: wide,
    address: '/assignment/say-it-back',
    open: async (page: Page) => {
      await press(page, 'Submit');
      return textbox(page);
    },
  },
  'a review': {
    width: phone,
    address: '/course/safety',
    open: async (page: Page) => {
      await press(page, 'Add rating');
      await page.getByRole('dialog').getByRole('button', { name: '4' }).click();
      return textbox(page);
    },
  },
  'advice from a winner': {
    width: wide,
    address: '/claim',
    open: async (page: Page) => {
      await page.getByLabel('First Name').fill('Ada');
      await page.getByLabel('Last Name').fill('Moreau');
      return textbox(page);
    },
  },
  'a comment on a slide': {
    width: phone,
    address: '/lesson/greeting',
    open: async (page: Page) => {
      await page.getByTestId('start-lesson').click();
      const player = playerOf(page);
      await player.getByRole('button', { name: 'Have your say' }).click();
      const panel = player.getByRole('dialog', { name: 'Have your say' });
      await panel.getByRole('button', { name: 'Have your say' }).click();
      return panel.getByRole('textbox');
    },
  },
};

for (const [kind, { width, address, open }] of Object.entries(fields)) {
  test(`${kind} that the end of a session interrupts waits for its learner alone`, async ({
    page,
    backend,
    signIn,
  }) => {
    const options = { user: { roles: ['individual-learner'] } };
    const [ada, ben] = [await signIn(options), await backend.addLearner(options)];
    const openField = async () => {
      await expect(page.locator('#route-view-home')).toBeVisible();
      await page.evaluate((address) => __router.trigger(address), address);
      return open(page);
    };
    await page.setViewportSize({ width, height: 800 });
    await page.goto('/home');
    const field = await openField();
    await field.fill(words);
    for (const token of ['AccessToken', 'CampusToken'] as const) await backend.expire(ada.username, token);
    const frame = kind === 'a comment on a slide' ? playerOf(page) : page;
    const send = frame.getByRole('button', { name: /^(Send|Submit|Claim your prize)$/ });
    // Does nothing where another request has ended the session before.
    await send.evaluateAll((buttons) => (buttons.at(-1) as HTMLElement | undefined)?.click());
    await expect(page).toHaveURL('/login');
    await expect(page.getByTestId('toast')).toHaveCount(0);

    await enter(page, ben.username, ben.password);
    await openField();
    await expect(field).toHaveValue('');
    await page.goto('/profile');
    await page.getByRole('button', { name: 'Sign out' }).click();
    await enter(page, ada.username, ada.password);
    await openField();
    await expect(field).toHaveValue(words);
  });
}
