import { enter, expect, test } from './fixtures';

/** Every field for words of one's own: its screen, what opens it there, and what sends the words. */
const fields = {
  post: { address: '/discussion/wish-list', open: ['Add Post'], send: 'Send' },
  reply: { address: '/discussion/hardest-customer', open: ['Reply'], send: 'Send' },
  submission: { address: '/assignment/say-it-back', open: ['Submit'], send: 'Submit' },
};

for (const width of [390, 1280]) {
  for (const [name, { address, open, send }] of Object.entries(fields)) {
    test(`a ${name} that the end of the session interrupts waits for its writer alone, ${width} px`, async ({
      page,
      backend,
      signIn,
    }) => {
      const words = 'What I always wanted to say';
      await page.setViewportSize({ width, height: 800 });
      const [ada, ben] = [await signIn(), await backend.addLearner({ like: 'ben@example.com' })];
      const field = page.locator('main:not([inert]) textarea, [role=dialog] textarea').last();
      const openField = async () => {
        await expect(page.locator('#route-view-home')).toBeVisible();
        await page.evaluate((address) => __router.trigger(address), address);
        for (const button of open) await page.getByRole('button', { name: button, exact: true }).first().click();
      };
      await page.goto('/home');
      await openField();
      await field.fill(words);
      for (const token of ['AccessToken', 'CampusToken'] as const) await backend.expire(ada.username, token);
      // Any other request may end the session before the press does.
      const press = page.getByRole('button', { name: send, exact: true }).last().click({ timeout: 2000 });
      await Promise.all([page.waitForURL('/login'), press.catch(() => undefined)]);
      await expect(page.getByTestId('toast')).toHaveCount(0);

      await enter(page, ben.username, ben.password);
      await openField();
      await expect(field).toHaveValue('');
      await page.evaluate(() => __router.trigger('/profile'));
      await page.getByRole('button', { name: 'Sign out' }).click();
      await enter(page, ada.username, ada.password);
      await openField();
      await expect(field).toHaveValue(words);
    });
  }
}
